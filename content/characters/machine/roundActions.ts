import { type Action, type BoneTracks, boneTracks, type Step, spread, wave } from '../rig/action';
import { clawMotion, DEPTH, EYES, ROPE, SPLASHES } from './claw';

// The three animations of a round. The client plays them one after the other.

const DIVE = 0.75;

/** The claw drops the dog into the balls, and the last prize disappears in the mouth. */
export function diving(): Action {
  const { hang, rope } = clawMotion([
    [0, 0],
    [0.1, -10, 'out'],
    [0.4, DEPTH + 12, 'in'],
    [DIVE, DEPTH, 'smooth'],
  ]);
  const splash = (x: number, i: number): BoneTracks =>
    boneTracks(DIVE, [
      [0.32, 'linear', 0],
      [0.52, 'out', { x: x * 0.5, y: -150 - ((i * 37) % 60), turn: x }],
      [DIVE, 'in', { x, y: 20, turn: x * 2 }],
    ]);
  const shaken = (height: number): BoneTracks =>
    boneTracks(DIVE, [
      [0.34, 'linear', 0],
      [0.44, 'out', { y: -height, squash: -0.02 }],
      [0.58, 'in', { y: height * 0.3 }],
      [0.68, 'smooth', 0],
    ]);
  return {
    bones: {
      claw: hang,
      guest: hang,
      rope,
      pileBack: shaken(16),
      pileMiddle: shaken(12),
      pileFront: shaken(6),
      tongue: boneTracks(DIVE, [
        [0.08, 'out', { squash: -0.08 }],
        [0.24, 'back', { squash: 0.2 }],
        [0.4, 'smooth', 0],
      ]),
      prize: boneTracks(DIVE, [
        [0.08, 'out', { y: 8 }],
        [0.24, 'in', { y: -70, grow: 0.4 }],
        [DIVE, 'linear', { y: -70, grow: 0.4 }],
      ]),
      ...Object.fromEntries(SPLASHES.map((x, i) => [`splash${i}`, splash(x, i)])),
      ...Object.fromEntries(
        EYES.map((eye) => [
          `brow${eye}`,
          boneTracks(DIVE, [
            [0.2, 'back', { y: -14 }],
            [DIVE, 'linear', { y: -14 }],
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
        SPLASHES.map((_, i) => [
          `splash${i}`,
          [
            [0, null],
            [0.32, 'ball'],
            [DIVE - 0.02, null],
          ],
        ]),
      ),
    },
  };
}

/** The dog searches among the balls until the prize is known. */
export function searching(): Action {
  const round = 0.5;
  const turn = wave(round, round, 7);
  const down: BoneTracks = { move: [[0, 0, DEPTH]], turn };
  return {
    bones: {
      claw: down,
      guest: down,
      rope: { size: [[0, 1, (ROPE + DEPTH) / ROPE]] },
      pileBack: { move: spread(wave(round, round / 2, 4), (y) => [0, y]) },
      pileMiddle: { move: spread(wave(round, round / 2, 3, 0.08), (y) => [0, y]) },
      ...Object.fromEntries(EYES.map((eye) => [`brow${eye}`, { move: [[0, 0, -14]] }])),
    },
    shows: { prize: [[0, null]] },
  };
}

/** Seconds at which the prize drops onto the tongue, and at which it can be opened. */
const ARRIVAL = 1.08;
const OPENING = 1.5;

/** The balls jump in their new colour, the claw lets go, and the prize rolls out on the tongue. */
export function giving(): Action {
  const duration = 1.7;
  const { hang, rope } = clawMotion([
    [0, DEPTH],
    [0.44, DEPTH, 'linear'],
    [0.8, -6, 'smooth'],
    [0.9, 0, 'smooth'],
  ]);
  const jump = (start: number): BoneTracks =>
    boneTracks(duration, [
      [start, 'linear', 0],
      [start + 0.1, 'out', { y: -20, grow: 1.03 }],
      [start + 0.22, 'in', { squash: 0.03 }],
      [start + 0.32, 'smooth', 0],
    ]);
  const letGo = (side: number): BoneTracks =>
    boneTracks(duration, [
      [0.3, 'linear', 0],
      [0.42, 'back', side * 34],
      [duration, 'linear', side * 34],
    ]);
  const clap = (start: number): BoneTracks =>
    boneTracks(duration, [
      [start, 'linear', 0],
      [start + 0.1, 'out', { y: -16 }],
      [start + 0.2, 'in', { squash: 0.06 }],
      [start + 0.3, 'smooth', 0],
    ]);
  const cheer: readonly Step[] = [
    [0, 'linear', { y: DEPTH }],
    [0.6, 'linear', { y: DEPTH }],
    [0.82, 'back', { y: 62 }],
    [1.1, 'smooth', { y: 74, turn: -4 }],
    [1.3, 'out', { y: 54, turn: 4 }],
    [duration, 'smooth', { y: 66 }],
  ];
  return {
    bones: {
      claw: hang,
      rope,
      prongLeft: letGo(1),
      prongRight: letGo(-1),
      guest: boneTracks(duration, cheer),
      pileBack: jump(0),
      pileMiddle: jump(0.06),
      pileFront: jump(0.12),
      prize: boneTracks(duration, [
        [0, 'linear', { y: -76, grow: 0.4, turn: -360 }],
        [0.86, 'linear', { y: -76, grow: 0.4, turn: -360 }],
        [ARRIVAL, 'in', { y: 12, turn: -120 }],
        [ARRIVAL + 0.1, 'out', { y: -14, turn: -40 }],
        [ARRIVAL + 0.22, 'in', { y: 4 }],
        [ARRIVAL + 0.3, 'smooth', 0],
      ]),
      tongue: boneTracks(duration, [
        [0.84, 'smooth', { squash: 0.14 }],
        [ARRIVAL, 'in', { squash: -0.1 }],
        [ARRIVAL + 0.14, 'smooth', { squash: 0.04 }],
        [ARRIVAL + 0.28, 'smooth', 0],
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
      pawLeft: clap(1.1),
      pawRight: clap(1.2),
    },
    shows: {
      prize: [
        [0, null],
        [0.86, '06'],
      ],
      ...Object.fromEntries(
        EYES.map((eye) => [
          `eye${eye}`,
          [
            [0, 'open'],
            [0.8, 'happy'],
          ],
        ]),
      ),
    },
    events: [[OPENING, 'kaiqiu']],
  };
}
