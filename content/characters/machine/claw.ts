import type { Key, Motion } from '../rig/action';

/** How long the claw's rope is at rest. */
export const ROPE = 46;
/** So far down the claw goes among the balls. */
export const DEPTH = 150;
/** Where balls fly up when somebody dives in. */
export const SPLASHES = [-92, -48, 0, 44, 92];

/** Of the machine, by their places. */
export const EYES = [0, 1];

/** The claw with its guest, and the rope that follows them. */
export function lowered(depths: readonly (readonly [time: number, depth: number, ease?: Key[2]])[]) {
  const hang: Motion = { move: depths.map(([time, depth, ease]) => [time, 0, depth, ease]) };
  const rope: Motion = { size: depths.map(([time, depth, ease]) => [time, 1, (ROPE + depth) / ROPE, ease]) };
  return { hang, rope };
}
