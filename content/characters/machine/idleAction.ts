import { type Action, type BoneKeyframe, type BoneTracks, boneTracks, follow, spread, wave } from '../rig/action';
import { EYES } from './claw';

/** The machine looks around and pants, while the dog swings on the claw. */
export function waiting(): Action {
  const round = 4.8;
  const swing = wave(round, 2.4, 4);
  const pant = wave(round, 0.8, 0.03, 0, 1);
  const blinks: BoneKeyframe[] = [0, 1.9, 4.1].flatMap((time): BoneKeyframe[] => [
    [time, 1, 'linear'],
    [time + 0.07, 0.08, 'linear'],
    [time + 0.16, 1, 'linear'],
  ]);
  const twitch = (start: number, angle: number): BoneTracks =>
    boneTracks(round, [
      [start, 'linear', 0],
      [start + 0.08, 'out', angle],
      [start + 0.2, 'smooth', angle * -0.3],
      [start + 0.34, 'smooth', 0],
    ]);
  return {
    bones: {
      trolley: { move: spread(wave(round, round, 30), (x) => [x, 0]) },
      claw: { turn: swing },
      guest: { turn: follow(swing, 0, 1.3) },
      earLeft: twitch(1.2, -9),
      earRight: twitch(3.2, 9),
      tongue: { size: spread(pant, (size) => [1, size]) },
      prize: { move: spread(wave(round, 0.8, 3), (y) => [0, y]) },
      ...Object.fromEntries(EYES.map((eye) => [`eye${eye}`, { size: spread(blinks.slice(1), (size) => [1, size]) }])),
      ...Object.fromEntries(
        [0, 1, 2, 3, 4, 5].map((star) => [
          `star${star}`,
          { size: spread(wave(round, 2.4, 0.4, star * 0.7, 0.8), (size) => [size, size]) },
        ]),
      ),
    },
  };
}
