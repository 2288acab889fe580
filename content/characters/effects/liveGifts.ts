/*
 * Composes five gift animations as lists of pieces, each joining a drawing to a path, a fade or a
 * time window. The pieces of one gift know nothing of each other: they share a clock that starts
 * at 0 and are kept in step by matching numbers, so a change to one time usually means changing
 * its partners. Poses are offsets from a piece's own anchor, with y growing downwards. The
 * builders lean on two helpers, one for the visible window and one for smoke, and the exported
 * function runs them all.
 */
import { circle } from '../../art/core';
import * as gift from '../../art/liveGifts';
import { noise } from '../../art/scenery';
import { type Key, type Step, through } from '../rig/action';
import type { Piece } from './effect';

// What viewers send plays over the phone, whose middle is the point 0, 0.

/** It comes, stays for a while, and goes. */
const shown = (from: number, until: number, fade = 0.3): Pick<Piece, 'fade' | 'seen'> => ({
  fade: [
    [from, 1],
    [until - fade, 1],
    [until, 0, 'linear'],
  ] satisfies Key[],
  seen: [from, until],
});

/**
 * Equal poses at 0 and at start keep the puff small and still until its moment. The fade of 0.6
 * begins at start + 0.4, just when the quick spread ends, so it thins out during the slow drift.
 * With drift 90 it is at x 63 by then and at 90 when it is gone. The size argument scales the two
 * later growth values only.
 */
const puff = (x: number, y: number, start: number, drift: number, size = 1): Piece => ({
  drawing: gift.smoke(),
  at: [x, y],
  motion: through(start + 1, [
    [0, 'linear', { grow: 0.2 }],
    [start, 'linear', { grow: 0.2 }],
    [start + 0.4, 'out', { x: drift * 0.7, grow: 1.2 * size }],
    [start + 1, 'linear', { x: drift, y: -30, grow: 1.6 * size }],
  ]),
  ...shown(start, start + 1, 0.6),
});

/** Somebody licks the glass. */
function lick(): Piece[] {
  // Long enough for the last heart, which starts at 0.8 + 6 * 0.09 = 1.34 and is gone at 2.44.
  const END = 2.5;
  // Anchor of the head, from which the tongue's place is derived too, so both move together. The
  // smear has its own fixed place and must be moved by hand.
  const [x, y] = [-140, 190];
  const away = { x: -120, y: 420 };
  // Each heart sits 38 further right and 34 higher than the one before, with noise added to break
  // up the diagonal.
  const heart = (_: unknown, i: number): Piece => {
    const start = 0.8 + i * 0.09;
    // One value drives the sideways shift, the drift and the turn, so a heart that is set off to
    // the right also floats to the right.
    const side = noise(i, 3) - 0.5;
    return {
      drawing: gift.heartful(),
      at: [-90 + 38 * i + 50 * side, 150 - 34 * i + 120 * (noise(i, 8) - 0.5)],
      motion: through(start + 1.1, [
        [0, 'linear', { grow: 0.2 }],
        [start, 'linear', { grow: 0.2 }],
        [start + 0.25, 'back', { y: -40, grow: 1.1 + noise(i, 5) * 0.6, turn: 30 * side }],
        [start + 1.1, 'linear', { x: 160 * side, y: -200 - 120 * noise(i, 6), grow: 1, turn: -40 * side }],
      ]),
      ...shown(start, start + 1.1),
    };
  };
  // The tongue is seen from 0.5 to 1.26, and the smear fades in between 0.62 and 0.8, in the
  // middle of its stroke. Both have a lean of 48, so that the trace lies along the tongue; change
  // them together.
  return [
    {
      drawing: gift.smear(),
      at: [36, 92],
      lean: 48,
      fade: [
        [0, 0],
        [0.62, 0],
        [0.8, 1, 'linear'],
        [1.7, 1],
        [END, 0, 'linear'],
      ],
    },
    {
      drawing: gift.kisser(),
      at: [x, y],
      motion: through(END, [
        [0, 'linear', away],
        [0.35, 'back', { turn: -6 }],
        [0.5, 'smooth', { x: -12, turn: -14 }],
        [0.66, 'out', { x: 10, y: -8, turn: 4 }],
        [1.1, 'linear', { x: 10, y: -6, turn: 0 }],
        [1.3, 'smooth', { turn: -6 }],
        [1.6, 'in', away],
        [END, 'linear', away],
      ]),
    },
    {
      drawing: gift.tongue(),
      at: [x + 22, y + 46],
      lean: 48,
      motion: through(1.26, [
        [0, 'linear', { grow: 0.1 }],
        [0.5, 'linear', { grow: 0.1, turn: 14 }],
        [0.72, 'out', { turn: 6 }],
        [0.9, 'smooth', { turn: -8 }],
        [1.08, 'smooth', { turn: 5 }],
        [1.26, 'in', { grow: 0.1 }],
      ]),
      seen: [0.5, 1.26],
    },
    ...Array.from({ length: 7 }, heart),
  ];
}

