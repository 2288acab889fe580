/*
 * Builds the effect parts for a victory, a defeat, falling confetti and a cat holding a trophy. In
 * victory and defeat a word slams down at IMPACT_TIME, and the ears and ornaments move only from
 * then on. Confetti has a loop of its own and can take its colours from the caller, while the cat
 * is assembled from the parts of an existing figure. List order sets the layers: ears come before
 * the word and so stay behind it.
 */
import { at, circle, gradient, ink, line, path, rect } from '../../art/core';
import { bigWord } from '../../art/lettering';
import { crown, ear, sparkle } from '../../art/marks';
import { plaster } from '../../art/plaster';
import { sticker } from '../../art/stickers';
import { figureOf } from '../figures';
import { boneTracks } from '../rig/action';
import { drawAtRest, type Point } from '../rig/figure';
import { characterOf } from '../roster';
import { appearAt, type EffectPart } from './effect';

/** Time at which the word lands, in seconds. The impact starts all other movements. */
const IMPACT_TIME = 0.22;
/**
 * The word, ears, crown and plaster must all come to rest within this time. The plaster is last,
 * at 0.84 s.
 */
const DURATION = 1;

const slammedWord = (drawing: string): EffectPart => ({
  drawing,
  motion: boneTracks(DURATION, [
    [0, 'linear', { grow: 1.8 }],
    [IMPACT_TIME, 'in', 0],
    [IMPACT_TIME + 0.05, 'out', { squash: 0.05 }],
    [IMPACT_TIME + 0.16, 'smooth', 0],
  ]),
  fade: [
    [0, 0],
    [0.08, 1],
  ],
});

/** A drawing pops up from behind the word and swings briefly. */
const poppedUpDrawing = (drawing: string, position: Point, start: number, swing: number): EffectPart => {
  // Set at 0 and again at the start time, so the drawing stays low and small until its turn. With
  // the first keyframe alone it would creep upwards during the wait.
  const hiddenPose = { y: 90, grow: 0.4 };
  return {
    drawing,
    at: position,
    motion: boneTracks(DURATION, [
      [0, 'linear', hiddenPose],
      [start, 'linear', hiddenPose],
      [start + 0.16, 'back', 0],
      [start + 0.26, 'smooth', swing],
      [start + 0.38, 'smooth', 0],
    ]),
    fade: appearAt(start),
  };
};

/** "胜利" between two ears, with a crown on top. */
export function victory(): EffectPart[] {
  const ears = [-1, 1].map((side) =>
    poppedUpDrawing(at(0, 0, ear(), [-side * 1.5, 1.5]), [side * 142, -116], IMPACT_TIME, side * 6),
  );
  return [
    ...ears,
    slammedWord(bigWord('胜利', 200, undefined, 5)),
    poppedUpDrawing(crown(), [0, -128], IMPACT_TIME + 0.1, 5),
  ];
}

const CONFETTI_COLORS = ['#FF6F77', '#7CCB4E', '#84CBE9', '#FFC93C', '#F788F0'];

/** Confetti that falls in an endless loop, and sparks that stay in place. */
export function confetti(colors: readonly string[] = CONFETTI_COLORS): EffectPart[] {
  // Long enough for the last piece of paper, which starts at 19 * 0.09 = 1.71 s and has faded out
  // at 3.91 s. Pieces jump back to the top at 4 s, when they are invisible.
  const duration = 4;
  const sparks = [
    [-300, -84, 16],
    [300, -64, 20],
    [-270, 96, 12],
    [280, 116, 14],
  ].map(
    ([x, y, radius], i): EffectPart => ({
      drawing: sparkle(radius),
      at: [x, y],
      motion: boneTracks(duration, [
        [0.7 + i * 0.5, 'smooth', { grow: 1.2, turn: 12 }],
        [2 + i * 0.4, 'smooth', { grow: 0.5 }],
      ]),
    }),
  );
  const paperPieces = Array.from({ length: 20 }, (_, i): EffectPart => {
    const start = i * 0.09;
    const side = i % 2 ? 1 : -1;
    // Colours are used in turn, so the list needs at least one entry. For x, piece 1 gives 420 -
    // 340 = 80 and piece 2 gives 160 - 340 = -180.
    return {
      drawing: rect(-6, -4, 12, 8, 2, colors[i % colors.length]),
      // Start position of a piece of confetti. Multiples of the golden ratio spread the pieces, so that none falls
      // directly above another.
      at: [Math.round(((i * 0.618) % 1) * 680) - 340, -290],
      motion: boneTracks(duration, [
        [start, 'linear', 0],
        [start + 0.7, 'smooth', { x: side * 30, y: 170, turn: side * 150 }],
        [start + 1.4, 'smooth', { x: side * -20, y: 350, turn: side * 260 }],
        [start + 2.2, 'smooth', { x: side * 24, y: 560, turn: side * 400 }],
        [duration, 'jump', 0],
      ]),
      fade: [
        [0, 0],
        [start, 1, 'jump'],
        [start + 1.8, 1],
        [start + 2.2, 0],
        [duration, 0],
      ],
    };
  });
  return [...sparks, ...paperPieces];
}

