/*
 * Builds the dive, search and prize animations as tracks keyed by bone name, together with the
 * times at which drawings appear or change. The claw's depth links them: it ends the dive at
 * DIVE_DEPTH, stays there during the search and starts there in the last animation, so a change to
 * one must be carried over to the others. The dog has its own tracks beside the claw's, which lets
 * the claw rise without it at the end.
 */
import {
  type Action,
  type BoneTracks,
  boneTracks,
  type PoseStep,
  sineKeyframes,
  toPointKeyframes,
} from '../rig/action';
import { createClawTracks, DIVE_DEPTH, EYE_NUMBERS, ROPE_LENGTH, SPLASH_POSITIONS } from './claw';

// This file creates the three animations of a round. The client plays them one after the other.

const DIVE_DURATION = 0.75;

/** The claw drops the dog into the balls, and the previous prize disappears in the machine's mouth. */
export function diveAction(): Action {
  // The claw first rises by 10, then dives past its goal to 162 and settles at 150. The rope's
  // scale comes from the same depths: at 150 it is (46 + 150) / 46, about 4.26.
  const { hang: clawTracks, rope: ropeTracks } = createClawTracks([
    [0, 0],
    [0.1, -10, 'out'],
    [0.4, DIVE_DEPTH + 12, 'in'],
    [DIVE_DURATION, DIVE_DEPTH, 'smooth'],
  ]);
  // The remainder varies the heights in a fixed way: the five balls rise by 150, 187, 164, 201 and
  // 178. The start at 0.32 must match the time in `shows` at which the balls appear.
  const splashTracks = (x: number, i: number): BoneTracks =>
    boneTracks(DIVE_DURATION, [
      [0.32, 'linear', 0],
      [0.52, 'out', { x: x * 0.5, y: -150 - ((i * 37) % 60), turn: x }],
      [DIVE_DURATION, 'in', { x, y: 20, turn: x * 2 }],
    ]);
  // With a height of 16, a layer is 16 above rest at 0.44, 4.8 below it at 0.58 and still again at
  // 0.68.
  const shakeTracks = (height: number): BoneTracks =>
    boneTracks(DIVE_DURATION, [
      [0.34, 'linear', 0],
      [0.44, 'out', { y: -height, squash: -0.02 }],
      [0.58, 'in', { y: height * 0.3 }],
      [0.68, 'smooth', 0],
    ]);
  // The last keys of the prize and the brows repeat the pose before them, because boneTracks would
  // otherwise add a return to rest at the end. The prize is hidden at 0.24, just when it has
  // shrunk to 0.4.
  return {
    bones: {
      claw: clawTracks,
      guest: clawTracks,
      rope: ropeTracks,
      pileBack: shakeTracks(16),
      pileMiddle: shakeTracks(12),
      pileFront: shakeTracks(6),
      tongue: boneTracks(DIVE_DURATION, [
        [0.08, 'out', { squash: -0.08 }],
        [0.24, 'back', { squash: 0.2 }],
        [0.4, 'smooth', 0],
      ]),
      prize: boneTracks(DIVE_DURATION, [
        [0.08, 'out', { y: 8 }],
        [0.24, 'in', { y: -70, grow: 0.4 }],
        [DIVE_DURATION, 'linear', { y: -70, grow: 0.4 }],
      ]),
      ...Object.fromEntries(SPLASH_POSITIONS.map((x, i) => [`splash${i}`, splashTracks(x, i)])),
      ...Object.fromEntries(
        EYE_NUMBERS.map((eye) => [
          `brow${eye}`,
          boneTracks(DIVE_DURATION, [
            [0.2, 'back', { y: -14 }],
            [DIVE_DURATION, 'linear', { y: -14 }],
          ]),
        ]),
      ),
    },
    shows: {
      prize: [
        [0, '06'],
        [0.24, null],
      ],
      ...Object.fromEntries(
        SPLASH_POSITIONS.map((_, i) => [
          `splash${i}`,
          [
            [0, null],
            [0.32, 'ball'],
            [DIVE_DURATION - 0.02, null],
          ],
        ]),
      ),
    },
  };
}

/** The dog searches among the balls until the prize is known. */
export function searchAction(): Action {
  // The swing fits into this time once and the shaking of the balls twice, so the loop repeats
  // without a jump.
  const loopDuration = 0.5;
  const swing = sineKeyframes(loopDuration, loopDuration, 7);
  // A single key holds the depth for the whole loop. With boneTracks, the claw would drift back to
  // rest, since it adds a rest pose at the end.
  const loweredClaw: BoneTracks = { move: [[0, 0, DIVE_DEPTH]], turn: swing };
  return {
    bones: {
      claw: loweredClaw,
      guest: loweredClaw,
      rope: { size: [[0, 1, (ROPE_LENGTH + DIVE_DEPTH) / ROPE_LENGTH]] },
      pileBack: { move: toPointKeyframes(sineKeyframes(loopDuration, loopDuration / 2, 4), (y) => [0, y]) },
      pileMiddle: { move: toPointKeyframes(sineKeyframes(loopDuration, loopDuration / 2, 3, 0.08), (y) => [0, y]) },
      ...Object.fromEntries(EYE_NUMBERS.map((eye) => [`brow${eye}`, { move: [[0, 0, -14]] }])),
    },
    shows: { prize: [[0, null]] },
  };
}

