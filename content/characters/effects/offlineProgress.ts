import { at, circle, ellipse, line } from '../../art/core';
import { label } from '../../art/lettering';
import { BALL_RADIUS, ballLight, ballSeams, tennisBall } from '../../art/march';
import { cloud, fence, flower, grassTuft, pine, stone } from '../../art/scenery';
import { boneTracks, type PairKey, type Step } from '../rig/action';
import type { EffectPart, Effects } from './effect';
import { party } from './outcomes';

const spine = (folder: string, name = folder) => `hangup/spine/${folder}/${name}`;

/**
 * Start and end of the part in which the ball turns exactly once, in seconds. The client repeats this part as long as
 * necessary.
 */
const ROLLING = [2.5, 3.8] as const;
const HALT = 4;
const END = 4.6;

/** The ball drops in, sinks under its rider, rolls and stops. */
const BOUNCES: readonly Step[] = [
  [0, 'linear', { y: -1000 }],
  [0.34, 'in', { squash: 0.12 }],
  [0.46, 'out', { y: -46, squash: -0.04 }],
  [0.58, 'in', { squash: 0.05 }],
  [0.66, 'smooth', 0],
  [0.74, 'in', { squash: 0.1 }],
  [0.86, 'out', { squash: -0.03 }],
  [1, 'smooth', 0],
  [1.3, 'smooth', { x: -26 }],
  [1.7, 'smooth', 0],
  [ROLLING[0], 'linear', 0],
  [ROLLING[0] + 0.325, 'out', { y: -7, squash: -0.02 }],
  [ROLLING[0] + 0.65, 'in', { squash: 0.02 }],
  [ROLLING[0] + 0.975, 'out', { y: -7, squash: -0.02 }],
  [ROLLING[1], 'in', 0],
  [HALT, 'out', { x: 30, squash: 0.06 }],
  [HALT + 0.3, 'smooth', 0],
];

/** Part of the ball. The ball's lowest point is at (0, 0), so that it is squashed against the ground. */
const onBall = (drawing: string): EffectPart => ({
  drawing: at(0, -BALL_RADIUS, drawing),
  motion: boneTracks(END, BOUNCES),
});

/** Seams of the ball. They turn around their own position, which is therefore the middle of the ball. */
const rolling: EffectPart = {
  drawing: ballSeams(),
  at: [0, -BALL_RADIUS],
  motion: {
    ...boneTracks(END, BOUNCES),
    turn: [
      [0, -28],
      [1, -28],
      [1.3, -50, 'smooth'],
      [ROLLING[0], 170, 'in'],
      [ROLLING[1], 530, 'linear'],
      [HALT + 0.3, 560, 'out'],
    ],
  },
};

const shadow: EffectPart = {
  drawing: ellipse(6, 0, 124, 18, '#7A5A22', { opacity: 0.4 }),
  motion: boneTracks(END, [
    [0, 'linear', { grow: 0.3 }],
    [0.34, 'in', 0],
  ]),
};

/**
 * Exclamation mark when the marshal arrives at a new stage. This drawing also sends the events that the client waits
 * for.
 */
const surprise: EffectPart = {
  drawing: label('!', 120, '#FFE14A', '#8E1B12', 14),
  at: [236, -440],
  lean: 12,
  motion: boneTracks(END, [
    [0, 'linear', { grow: 0.2 }],
    [HALT, 'linear', { grow: 0.2, y: 50 }],
    [HALT + 0.16, 'back', { grow: 1.1 }],
    [HALT + 0.26, 'smooth', 0],
  ]),
  seen: [HALT, Number.POSITIVE_INFINITY],
  events: [
    [0.4, 'daiji'],
    [1.3, 'paobu2'],
    [HALT, 'tanhao'],
  ],
};

/**
 * Distance from the middle at which passing objects appear and disappear, in pixels, and the length of the loop in
 * seconds.
 */
const REACH = 440;
const ROUND = 10.8;

/**
 * Moves an object from right to left, `trips` times in each loop. `share` is the part of the way that lies behind it at
 * the start. It must be greater than 0.
 */
function passing(drawing: string, y: number, share: number, trips: number): EffectPart {
  const placeAt = (time: number) => REACH - 2 * REACH * ((share + (time * trips) / ROUND) % 1);
  const move: PairKey[] = [[0, placeAt(0), 0]];
  for (let trip = 1; trip <= trips; trip++) {
    const time = ((trip - share) / trips) * ROUND;
    move.push([time, -REACH, 0, 'linear'], [time + 0.001, REACH, 0, 'jump']);
  }
  move.push([ROUND, placeAt(0), 0, 'linear']);
  return { drawing, at: [0, y], motion: { move } };
}

