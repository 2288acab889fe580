/*
 * Holds the skeleton of two-legged characters and cuts it down to the bones that a figure uses.
 * Positions are absolute in the figure, not relative to the parent. Every parent in the table
 * stands above its children, and bipedBones relies on that order both to find ancestors and to
 * return parents first.
 */
import type { Bone, Point } from './figure';

/** Joints of the bones: [parent, x, y]. The position is the one at rest. */
const BONE_JOINTS = {
  body: ['root', 0, 0],
  legNear: ['body', -17, -28],
  legFar: ['body', 17, -28],
  hips: ['body', 0, -26],
  torso: ['hips', 0, -26],
  tail: ['hips', -26, -50],
  tailTip: ['tail', -52, -62],
  wingNear: ['hips', -16, -62],
  wingFar: ['hips', 18, -62],
  cape: ['hips', -16, -88],
  capeMid: ['cape', -36, -62],
  capeHem: ['capeMid', -52, -36],
  armNear: ['hips', -24, -70],
  armFar: ['hips', 25, -71],
  weapon: ['armFar', 62, -50],
  neck: ['hips', 2, -84],
  head: ['neck', 2, -92],
  earNear: ['head', -34, -178],
  earFar: ['head', 35, -178],
  ribbon: ['head', 2, -170],
  strike: ['body', 92, -74],
  aura: ['root', 0, 0],
  sparkNear: ['body', -88, -196],
  sparkFar: ['body', 98, -176],
  sparkLow: ['body', -100, -74],
} as const;

export type BipedBone = keyof typeof BONE_JOINTS;

export const bipedJoint = (bone: BipedBone): Point => [BONE_JOINTS[bone][1], BONE_JOINTS[bone][2]];

/** Returns the bones in `used` and their ancestors. `ownPositions` replaces the positions of single joints. */
export function bipedBones(used: ReadonlySet<string>, ownPositions: { readonly [name in BipedBone]?: Point }): Bone[] {
  // A copy, because ancestors are added to it and the caller's set must stay as it is.
  const neededBones = new Set(used);
  const joints = Object.entries(BONE_JOINTS).map(([name, [parent, x, y]]) => ({
    name,
    parent,
    at: ownPositions[name as BipedBone] ?? ([x, y] as const),
  }));
  // Going from the last joint to the first meets children before their parents, so one pass is
  // enough: 'capeHem' adds 'capeMid', which then adds 'cape', 'hips' and 'body' in turn. 'root'
  // gets into the set as well, but has no entry in the table and so isn't returned.
  for (const { name, parent } of joints.toReversed()) if (neededBones.has(name)) neededBones.add(parent);
  return joints.filter(({ name }) => neededBones.has(name));
}
