/*
 * Builds the figure of an enemy that has no neck. The kind selects a builder, which draws the
 * parts in the given tint and returns them with their joints, top and gait. `softBodyFigure` then
 * adds the bones that all kinds share, an optional crown and the hidden flash of a hit. Shared
 * actions, the kind's own actions and the face poses are merged last. Joint names must match the
 * bones used by the parts and by the animations.
 */
import { ATTACK_LIGHTS } from '../draw/attackLights';
import { enemyEyes, enemyMouth, fleaEnemy, foamEnemy, stormEnemy, vacuumEnemy } from '../draw/enemies';
import { enemyCrystal, enemyTower } from '../draw/enemyBuildings';
import { HATS } from '../draw/hats';
import type { EnemyLook } from '../looks';
import { BUILDING_ACTIONS } from './buildingActions';
import type { Bone, Figure, Part, Point } from './figure';
import { softBodyPoses } from './poses';
import { type Gait, softBodyActions } from './softBodyActions';

/** An enemy without a neck: a soft body with a face, and parts on its head and below the body. */
interface SoftBody {
  parts: Part[];
  /** Positions of joints that only this kind of enemy has. */
  joints?: Record<string, Point>;
  /** Position of the top of the body, where the cap or crown sits. */
  top: Point;
  /** Distance between the top of the body and a crown. */
  crownDistance?: number;
  gait: Gait;
  /** Position of the flash that appears when an attack hits. */
  hitPosition?: Point;
  /** Actions of this kind of enemy that differ from those of other kinds. */
  actions?: Figure['actions'];
}

type SoftBodyKind = Exclude<EnemyLook['foe'], 'cat'>;

/**
 * Makes the body a mesh between the joints "lump" and "cap", so that its upper part follows the
 * cap. The weight of "cap" is the square of the way up: halfway between the joints it is 0.5 ** 2
 * = 0.25, and "lump" keeps 0.75.
 */
const SOFT_BODY_BONES = { bone: 'lump', chain: ['lump', 'cap'] };
const faceParts = (eyes: Parameters<typeof enemyEyes>[0], mouth: Parameters<typeof enemyMouth>): Part[] => [
  { name: 'mouth', bone: 'face', drawing: enemyMouth(...mouth) },
  { name: 'eyes', bone: 'face', drawing: enemyEyes(eyes) },
];

/**
 * Within each kind, later parts cover earlier ones, so limbs listed before the body are behind it.
 * Where a part has `at`, its drawing starts from that point; for limbs and wheels this equals the
 * joint, so that they turn around it.
 */
