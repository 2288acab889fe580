import type { BoneKeyframe, BoneTracks } from '../rig/action';

/** Length of the claw's rope at rest. */
export const ROPE_LENGTH = 46;
/** Depth to which the claw dives into the balls. */
export const DIVE_DEPTH = 150;
/** Horizontal positions at which balls fly up when the claw dives in. */
export const SPLASH_POSITIONS = [-92, -48, 0, 44, 92];

/** Numbers of the machine's eyes, as in the part names "eye0" and "eye1". */
export const EYE_NUMBERS = [0, 1];

/** Creates two movements: the claw with the dog moves up and down, and the rope changes its length to match. */
export function createClawTracks(depths: readonly (readonly [time: number, depth: number, ease?: BoneKeyframe[2]])[]) {
  const clawTracks: BoneTracks = { move: depths.map(([time, depth, ease]) => [time, 0, depth, ease]) };
  const ropeTracks: BoneTracks = {
    size: depths.map(([time, depth, ease]) => [time, 1, (ROPE_LENGTH + depth) / ROPE_LENGTH, ease]),
  };
  return { hang: clawTracks, rope: ropeTracks };
}
