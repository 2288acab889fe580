import { at } from '../../art/core';
import { ATTACK_LIGHTS, legendarySparkle, skillAura } from '../draw/attackLights';
import type { HatDrawing } from '../draw/hats';
import type { AttackStyle, WeaponDrawing } from '../draw/weapons';
import { bipedActions } from './bipedActions';
import { type BipedBone, bipedBones, bipedJoint } from './bipedBones';
import type { Figure, Part, Point } from './figure';
import { bipedPoses } from './poses';
import { bipedJobs } from './workActions';

/**
 * Drawings of a character that walks on two legs. Ears, eyes, mouth and hat are drawn around the middle of the head.
 */
export interface Pieces {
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
  earsHang?: boolean;
  collar?: string;
  cape?: string;
  pennants?: string;
  wing?: string;
  shield?: string;
  hat?: HatDrawing;
  weapon?: WeaponDrawing;
  /** Torch that some actions show instead of the weapon, with a low and a high flame. */
  torch?: Record<'low' | 'high', string>;
  /** Colour of the light when it hits. */
  light: string;
  isLegend?: boolean;
}

const HEAD: Point = [2, -136];
const GRIP: Point = [62, -50];
const REACH: Record<AttackStyle, Point> = {
  slash: [92, -74],
  thrust: [118, -62],
  cast: [128, -96],
  shoot: [138, -62],
};

type BipedPart = Part & { bone: BipedBone; chain?: readonly BipedBone[] };

const SPARKS: BipedPart[] = (['sparkNear', 'sparkFar', 'sparkLow'] as const).map((bone) => ({
  name: bone,
  bone,
  drawing: legendarySparkle(),
  at: bipedJoint(bone),
}));

/** Mirrors a drawing for the far side of the body, where it is a little narrower. */
const far = (drawing: string) => at(4, 0, drawing, [-0.9, 1]);

/** A part that only some characters have. */
const some = <Drawing>(drawing: Drawing | undefined, part: (drawing: Drawing) => BipedPart): BipedPart[] =>
  drawing === undefined ? [] : [part(drawing)];

function partsOf(pieces: Pieces, style: AttackStyle): BipedPart[] {
  const { hat, ear } = pieces;
  const ears: BipedPart[] = [
    { name: 'earFar', bone: 'head', drawing: far(ear), at: HEAD, chain: ['head', 'earFar'] },
    { name: 'earNear', bone: 'head', drawing: ear, at: HEAD, chain: ['head', 'earNear'] },
  ];
  const shown = hat?.coversEars ? [] : ears;
  return [
    { name: 'aura', bone: 'aura', drawing: { light: skillAura(pieces.light) }, hidden: true },
    ...(pieces.isLegend ? SPARKS : []),
    ...some(pieces.wing, (wing) => ({ name: 'wingFar', bone: 'wingFar', drawing: far(wing) })),
    ...some(pieces.wing, (drawing) => ({ name: 'wingNear', bone: 'wingNear', drawing })),
    ...some(pieces.pennants, (drawing) => ({ name: 'pennants', bone: 'cape', drawing })),
    { name: 'tail', bone: 'tail', drawing: pieces.tail, chain: ['tail', 'tailTip'] },
    ...some(pieces.cape, (drawing) => ({
      name: 'cape',
      bone: 'cape',
      drawing,
      chain: ['cape', 'capeMid', 'capeHem'],
    })),
    { name: 'legFar', bone: 'legFar', drawing: pieces.leg, at: [17, -28] },
    { name: 'legNear', bone: 'legNear', drawing: pieces.leg, at: [-17, -28] },
    { name: 'torso', bone: 'torso', drawing: pieces.torso },
    { name: 'armFar', bone: 'armFar', drawing: pieces.armFar },
    ...some(pieces.weapon, ({ drawing, spent, lean }) => ({
      name: 'weapon',
      bone: 'weapon',
      drawing: spent ? { loaded: drawing, spent } : drawing,
      at: GRIP,
      lean,
    })),
    ...some(pieces.torch, (drawing) => ({ name: 'torch', bone: 'weapon', drawing, at: GRIP, lean: 12, hidden: true })),
    { name: 'pawFar', bone: 'armFar', drawing: pieces.paw, at: GRIP },
    { name: 'armNear', bone: 'armNear', drawing: pieces.armNear },
    { name: 'pawNear', bone: 'armNear', drawing: pieces.shield ?? pieces.paw, at: [-47, -40] },
    ...some(pieces.collar, (drawing) => ({ name: 'collar', bone: 'neck', drawing })),
    ...some(hat?.back, ({ drawing }) => ({ name: 'ribbon', bone: 'ribbon', drawing, at: HEAD })),
    ...(pieces.earsHang ? [] : shown),
    { name: 'head', bone: 'head', drawing: pieces.head, at: HEAD },
    ...(pieces.earsHang ? shown : []),
    { name: 'mouth', bone: 'head', drawing: pieces.mouth, at: HEAD },
    { name: 'eyes', bone: 'head', drawing: pieces.eyes, at: HEAD },
    ...some(hat?.front, (drawing) => ({ name: 'hat', bone: 'head', drawing, at: HEAD })),
    {
      name: 'strike',
      bone: 'strike',
      drawing: { light: ATTACK_LIGHTS[style](pieces.light) },
      at: REACH[style],
      hidden: true,
    },
  ];
}

export function bipedFigure(pieces: Pieces): Figure {
  const style = pieces.weapon?.attack ?? 'slash';
  const parts = partsOf(pieces, style);
  const used = new Set<string>(parts.flatMap(({ bone, chain = [] }) => [bone, ...chain]));
  const [x, y] = pieces.hat?.back?.joint ?? [0, 0];
  const joints = { strike: REACH[style], ribbon: [HEAD[0] + x, HEAD[1] + y] } as const;
  return {
    bones: bipedBones(used, joints),
    parts,
    actions: { ...bipedActions(style), ...bipedPoses, ...bipedJobs },
    target: { chest: 62, head: ['head'] },
  };
}