/**
 * Landscape that the marshal passes. Distant objects move more slowly. Heights are relative to the middle of the
 * screen.
 */
function land(): EffectPart[] {
  const tree = pine();
  const [grass, shade] = [grassTuft('#57A53F'), grassTuft('#2F7A34')];
  return [
    passing(at(0, 0, cloud(), 0.7), -350, 0.1, 1),
    passing(at(0, 0, cloud(), 0.85), -410, 0.64, 1),
    ...[0.04, 0.36, 0.52, 0.9].map((share, i) => passing(at(0, 0, tree, 0.6 + 0.1 * (i % 3)), -26, share, 2)),
    ...[0.12, 0.3, 0.56, 0.82].map((share) => passing(grass, 52, share, 8)),
    passing(flower('#fff'), 56, 0.2, 8),
    passing(flower('#FF9DB0'), 50, 0.7, 8),
    // Nearer objects move faster.
    ...[0.3, 0.8].map((share, i) => passing(at(0, 0, fence(3), 1.1), 250 + 20 * i, share, 9)),
    ...[0.1, 0.62].map((share, i) => passing(at(0, 0, stone(), 1.2 + 0.3 * i), 310 + 70 * i, share, 9)),
    ...[0.2, 0.45, 0.9].map((share, i) => passing(at(0, 0, shade, 1.5), 330 + 50 * i, share, 9)),
    ...[0.38, 0.7].map((share, i) => passing(at(0, 0, flower('#FF9DB0'), 1.5), 400 - 60 * i, share, 9)),
    ...[0.06, 0.5].map((share) => passing(at(0, 0, shade, 1.3), 540, share, 10)),
    ...[0.25, 0.7].map((share) => passing(at(0, 0, shade, 1.2), 618, share, 11)),
    passing(at(0, 0, flower('#FFD24A'), 1.2), 536, 0.08, 10),
    passing(at(0, 0, flower('#fff'), 1.2), 610, 0.4, 11),
  ];
}

/** Point where the ball touches the road, relative to the middle of the screen. */
const WHEEL = [-104, 132] as const;

/** Wind and dust behind the marshal. */
function wind(): EffectPart[] {
  const duration = 0.6;
  const gusts = [
    [-170, -252, 70],
    [-160, -202, 66],
    [-172, -132, 60],
    [-150, -330, 80],
  ].map(([x, y, length], i): EffectPart => {
    const start = i * 0.11;
    return {
      drawing: line(`M${-length / 2} 0H${length / 2}`, '#fff', 7),
      at: [WHEEL[0] + x, WHEEL[1] + y],
      motion: boneTracks(duration, [
        [start, 'linear', { x: 40 }],
        [start + 0.26, 'linear', { x: -90 }],
      ]),
      fade: [
        [0, 0],
        [start, 0],
        [start + 0.06, 0.8],
        [start + 0.18, 0.8],
        [start + 0.26, 0],
      ],
    };
  });
  const puffs = [0, 1, 2, 3].map((i): EffectPart => {
    const start = i * 0.1;
    return {
      drawing: circle(0, 0, 26, '#FFF6DC'),
      at: [WHEEL[0] - 100, WHEEL[1] - 16],
      motion: boneTracks(duration, [
        [start, 'linear', { grow: 0.4 }],
        [start + 0.3, 'out', { x: -110 - 14 * i, y: -12 * (i % 3), grow: 1 }],
      ]),
      fade: [
        [0, 0],
        [start, 0.9, 'jump'],
        [start + 0.14, 0.9],
        [start + 0.3, 0],
      ],
    };
  });
  return [...puffs, ...gusts];
}

/** Parts of the scene for stages that were passed while the player was away, by path. */
export const AWAY_RIDE_EFFECTS: Readonly<Record<string, Effects>> = {
  [spine('LXCG_01')]: { LXCG_01: [shadow, onBall(tennisBall()), rolling, onBall(ballLight()), surprise] },
  [spine('ui_lixianchuangguan_1', 'ui_lixianchuangguan_3')]: {
    ui_lixianchuangguan_3: party(),
    ui_lixianchuangguan_4: wind(),
  },
  [spine('ui_lixianchuangguan_1', 'ui_lixianchuangguan_1_3')]: { ui_lixianchuangguan_1_3: land() },
};