/** Time at which the prize drops onto the tongue, in seconds. */
const PRIZE_ARRIVAL_TIME = 1.08;
/** Time from which the player can open the prize, in seconds. */
const PRIZE_OPENING_TIME = 1.5;

/** The balls jump in their new colour, the claw lets go, and the prize rolls out on the tongue. */
export function givePrizeAction(): Action {
  const duration = 1.7;
  // The claw waits until 0.44, just after the prongs have opened at 0.42. It then rises slightly
  // past rest, to -6, and settles at 0.9.
  const { hang: clawTracks, rope: ropeTracks } = createClawTracks([
    [0, DIVE_DEPTH],
    [0.44, DIVE_DEPTH, 'linear'],
    [0.8, -6, 'smooth'],
    [0.9, 0, 'smooth'],
  ]);
  // The starts 0, 0.06 and 0.12 make the jump run from the back layer to the front one.
  const jumpTracks = (start: number): BoneTracks =>
    boneTracks(duration, [
      [start, 'linear', 0],
      [start + 0.1, 'out', { y: -20, grow: 1.03 }],
      [start + 0.22, 'in', { squash: 0.03 }],
      [start + 0.32, 'smooth', 0],
    ]);
  // `side` mirrors the angle for the two prongs. The key at the end keeps them open while they
  // rise with the claw, their parent bone.
  const openingProngTracks = (side: number): BoneTracks =>
    boneTracks(duration, [
      [0.3, 'linear', 0],
      [0.42, 'back', side * 34],
      [duration, 'linear', side * 34],
    ]);
  const clapTracks = (start: number): BoneTracks =>
    boneTracks(duration, [
      [start, 'linear', 0],
      [start + 0.1, 'out', { y: -16 }],
      [start + 0.2, 'in', { squash: 0.06 }],
      [start + 0.3, 'smooth', 0],
    ]);
  // The dog stays at 150 until 0.6, while the claw is already rising, and then pops up. Steps at 0
  // and at the end keep boneTracks from adding rest poses, so the dog finishes 66 below its place
  // at rest.
  const cheerSteps: readonly PoseStep[] = [
    [0, 'linear', { y: DIVE_DEPTH }],
    [0.6, 'linear', { y: DIVE_DEPTH }],
    [0.82, 'back', { y: 62 }],
    [1.1, 'smooth', { y: 74, turn: -4 }],
    [1.3, 'out', { y: 54, turn: 4 }],
    [duration, 'smooth', { y: 66 }],
  ];
  // The prize appears at 0.86 at 0.4 of its size and grows to full size as it drops, because the
  // pose at 1.08 leaves `grow` at 1. The tongue reacts at that same time. The event at 1.5 follows
  // the prize's last bounce, which ends at 1.38, and its name is also the key of the opening
  // effect in tokens.ts.
  return {
    bones: {
      claw: clawTracks,
      rope: ropeTracks,
      prongLeft: openingProngTracks(1),
      prongRight: openingProngTracks(-1),
      guest: boneTracks(duration, cheerSteps),
      pileBack: jumpTracks(0),
      pileMiddle: jumpTracks(0.06),
      pileFront: jumpTracks(0.12),
      prize: boneTracks(duration, [
        [0, 'linear', { y: -76, grow: 0.4, turn: -360 }],
        [0.86, 'linear', { y: -76, grow: 0.4, turn: -360 }],
        [PRIZE_ARRIVAL_TIME, 'in', { y: 12, turn: -120 }],
        [PRIZE_ARRIVAL_TIME + 0.1, 'out', { y: -14, turn: -40 }],
        [PRIZE_ARRIVAL_TIME + 0.22, 'in', { y: 4 }],
        [PRIZE_ARRIVAL_TIME + 0.3, 'smooth', 0],
      ]),
      tongue: boneTracks(duration, [
        [0.84, 'smooth', { squash: 0.14 }],
        [PRIZE_ARRIVAL_TIME, 'in', { squash: -0.1 }],
        [PRIZE_ARRIVAL_TIME + 0.14, 'smooth', { squash: 0.04 }],
        [PRIZE_ARRIVAL_TIME + 0.28, 'smooth', 0],
      ]),
      earLeft: boneTracks(duration, [
        [0.9, 'linear', 0],
        [1, 'out', -10],
        [1.2, 'back', 0],
      ]),
      earRight: boneTracks(duration, [
        [0.9, 'linear', 0],
        [1, 'out', 10],
        [1.2, 'back', 0],
      ]),
      pawLeft: clapTracks(1.1),
      pawRight: clapTracks(1.2),
    },
    shows: {
      prize: [
        [0, null],
        [0.86, '06'],
      ],
      ...Object.fromEntries(
        EYE_NUMBERS.map((eye) => [
          `eye${eye}`,
          [
            [0, 'open'],
            [0.8, 'happy'],
          ],
        ]),
      ),
    },
    events: [[PRIZE_OPENING_TIME, 'kaiqiu']],
  };
}
