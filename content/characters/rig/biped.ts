/*
 * Turns a character's drawings into a complete figure: parts in drawing order, the bones they hang
 * on, and the actions that move them. The weapon decides the attack style, and that one style
 * picks the flash, the hit point and the attack actions, so they agree. The bones named by the
 * parts then decide which joints the skeleton gets. The actions refer to parts and to the drawings
 * within them by name, such as 'pawFar' or 'spent', so a rename here must be repeated there.
 */
import { at } from '../../art/core';
import { ATTACK_LIGHTS, legendarySparkle, skillAura } from '../draw/attackLights';
import type { HatDrawing } from '../draw/hats';
import type { AttackStyle, WeaponDrawing } from '../draw/weapons';
import { bipedActions } from './bipedActions';
import { type BipedBone, bipedBones, bipedJoint } from './bipedBones';
import type { Figure, Part, Point } from './figure';
import { bipedPoses } from './poses';
import { workActions } from './workActions';

/**
 * Drawings of a character that walks on two legs. Ears, eyes, mouth and hat are drawn around the middle of the head.
 */
export interface BipedDrawings {
  tail: string;
  leg: string;
  torso: string;
  armNear: string;
  armFar: string;
  paw: string;
  head: string;
  mouth: Record<'rest' | 'shout' | 'oh', string>;
  eyes: Record<'open' | 'closed' | 'hurt' | 'happy', string>;
  /** The left ear; the right one is its mirror image. */
  ear: string;
  /**
   * Hanging ears are drawn over the head, other ears behind it.
   */
  earsHang?: boolean;
  collar?: string;
  cape?: string;
  pennants?: string;
  wing?: string;
  /**
   * Takes the place of the near paw, on the same bone and at the same position.
   */
  shield?: string;
  hat?: HatDrawing;
  weapon?: WeaponDrawing;
  /** Torch that some actions show instead of the weapon, with a low and a high flame. */
  torch?: Record<'low' | 'high', string>;
  /** Colour of the flash that appears when an attack hits. */
  flashColor: string;
  isLegend?: boolean;
}

const HEAD_POSITION: Point = [2, -136];
/**
 * Equals the rest position of the weapon joint in BONE_JOINTS, so the weapon turns around the
 * origin of its own drawing. The far paw uses the same point but hangs on the arm, so it stays at
 * the grip when the weapon turns.
 */
const WEAPON_POSITION: Point = [62, -50];
const HIT_POSITIONS: Record<AttackStyle, Point> = {
  slash: [92, -74],
  thrust: [118, -62],
  cast: [128, -96],
  shoot: [138, -62],
};

/**
 * Narrows the bone names to those of BipedBone, so a misspelt bone in the list of parts fails to
 * compile.
 */
type BipedPart = Part & { bone: BipedBone; chain?: readonly BipedBone[] };

/**
 * Built once when the module loads and shared by the figures of all legends, so these objects must
 * not be changed for a single character.
 */
const SPARK_PARTS: BipedPart[] = (['sparkNear', 'sparkFar', 'sparkLow'] as const).map((bone) => ({
  name: bone,
  bone,
  drawing: legendarySparkle(),
  at: bipedJoint(bone),
}));

/** Mirrors a drawing for the far side of the body, and makes it a little narrower. */
const mirrorForFarSide = (drawing: string) => at(4, 0, drawing, [-0.9, 1]);

/** Creates a part only if the character has a drawing for it. */
const createOptionalPart = <Drawing>(
  drawing: Drawing | undefined,
  part: (drawing: Drawing) => BipedPart,
): BipedPart[] => (drawing === undefined ? [] : [part(drawing)]);