/** Flowers with all that they grew in, and the one who has dug them out. */
function flowers(): Piece[] {
  // Times the bunch and the gardener only. Petals have ends of their own, the last one at 0.95 +
  // 15 * 0.06 + 1.4 = 3.25.
  const END = 3;
  const below = { y: 520 };
  // Used for both halves of the bunch. Separate steps would let the halves drift apart while they
  // are waved.
  const bunch: Step[] = [
    [0, 'linear', below],
    [0.45, 'back', 0],
    [1, 'smooth', { turn: -5 }],
    [1.25, 'smooth', { turn: 6 }],
    [1.5, 'smooth', { turn: -6 }],
    [1.75, 'smooth', { turn: 5 }],
    [2.1, 'smooth', 0],
    [2.5, 'in', below],
    [END, 'linear', below],
  ];
  const petal = (_: unknown, i: number): Piece => {
    const start = 0.95 + i * 0.06;
    // Stretches the noise so that petals go to both sides. A noise of 0.75 gives 0.5: the petal is
    // thrown to x 75 and falls to x 110, turning 60 and then 210.
    const side = noise(i, 7) * 2 - 1;
    return {
      drawing: gift.petal(['#FF8FB8', '#FFC93C', '#C79BFF', '#FFFFFF', '#FF9C7D'][i % 5]),
      motion: through(start + 1.4, [
        [0, 'linear', { y: 20 }],
        [start, 'linear', { y: 20 }],
        [start + 0.4, 'out', { x: 150 * side, y: -150 - 110 * noise(i, 2), turn: 120 * side }],
        [start + 1.4, 'in', { x: 220 * side, y: 260, turn: 420 * side }],
      ]),
      ...shown(start, start + 1.4),
    };
  };
  // The gardener stands between the two halves of the bunch in the list, and all three leave with
  // the same step at 2.5. He is hidden until 0.7, when the bunch has already arrived, and then
  // grows from half size to full size by 0.95.
  return [
    { drawing: gift.bunchBehind(), at: [0, 90], motion: through(END, bunch) },
    {
      drawing: gift.gardener(),
      at: [0, 40],
      motion: through(END, [
        [0, 'linear', { y: 560, grow: 0.5 }],
        [0.7, 'linear', { y: 90, grow: 0.5 }],
        [0.95, 'back', 0],
        [1.25, 'smooth', { turn: -8 }],
        [1.75, 'smooth', { turn: 8 }],
        [2.1, 'smooth', 0],
        [2.5, 'in', below],
        [END, 'linear', below],
      ]),
      seen: [0.7, END],
    },
    { drawing: gift.bunch(), at: [0, 90], motion: through(END, bunch) },
    ...Array.from({ length: 16 }, petal),
  ];
}

/**
 * The burst time is derived from this, so a longer flight also delays the flash and the shape.
 */
const FLIGHT = 0.45;

/** It flies up, and a shape of sparks stands in the sky. */
function firework(start: number, x: number, y: number, shape: string): Piece[] {
  // A start of 0.2 bursts at 0.65, with the flash over at 0.95 and the shape at 2.05. The latest
  // start, 0.9, ends at 2.75, just before the night has faded at 2.8.
  const bang = start + FLIGHT;
  // All three pieces are anchored at the burst point, and the shell's path is measured back from
  // there. For x = -92 and y = -140 its first offset is 64.4, 460, which puts the launch at -27.6,
  // 320: the same height for each firework, and nearer the middle than the burst.
  return [
    {
      drawing: gift.shell(),
      at: [x, y],
      motion: through(bang, [
        [0, 'linear', { x: -x * 0.7, y: 320 - y }],
        [start, 'linear', { x: -x * 0.7, y: 320 - y }],
        [bang, 'out', 0],
      ]),
      seen: [start, bang],
    },
    {
      drawing: circle(0, 0, 60, '#FFFBE8'),
      at: [x, y],
      motion: through(bang + 0.3, [
        [bang, 'linear', { grow: 0.3 }],
        [bang + 0.3, 'out', { grow: 1.6 }],
      ]),
      fade: [
        [bang, 0.9],
        [bang + 0.3, 0, 'linear'],
      ],
      seen: [bang, bang + 0.3],
    },
    {
      drawing: shape,
      at: [x, y],
      motion: through(bang + 1.4, [
        [bang, 'linear', { grow: 0.1 }],
        [bang + 0.35, 'out', { grow: 0.9 }],
        [bang + 1.4, 'linear', { y: 24, grow: 1 }],
      ]),
      ...shown(bang, bang + 1.4, 0.6),
    },
  ];
}

/** Night falls for a paw, a heart and a bone. */
const fireworks = (): Piece[] => [
  {
    drawing: gift.night(),
    motion: { size: [[0, 3.3, 3.6]] },
    fade: [
      [0, 0],
      [0.4, 1, 'linear'],
      [2.2, 1],
      [2.8, 0, 'linear'],
    ],
  },
  ...firework(0.2, -92, -140, gift.pawOfSparks()),
  ...firework(0.55, 92, -110, gift.heartOfSparks()),
  ...firework(0.9, 0, 40, gift.boneOfSparks()),
];