/** Left ear that hangs down after a defeat. */
const hangingEar = () =>
  path(
    'M26 30C14 4 -14 -22 -46 -14C-82 -4 -98 40 -92 78C-88 104 -72 112 -58 104C-40 92 -38 66 -24 54C-10 46 10 50 26 52Z',
    gradient(['#F9B45E', '#C9732F']),
    ink(),
  ) +
  path(
    'M-92 78C-88 104 -72 112 -58 104C-40 92 -38 66 -24 54C-50 52 -76 60 -92 78Z',
    gradient(['#B9632A', '#8E4518']),
    ink(),
  ) +
  line('M-78 36C-74 14 -62 2 -46 0', '#fff', 5, { opacity: 0.4 });

const DEFEAT_COLORS = { face: ['#FFFFFF', '#A9C2EA'], surround: '#5270B8', shadow: '#22326E', rim: '#D6E4FF' } as const;

/** “失败” with hanging ears and a sticking plaster. */
export function defeat(): EffectPart[] {
  const ears = [-1, 1].map((side): EffectPart => {
    // The ears start turned up by 70 degrees, drop after the impact, overshoot by 8, swing back by
    // 4 and come to rest. Multiplying by side mirrors this for the other ear.
    const raisedPose = { turn: side * -70, grow: 0.7 };
    return {
      drawing: at(0, 0, hangingEar(), [-side, 1]),
      at: [side * 180, -74],
      motion: boneTracks(DURATION, [
        [0, 'linear', raisedPose],
        [IMPACT_TIME, 'linear', raisedPose],
        [IMPACT_TIME + 0.2, 'in', side * 8],
        [IMPACT_TIME + 0.34, 'smooth', side * -4],
        [IMPACT_TIME + 0.48, 'smooth', 0],
      ]),
      fade: appearAt(IMPACT_TIME),
    };
  });
  // Stays enlarged and hidden until 0.55 s and lands at 0.68 s, when the ears are in their last
  // small swing, so the two movements don't compete.
  const plasterPart: EffectPart = {
    drawing: plaster(1.9),
    at: [146, 92],
    lean: -32,
    motion: boneTracks(DURATION, [
      [0, 'linear', { grow: 1.8 }],
      [0.55, 'linear', { grow: 1.8 }],
      [0.68, 'in', 0],
      [0.74, 'out', { squash: 0.12 }],
      [0.84, 'smooth', 0],
    ]),
    fade: appearAt(0.55),
  };
  return [...ears, slammedWord(bigWord('失败', 172, DEFEAT_COLORS, 6)), plasterPart];
}

/** The cat queen, who has won, rises from behind the word with the trophy and laughs. */
export function catWithTrophy(): EffectPart[] {
  const fur = '#3F4A8C';
  // The trophy is drawn after the arm but before the paw, so the paw covers it and seems to grip
  // it.
  const arm =
    path('M24 -84C46 -82 66 -96 72 -120L96 -112C94 -84 62 -56 30 -60Z', fur, ink()) +
    at(92, -150, sticker('trophy', 74), 1, 10) +
    circle(86, -120, 12, fur, ink()) +
    line('M87 -116v6M92 -118l1 6', '#3A1C12', 2.4);
  // The far paw is left out because the new arm brings its own. Only the drawing of the far arm is
  // replaced, so that part keeps its other properties and its place in the order.
  const parts = figureOf(characterOf('boss_cat'))
    .parts.filter(({ name }) => name !== 'weapon' && name !== 'pawFar')
    .map((part) => (part.name === 'armFar' ? { ...part, drawing: arm } : part));
  const duration = 2.4;
  const hiddenPose = { y: 130, squash: 0.1 };
  // The parts are joined into one resting drawing, so the laugh consists of hops of the whole cat,
  // at 1.3, 1.5 and 1.7 s. The negative x scale mirrors her.
  return [
    {
      drawing: at(0, 0, drawAtRest(parts), [-0.86, 0.86]),
      at: [12, -62],
      motion: boneTracks(duration, [
        [0, 'linear', hiddenPose],
        [0.5, 'linear', hiddenPose],
        [0.74, 'back', 0],
        [1.2, 'smooth', { turn: -3 }],
        [1.3, 'out', { turn: -3, y: -7 }],
        [1.4, 'in', { turn: -2 }],
        [1.5, 'out', { turn: -1, y: -7 }],
        [1.6, 'in', { turn: 1 }],
        [1.7, 'out', { turn: 1, y: -5 }],
        [1.8, 'in', 0],
      ]),
      fade: appearAt(0.5),
    },
  ];
}
