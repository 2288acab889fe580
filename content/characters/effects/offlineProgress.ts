import { at, circle, ellipse, line } from '../../art/core';
import { label } from '../../art/lettering';
import { BALL_RADIUS, ballLight, ballSeams, tennisBall } from '../../art/march';
import { cloud, fence, flower, grassTuft, pine, stone } from '../../art/scenery';
import { boneTracks, type PointKeyframe, type PoseStep } from '../rig/action';
import type { EffectPart, Effects } from './effect';
import { confetti } from './outcomes';

const spinePath = (folder: string, name = folder) => `hangup/spine/${folder}/${name}`;

/**
 * Start and end of the time in which the ball turns exactly once, in seconds. The client repeats this part of the
 * animation as long as necessary.
 */
const ROLLING_TIMES = [2.5, 3.8] as const;
const STOP_TIME = 4;
const DURATION = 4.6;

/** The ball drops in, sinks under its rider, rolls and stops. */
const BALL_MOTION: readonly PoseStep[] = [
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
  [ROLLING_TIMES[0], 'linear', 0],
  [ROLLING_TIMES[0] + 0.325, 'out', { y: -7, squash: -0.02 }],
  [ROLLING_TIMES[0] + 0.65, 'in', { squash: 0.02 }],
  [ROLLING_TIMES[0] + 0.975, 'out', { y: -7, squash: -0.02 }],
  [ROLLING_TIMES[1], 'in', 0],
  [STOP_TIME, 'out', { x: 30, squash: 0.06 }],
  [STOP_TIME + 0.3, 'smooth', 0],
];

/** Part of the ball. The ball's lowest point is at (0, 0), so that it is squashed against the ground. */
const ballPart = (drawing: string): EffectPart => ({
  drawing: at(0, -BALL_RADIUS, drawing),
  motion: boneTracks(DURATION, BALL_MOTION),
});

/** Seams of the ball. They rotate around the middle of the ball. */
const rollingSeams: EffectPart = {
  drawing: ballSeams(),
  at: [0, -BALL_RADIUS],
  motion: {
    ...boneTracks(DURATION, BALL_MOTION),
    turn: [
      [0, -28],
      [1, -28],
      [1.3, -50, 'smooth'],
      [ROLLING_TIMES[0], 170, 'in'],
      [ROLLING_TIMES[1], 530, 'linear'],
      [STOP_TIME + 0.3, 560, 'out'],
    ],
  },
};

const ballShadow: EffectPart = {
  drawing: ellipse(6, 0, 124, 18, '#7A5A22', { opacity: 0.4 }),
  motion: boneTracks(DURATION, [
    [0, 'linear', { grow: 0.3 }],
    [0.34, 'in', 0],
  ]),
};

/**
 * Exclamation mark that appears when the marshal arrives at a new stage. It also sends the events for which the client
 * waits.
 */
const exclamationMark: EffectPart = {
  drawing: label('!', 120, '#FFE14A', '#8E1B12', 14),
  at: [236, -440],
  lean: 12,
  motion: boneTracks(DURATION, [
    [0, 'linear', { grow: 0.2 }],
    [STOP_TIME, 'linear', { grow: 0.2, y: 50 }],
    [STOP_TIME + 0.16, 'back', { grow: 1.1 }],
    [STOP_TIME + 0.26, 'smooth', 0],
  ]),
  seen: [STOP_TIME, Number.POSITIVE_INFINITY],
  events: [
    [0.4, 'daiji'],
    [1.3, 'paobu2'],
    [STOP_TIME, 'tanhao'],
  ],
};

/** Distance from the middle at which passing objects appear and disappear, in pixels. */
const EDGE_DISTANCE = 440;
/** Duration of the loop in seconds. */
const LOOP_DURATION = 10.8;

/**
 * Moves an object across the screen from right to left, `trips` times in each loop. `startRatio` is the object's
 * position when the loop starts: 0 is the right end of the way, 1 the left end. `startRatio` must be greater than 0.
 */