/** A dog who has borrowed somebody's car. */
function car(): Piece[] {
  // The car is away at 2.15 and holds that pose until here, while the last puff starts at 1.69 and
  // runs on to 2.69.
  const END = 2.5;
  const [coming, gone] = [{ x: -700 }, { x: 760, turn: -7 }];
  // The first puffs drift right from 0.4, as the car brakes at 0.45. The last ones drift left from
  // 1.45, while it rolls back to x -34 before shooting off. The exhaust reaches x 760 at 2.15
  // together with the car, so that it stays at the tail.
  return [
    ...[0, 1, 2].map((i) => puff(60 + 46 * i, 128, 0.4 + 0.07 * i, 90)),
    {
      drawing: gift.speedLines(),
      at: [-190, 60],
      motion: through(0.7, [
        [0, 'linear', { x: -600 }],
        [0.45, 'out', 0],
        [0.7, 'linear', { x: 200 }],
      ]),
      ...shown(0.05, 0.7, 0.25),
    },
    {
      drawing: gift.exhaust(),
      at: [-206, 84],
      motion: through(END, [
        [1.55, 'linear', { grow: 0.4 }],
        [1.7, 'back', { x: 10, grow: 2 }],
        [2.15, 'in', { x: 760, grow: 2.2 }],
        [END, 'linear', { x: 760 }],
      ]),
      seen: [1.55, 2.15],
    },
    {
      drawing: gift.sportsCar(),
      at: [0, 126],
      motion: through(END, [
        [0, 'linear', coming],
        [0.45, 'out', { x: 30, turn: 6 }],
        [0.65, 'smooth', { turn: -2 }],
        [0.8, 'smooth', 0],
        [0.95, 'out', { y: -26, squash: -0.04 }],
        [1.08, 'in', { squash: 0.06 }],
        [1.2, 'out', { y: -14 }],
        [1.32, 'in', { squash: 0.03 }],
        [1.6, 'smooth', { x: -34, turn: 1 }],
        [2.15, 'in', gone],
        [END, 'linear', gone],
      ]),
    },
    ...[0, 1, 2, 3].map((i) => puff(-150 + 40 * i, 128, 1.45 + 0.08 * i, -100, 1.2)),
  ];
}

/** It gathers itself, trembles, and is gone through the ceiling. */
function rocket(): Piece[] {
  const END = 3;
  // Lift-off and the second row of smoke are timed from this. The trembling is not: its last key
  // is at 0.6 + 11 * 0.055 = 1.205, so a smaller value than that would put the keys out of order.
  const GO = 1.3;
  const trembling = Array.from({ length: 12 }, (_, i): Step => [0.6 + i * 0.055, 'linear', { x: i % 2 ? 5 : -5 }]);
  const gone = { y: -980 };
  // Common path of the ship and its fire up to lift-off, which keeps the flame under the hull
  // while both tremble.
  const way: Step[] = [
    [0, 'linear', { y: 620 }],
    [0.5, 'out', 0],
    ...trembling,
    [GO, 'smooth', { y: 24, squash: 0.05 }],
  ];
  // Smoke comes twice, on arrival from 0.55 and at lift-off from 1.35. In both rows Math.abs(i)
  // delays the outer puffs, so the smoke spreads from the middle.
  return [
    {
      drawing: gift.fire(),
      at: [0, 150],
      motion: through(END, [
        ...way.slice(0, -1).map(([time, ease, pose], i): Step => {
          // The rest pose is the number 0, which becomes an empty object before grow is added. The
          // index alternates the flame between 0.9 and 0.7 with each tremble. The crouch was
          // sliced off because the fire has its own key there, shrinking to 0.5 before it flares
          // to 1.8.
          return [time, ease, { ...(typeof pose === 'object' ? pose : {}), grow: i % 2 ? 0.7 : 0.9 }];
        }),
        [GO, 'smooth', { y: 10, grow: 0.5 }],
        [GO + 0.15, 'out', { y: -20, grow: 1.8 }],
        [GO + 0.7, 'in', { ...gone, grow: 2.2 }],
        [END, 'linear', gone],
      ]),
    },
    {
      drawing: gift.rocketShip(),
      at: [0, 40],
      motion: through(END, [
        ...way,
        [GO + 0.15, 'out', { y: -20, squash: -0.06 }],
        [GO + 0.7, 'in', gone],
        [END, 'linear', gone],
      ]),
    },
    ...[-2, -1, 0, 1, 2].map((i) => puff(i * 60, 236 - 10 * Math.abs(i), 0.55 + 0.06 * Math.abs(i), i * 50, 1.1)),
    ...[-2, -1, 0, 1, 2].map((i) => puff(i * 46, 220, GO + 0.05 + 0.05 * Math.abs(i), i * 90, 1.6)),
  ];
}

/**
 * Runs all five builders, so each call returns newly built lists.
 */
export const gifts = (): Record<string, Piece[]> => ({
  ui_liwu_feiwen: lick(),
  ui_liwu_xianhua: flowers(),
  ui_liwu_yanhua: fireworks(),
  ui_liwu_paoche: car(),
  ui_liwu_huojian: rocket(),
});
