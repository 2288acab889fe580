import type { BoneKeyframe, BoneTracks } from '../rig/action';

/** Length of the claw's rope at rest. */
export const ROPE = 46;
/** Depth to which the claw dives into the balls. */
export const DEPTH = 150;
/** Horizontal positions at which balls fly up when the claw dives in. */
export const SPLASHES = [-92, -48, 0, 44, 92];

/** Indexes of the machine's eyes. */
export const EYES = [0, 1];

/** Movement of the claw and the dog that hangs on it, and the length of their rope. */
export function clawMotion(depths: readonly (readonly [time: number, depth: number, ease?: BoneKeyframe[2]])[]) {
  const hang: BoneTracks = { move: depths.map(([time, depth, ease]) => [time, 0, depth, ease]) };
  const rope: BoneTracks = { size: depths.map(([time, depth, ease]) => [time, 1, (ROPE + depth) / ROPE, ease]) };
  return { hang, rope };
}