function bipedParts(drawings: BipedDrawings, style: AttackStyle): BipedPart[] {
  const { hat, ear } = drawings;
  // No part has an ear bone as its `bone`; only the chains name them. Without the chains,
  // bipedFigure would leave these bones out of the skeleton.
  const ears: BipedPart[] = [
    { name: 'earFar', bone: 'head', drawing: mirrorForFarSide(ear), at: HEAD_POSITION, chain: ['head', 'earFar'] },
    { name: 'earNear', bone: 'head', drawing: ear, at: HEAD_POSITION, chain: ['head', 'earNear'] },
  ];
  const visibleEars = hat?.coversEars ? [] : ears;
  // The order of this array is the drawing order, from back to front. The aura comes first, behind
  // the body, and the strike last, over everything. The torch shares bone and position with the
  // weapon, and starts hidden so that both aren't seen at once.
  return [
    { name: 'aura', bone: 'aura', drawing: { light: skillAura(drawings.flashColor) }, hidden: true },
    ...(drawings.isLegend ? SPARK_PARTS : []),
    ...createOptionalPart(drawings.wing, (wing) => ({
      name: 'wingFar',
      bone: 'wingFar',
      drawing: mirrorForFarSide(wing),
    })),
    ...createOptionalPart(drawings.wing, (drawing) => ({ name: 'wingNear', bone: 'wingNear', drawing })),
    ...createOptionalPart(drawings.pennants, (drawing) => ({ name: 'pennants', bone: 'cape', drawing })),
    { name: 'tail', bone: 'tail', drawing: drawings.tail, chain: ['tail', 'tailTip'] },
    ...createOptionalPart(drawings.cape, (drawing) => ({
      name: 'cape',
      bone: 'cape',
      drawing,
      chain: ['cape', 'capeMid', 'capeHem'],
    })),
    { name: 'legFar', bone: 'legFar', drawing: drawings.leg, at: [17, -28] },
    { name: 'legNear', bone: 'legNear', drawing: drawings.leg, at: [-17, -28] },
    { name: 'torso', bone: 'torso', drawing: drawings.torso },
    { name: 'armFar', bone: 'armFar', drawing: drawings.armFar },
    ...createOptionalPart(drawings.weapon, ({ drawing, spent, lean }) => ({
      name: 'weapon',
      bone: 'weapon',
      drawing: spent ? { loaded: drawing, spent } : drawing,
      at: WEAPON_POSITION,
      lean,
    })),
    ...createOptionalPart(drawings.torch, (drawing) => ({
      name: 'torch',
      bone: 'weapon',
      drawing,
      at: WEAPON_POSITION,
      lean: 12,
      hidden: true,
    })),
    { name: 'pawFar', bone: 'armFar', drawing: drawings.paw, at: WEAPON_POSITION },
    { name: 'armNear', bone: 'armNear', drawing: drawings.armNear },
    { name: 'pawNear', bone: 'armNear', drawing: drawings.shield ?? drawings.paw, at: [-47, -40] },
    ...createOptionalPart(drawings.collar, (drawing) => ({ name: 'collar', bone: 'neck', drawing })),
    ...createOptionalPart(hat?.back, ({ drawing }) => ({ name: 'ribbon', bone: 'ribbon', drawing, at: HEAD_POSITION })),
    ...(drawings.earsHang ? [] : visibleEars),
    { name: 'head', bone: 'head', drawing: drawings.head, at: HEAD_POSITION },
    ...(drawings.earsHang ? visibleEars : []),
    { name: 'mouth', bone: 'head', drawing: drawings.mouth, at: HEAD_POSITION },
    { name: 'eyes', bone: 'head', drawing: drawings.eyes, at: HEAD_POSITION },
    ...createOptionalPart(hat?.front, (drawing) => ({ name: 'hat', bone: 'head', drawing, at: HEAD_POSITION })),
    {
      name: 'strike',
      bone: 'strike',
      drawing: { light: ATTACK_LIGHTS[style](drawings.flashColor) },
      at: HIT_POSITIONS[style],
      hidden: true,
    },
  ];
}

/**
 * A character without a weapon gets the 'slash' style, so it still has a hit point and attack
 * actions.
 */
export function bipedFigure(drawings: BipedDrawings): Figure {
  const style = drawings.weapon?.attack ?? 'slash';
  const parts = bipedParts(drawings, style);
  // Chains count too, because a soft part bends along bones that no part may hang on. The tail
  // part, for example, brings in both 'tail' and 'tailTip'. Parents such as 'hips' are added later
  // by bipedBones.
  const usedBones = new Set<string>(parts.flatMap(({ bone, chain = [] }) => [bone, ...chain]));
  // The ribbon's joint is given relative to the middle of the head, so the head position is added
  // to it: a joint of [10, -30] becomes [12, -166]. Without a back part of the hat, the fallback
  // is harmless, since no part uses the ribbon bone and it is dropped.
  const [x, y] = drawings.hat?.back?.joint ?? [0, 0];
  const joints = { strike: HIT_POSITIONS[style], ribbon: [HEAD_POSITION[0] + x, HEAD_POSITION[1] + y] } as const;
  return {
    bones: bipedBones(usedBones, joints),
    parts,
    actions: { ...bipedActions(style), ...bipedPoses, ...workActions },
    target: { chest: 62, head: ['head'] },
  };
}
