/*
 * Builds the looping animation of the waiting machine from sine waves, blinks and ear twitches,
 * with tracks keyed by bone name. The claw and the dog share one swing, and the dog's angles are
 * 1.3 times larger.
 */
import {
  type Action,
  type BoneKeyframe,
  type BoneTracks,
  boneTracks,
  delayKeyframes,
  sineKeyframes,
  toPointKeyframes,
} from '../rig/action';
import { EYE_NUMBERS } from './claw';

/** The machine looks around and pants, while the dog swings on the claw. */
export function idleAction(): Action {
  // Must be a multiple of each sine period below (4.8, 2.4 and 0.8), or the motion would jump
  // where the loop restarts.
  const loopDuration = 4.8;
  const swing = sineKeyframes(loopDuration, 2.4, 4);
  const panting = sineKeyframes(loopDuration, 0.8, 0.03, 0, 1);
  // The blink at 1.9 is 8% high at 1.97 and open again at 2.06. Its open key at 1.9 keeps the eye
  // from closing slowly through the whole pause before it.
  const blinks: BoneKeyframe[] = [0, 1.9, 4.1].flatMap((time): BoneKeyframe[] => [
    [time, 1, 'linear'],
    [time + 0.07, 0.08, 'linear'],
    [time + 0.16, 1, 'linear'],
  ]);
  // The ear swings back past rest: an angle of -9 is followed by 2.7, then 0.
  const twitchEar = (start: number, angle: number): BoneTracks =>
    boneTracks(loopDuration, [
      [start, 'linear', 0],
      [start + 0.08, 'out', angle],
      [start + 0.2, 'smooth', angle * -0.3],
      [start + 0.34, 'smooth', 0],
    ]);
  return {
    bones: {
      trolley: { move: toPointKeyframes(sineKeyframes(loopDuration, loopDuration, 30), (x) => [x, 0]) },
      claw: { turn: swing },
      guest: { turn: delayKeyframes(swing, 0, 1.3) },
      earLeft: twitchEar(1.2, -9),
      earRight: twitchEar(3.2, 9),
      tongue: { size: toPointKeyframes(panting, (size) => [1, size]) },
      prize: { move: toPointKeyframes(sineKeyframes(loopDuration, 0.8, 3), (y) => [0, y]) },
      ...Object.fromEntries(
        EYE_NUMBERS.map((eye) => [`eye${eye}`, { size: toPointKeyframes(blinks.slice(1), (size) => [1, size]) }]),
      ),
      ...Object.fromEntries(
        [0, 1, 2, 3, 4, 5].map((star) => [
          `star${star}`,
          { size: toPointKeyframes(sineKeyframes(loopDuration, 2.4, 0.4, star * 0.7, 0.8), (size) => [size, size]) },
        ]),
      ),
    },
  };
}