const BODIES_BY_KIND: Record<SoftBodyKind, (tint: EnemyLook['tint']) => SoftBody> = {
  foam(tint) {
    const { body, cap } = foamEnemy(tint);
    return {
      parts: [
        { name: 'body', drawing: body, ...SOFT_BODY_BONES },
        ...faceParts({ left: -10, right: 34, y: -48, rx: 13, ry: 15 }, [14, -27, 32]),
        { name: 'cap', bone: 'cap', drawing: cap },
      ],
      top: [2, -90],
      gait: 'hop',
    };
  },
  storm(tint) {
    const { boltNear, boltFar, body } = stormEnemy(tint);
    return {
      parts: [
        { name: 'boltNear', bone: 'limbNear', drawing: boltNear },
        { name: 'boltFar', bone: 'limbFar', drawing: boltFar },
        { name: 'body', drawing: body, ...SOFT_BODY_BONES },
        ...faceParts({ left: -12, right: 32, y: -56, rx: 13, ry: 15 }, [12, -34, 32]),
      ],
      joints: { limbNear: [-26, -44], limbFar: [34, -44] },
      top: [4, -92],
      gait: 'float',
    };
  },
  // The hose is a mesh from "lump" to "limbFar", and the nozzle hangs on "limbFar", so the hose
  // bends along when the nozzle moves. Both wheels use the same drawing and therefore share one
  // picture.
  vacuum(tint) {
    const { hose, nozzle, body, wheel } = vacuumEnemy(tint);
    return {
      parts: [
        { name: 'hose', bone: 'lump', drawing: hose, chain: ['lump', 'limbFar'] },
        { name: 'nozzle', bone: 'limbFar', drawing: nozzle },
        { name: 'body', bone: 'lump', drawing: body },
        { name: 'wheelNear', bone: 'wheelNear', drawing: wheel, at: [-42, -8] },
        { name: 'wheelFar', bone: 'wheelFar', drawing: wheel, at: [36, -8] },
        ...faceParts({ left: -16, right: 36, y: -74, rx: 16, ry: 18 }, [12, -48, 34]),
      ],
      joints: { limbFar: [92, -60], wheelNear: [-42, -8], wheelFar: [36, -8] },
      top: [2, -112],
      gait: 'roll',
    };
  },
  flea(tint) {
    const { legNear, legMiddle, legFar, body, cap } = fleaEnemy(tint);
    return {
      parts: [
        { name: 'legNear', bone: 'limbNear', drawing: legNear },
        { name: 'legMiddle', bone: 'lump', drawing: legMiddle },
        { name: 'legFar', bone: 'limbFar', drawing: legFar },
        { name: 'body', drawing: body, ...SOFT_BODY_BONES },
        ...faceParts({ left: 0, right: 38, y: -46, rx: 12, ry: 14 }, [20, -25, 24]),
        { name: 'cap', bone: 'cap', drawing: cap },
      ],
      joints: { limbNear: [-26, -20], limbFar: [30, -16] },
      top: [8, -66],
      crownDistance: 34,
      gait: 'hop',
    };
  },
  // The gem sits exactly on the joint "cap", so `at`, `top` and the gem's position must change
  // together. The near shard comes after the face and covers it where they overlap.
  tower(tint) {
    const { gem, claws, body, shardNear, shardFar } = enemyTower(tint);
    return {
      parts: [
        { name: 'gem', bone: 'cap', drawing: gem, at: [0, -146] },
        { name: 'claws', bone: 'lump', drawing: claws },
        { name: 'shardFar', bone: 'limbFar', drawing: shardFar, at: [50, 0], lean: 16 },
        { name: 'body', bone: 'lump', drawing: body },
        ...faceParts({ left: -12, right: 24, y: -76, rx: 12, ry: 14 }, [8, -48, 32]),
        { name: 'shardNear', bone: 'limbNear', drawing: shardNear, at: [-46, 2], lean: -14 },
      ],
      joints: { limbNear: [-46, 2], limbFar: [50, 0] },
      top: [0, -146],
      gait: 'hop',
      hitPosition: [0, -180],
      actions: BUILDING_ACTIONS,
    };
  },
  // The rock hangs on "body" instead of "lump", so it stays still while the crystal above it
  // breathes or tilts. It is last in the list and covers the foot of the crystal.
  crystal(tint) {
    const { rock, body, shardNear, shardFar } = enemyCrystal(tint);
    return {
      parts: [
        { name: 'shardFar', bone: 'limbFar', drawing: shardFar, at: [42, -14], lean: 20 },
        { name: 'body', bone: 'lump', drawing: body, at: [0, -12] },
        ...faceParts({ left: -16, right: 22, y: -76, rx: 13, ry: 15 }, [6, -48, 30]),
        { name: 'shardNear', bone: 'limbNear', drawing: shardNear, at: [-42, -12], lean: -20 },
        { name: 'rock', bone: 'body', drawing: rock },
      ],
      joints: { limbNear: [-42, -12], limbFar: [42, -14] },
      top: [0, -110],
      gait: 'hop',
      hitPosition: [0, -150],
      actions: BUILDING_ACTIONS,
    };
  },
};

const DEFAULT_HIT_POSITION: Point = [96, -56];

export function softBodyFigure(kind: SoftBodyKind, { tint, crown }: EnemyLook): Figure {
  const {
    parts,
    joints = {},
    top,
    crownDistance = 0,
    gait,
    hitPosition = DEFAULT_HIT_POSITION,
    actions,
  } = BODIES_BY_KIND[kind](tint);
  // Parents come before their children, as the skeleton needs. Wheels hang on "body", so the
  // swaying and squeezing of "lump" doesn't reach them. This is decided by the name alone: any
  // joint whose name starts with "wheel" gets that parent.
  const bones: Bone[] = [
    { name: 'body', parent: 'root', at: [0, 0] },
    { name: 'lump', parent: 'body', at: [0, 0] },
    { name: 'face', parent: 'lump', at: [10, -40] },
    { name: 'cap', parent: 'lump', at: top },
    ...Object.entries(joints).map(([name, at]) => ({ name, parent: name.startsWith('wheel') ? 'body' : 'lump', at })),
    { name: 'strike', parent: 'body', at: hitPosition },
  ];
  // The crown follows the cap and is drawn over the enemy's own parts. A larger `crownDistance`
  // raises it: the foam enemy's crown is at y = -90 + 54 - 0 = -36, the flea's at -66 + 54 - 34 =
  // -46.
  const crownParts: Part[] = crown
    ? [{ name: 'crown', bone: 'cap', drawing: HATS.crown(['', '']).front, at: [top[0], top[1] + 54 - crownDistance] }]
    : [];
  const strike: Part = {
    name: 'strike',
    bone: 'strike',
    drawing: { light: ATTACK_LIGHTS.cast('#E58CFF') },
    at: hitPosition,
    hidden: true,
  };
  // Later spreads win, so a kind's own actions replace shared ones with the same key. The chest is
  // halfway up to the top: for foam, 90 / 2 = 45. Without a `head` in the target, the height for
  // the life bar counts every part that isn't hidden, so a crown raises the bar and the flash
  // doesn't.
  return {
    bones,
    parts: [...parts, ...crownParts, strike],
    actions: { ...softBodyActions(gait), ...actions, ...softBodyPoses },
    target: { chest: -top[1] / 2 },
  };
}