function passingObject(drawing: string, y: number, startRatio: number, trips: number): EffectPart {
  const xAt = (time: number) => EDGE_DISTANCE - 2 * EDGE_DISTANCE * ((startRatio + (time * trips) / LOOP_DURATION) % 1);
  const move: PointKeyframe[] = [[0, xAt(0), 0]];
  for (let trip = 1; trip <= trips; trip++) {
    const time = ((trip - startRatio) / trips) * LOOP_DURATION;
    move.push([time, -EDGE_DISTANCE, 0, 'linear'], [time + 0.001, EDGE_DISTANCE, 0, 'jump']);
  }
  move.push([LOOP_DURATION, xAt(0), 0, 'linear']);
  return { drawing, at: [0, y], motion: { move } };
}

/**
 * Landscape that the marshal passes. Distant objects move more slowly. Heights are relative to the middle of the
 * screen.
 */
function landscape(): EffectPart[] {
  const tree = pine();
  const [grass, darkGrass] = [grassTuft('#57A53F'), grassTuft('#2F7A34')];
  return [
    passingObject(at(0, 0, cloud(), 0.7), -350, 0.1, 1),
    passingObject(at(0, 0, cloud(), 0.85), -410, 0.64, 1),
    ...[0.04, 0.36, 0.52, 0.9].map((startRatio, i) =>
      passingObject(at(0, 0, tree, 0.6 + 0.1 * (i % 3)), -26, startRatio, 2),
    ),
    ...[0.12, 0.3, 0.56, 0.82].map((startRatio) => passingObject(grass, 52, startRatio, 8)),
    passingObject(flower('#fff'), 56, 0.2, 8),
    passingObject(flower('#FF9DB0'), 50, 0.7, 8),
    // Fences, stones and plants near the viewer. They move faster than the distant objects.
    ...[0.3, 0.8].map((startRatio, i) => passingObject(at(0, 0, fence(3), 1.1), 250 + 20 * i, startRatio, 9)),
    ...[0.1, 0.62].map((startRatio, i) => passingObject(at(0, 0, stone(), 1.2 + 0.3 * i), 310 + 70 * i, startRatio, 9)),
    ...[0.2, 0.45, 0.9].map((startRatio, i) => passingObject(at(0, 0, darkGrass, 1.5), 330 + 50 * i, startRatio, 9)),
    ...[0.38, 0.7].map((startRatio, i) => passingObject(at(0, 0, flower('#FF9DB0'), 1.5), 400 - 60 * i, startRatio, 9)),
    ...[0.06, 0.5].map((startRatio) => passingObject(at(0, 0, darkGrass, 1.3), 540, startRatio, 10)),
    ...[0.25, 0.7].map((startRatio) => passingObject(at(0, 0, darkGrass, 1.2), 618, startRatio, 11)),
    passingObject(at(0, 0, flower('#FFD24A'), 1.2), 536, 0.08, 10),
    passingObject(at(0, 0, flower('#fff'), 1.2), 610, 0.4, 11),
  ];
}

/** Point where the ball touches the road, relative to the middle of the screen. */
const BALL_CONTACT_POINT = [-104, 132] as const;

/** Wind and dust behind the marshal. */
function windAndDust(): EffectPart[] {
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
      at: [BALL_CONTACT_POINT[0] + x, BALL_CONTACT_POINT[1] + y],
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
  const dustClouds = [0, 1, 2, 3].map((i): EffectPart => {
    const start = i * 0.1;
    return {
      drawing: circle(0, 0, 26, '#FFF6DC'),
      at: [BALL_CONTACT_POINT[0] - 100, BALL_CONTACT_POINT[1] - 16],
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
  return [...dustClouds, ...gusts];
}

/**
 * Effects of the scene that shows which stages were passed while the player was away. The keys are the paths of the
 * effects' skeletons.
 */
export const OFFLINE_PROGRESS_EFFECTS: Readonly<Record<string, Effects>> = {
  [spinePath('LXCG_01')]: {
    LXCG_01: [ballShadow, ballPart(tennisBall()), rollingSeams, ballPart(ballLight()), exclamationMark],
  },
  [spinePath('ui_lixianchuangguan_1', 'ui_lixianchuangguan_3')]: {
    ui_lixianchuangguan_3: confetti(),
    ui_lixianchuangguan_4: windAndDust(),
  },
  [spinePath('ui_lixianchuangguan_1', 'ui_lixianchuangguan_1_3')]: { ui_lixianchuangguan_1_3: landscape() },
};
