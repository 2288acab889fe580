/*
 * Builds every picture as a string of SVG markup by joining shapes with `+`, so the order of the
 * terms is the painting order and later shapes cover earlier ones. Tables of numbers feed small
 * helpers, whose results the exported functions combine. Large shapes such as the wave, the cliff
 * and the canopy keep their outline in a constant, because the same path both fills the shape and
 * clips the details inside it. Wave, cliff and dam have fixed places in the scene, while props
 * such as the duck or the umbrella are drawn around their own origin and must be placed by the
 * caller.
 */
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { paw } from './marks';
import type { GradientColors } from './palette';
import { cloud, rays, scatter } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws a canyon that is flooded with bath water. The scene uses screen coordinates and is 720 wide.

const SKY: readonly Stop[] = [
  [0, '#3FA9EE'],
  [0.4, '#A7E2F8'],
  [0.8, '#FFE9B8'],
];
const CLOUDS = [
  [480, 150, 0.6],
  [640, 214, 0.7],
] as const;

export const sky = (height: number) =>
  backdrop(height, SKY) + at(360, 300, rays(620, 20, '#FFFDE8', 0.5)) + scatter(CLOUDS, cloud);

/**
 * Mirrored around x = 360, with its top at y = 296. The foam does not follow this path
 * automatically: `WAVE_CREST` and `FOAM_FINGERS` have their own numbers, so a change to the upper
 * edge needs matching changes there, or the edge shows beside the foam.
 */
const WAVE_OUTLINE =
  'M70 850C92 700 60 560 40 440C110 340 230 300 360 296C490 300 610 340 680 440C660 560 628 700 650 850Z';

/** Streaks in the water: upper x, lower x and width. */
const STREAKS = [
  [90, 150, 14],
  [150, 190, 7],
  [214, 238, 12],
  [290, 300, 7],
  [430, 420, 7],
  [506, 482, 12],
  [570, 530, 7],
  [630, 570, 14],
] as const;

/**
 * Both control points are pulled towards the middle at x = 360, so the streaks bow inwards. The
 * first one starts at 90 with a control point at 90 + 270 * 0.1 = 117. Near the sides, the start
 * at y = 330 lies above the water, so `wave` has to clip the streaks.
 */
const streak = ([x, end, width]: (typeof STREAKS)[number]) =>
  line(`M${x} 330C${x + (360 - x) * 0.1} 470 ${end + (360 - end) * 0.16} 620 ${end} 850`, '#A9ECFF', width, {
    opacity: 0.34,
  });

type FoamCircle = readonly [x: number, y: number, radius: number];

/**
 * Circle centres along half a sine wave, which rises by 126 in the middle. For i = 7 the centre is
 * x = 360, y = 424 - 126 + 8 = 306, with a radius of 43. Odd circles sit 12 lower than even ones,
 * and `wave` gives only the odd ones a blue shadow.
 */
const WAVE_CREST = Array.from({ length: 15 }, (_, i): FoamCircle => {
  // The divisor is the number of circles minus one, so the last ratio is exactly 1 and the crest
  // ends at x = 684. Change both numbers together.
  const ratio = i / 14;
  return [36 + ratio * 648, 424 - Math.sin(ratio * Math.PI) * 126 + (i % 2 ? 8 : -4), 36 + (i % 3) * 7];
});

/** Fingers of foam along the crest of the wave: x, y, length and side to which they bend. */
const FOAM_FINGERS = [
  [88, 436, 66, 1],
  [160, 394, 56, 1],
  [236, 356, 62, 1],
  [312, 330, 42, 1],
  [408, 330, 42, -1],
  [484, 356, 62, -1],
  [560, 394, 56, -1],
  [632, 436, 66, -1],
] as const;

const foam = (circles: readonly FoamCircle[], color: string) =>
  circles.map(([x, y, radius]) => circle(x, y, radius, color)).join('');

/**
 * The shape bends to the right, and a `side` of -1 mirrors it. Fingers on both halves of the wave
 * therefore bend towards the middle.
 */
function foamFinger([x, y, fingerLength, side]: (typeof FOAM_FINGERS)[number], color: string) {
  // Starts 34 above the anchor point, so that the crest circles hide the root. A length of 66 puts
  // the tip at y = 66 and the loose drop below it at y = 78.
  const outline = `M-26 -34C-30 ${fingerLength * 0.4} -6 ${fingerLength * 0.8} 16 ${fingerLength}C26 ${fingerLength + 2} 28 ${fingerLength - 16} 18 ${fingerLength - 18}C14 ${fingerLength * 0.6} 20 ${fingerLength * 0.3} 30 -34Z`;
  return at(x, y, path(outline, color) + circle(28, fingerLength + 12, 6, color), [side, 1]);
}

/**
 * Fingers come first so that the circles cover their roots. The colour is a parameter because
 * `wave` draws the crest twice: dark and 14 lower as a shadow, then white. The shadow's opacity
 * belongs to the group around it, since opacity on each shape would make the overlaps darker.
 */
const crest = (color: string) => FOAM_FINGERS.map((each) => foamFinger(each, color)).join('') + foam(WAVE_CREST, color);

/** Flood wave in the canyon. */
export const wave = () =>
  path(
    WAVE_OUTLINE,
    gradient([
      [0, '#8FE3FF'],
      [0.2, '#4DB6F0'],
      [0.55, '#2E78D2'],
      [1, '#27459E'],
    ]),
  ) +
  clip(
    WAVE_OUTLINE,
    STREAKS.map(streak).join('') +
      path('M0 720C120 680 240 730 360 696C480 730 600 680 720 720V870H0Z', '#1F3C92', { opacity: 0.45 }),
  ) +
  `<g opacity="0.32">${at(0, 14, crest('#16327E'))}</g>` +
  crest('#FFFFFF') +
  WAVE_CREST.filter((_, i) => i % 2)
    .map(([x, y, radius]) => ellipse(x - 4, y + radius * 0.2, radius * 0.62, 6, '#CFEFFF', { opacity: 0.9 }))
    .join('');

/**
 * Only the right edge is uneven; the left one is straight at x = 0. The light rock layers in
 * `cliff` run on to x = 130 or more and rely on the clip to end at this edge.
 */
const CLIFF_OUTLINE =
  'M0 130C60 140 96 176 88 232C82 280 112 300 104 356C96 414 66 440 84 500C100 552 132 584 118 650C110 700 96 730 104 780V840H0Z';

/** The left side of the canyon. */
export const cliff = () =>
  path(CLIFF_OUTLINE, gradient(['#E08A54', '#A94F34'])) +
  clip(
    CLIFF_OUTLINE,
    path('M0 236L130 206V246L0 284ZM0 402L140 362V392L0 440ZM0 590L150 556V580L0 622Z', '#F3B07A', { opacity: 0.8 }) +
      path('M0 120H34C26 260 44 420 22 560C20 660 40 720 30 840H0Z', '#7E3526', { opacity: 0.45 }),
  );

/**
 * Painted before the bags, so it shows mainly in the gaps and just above them. The circle at x =
 * 520 reaches up to y = 770 - 30 = 740.
 */
const DAM_FOAM: readonly FoamCircle[] = [
  [120, 776, 34],
  [64, 788, 30],
  [300, 774, 28],
  [420, 780, 36],
  [520, 770, 30],
  [610, 782, 36],
  [680, 788, 30],
];

/** Bags of food that form the dam: x, colours and sign. */
const FOOD_BAGS: readonly (readonly [x: number, colors: GradientColors, sign?: string])[] = [
  [70, ['#F2D29A', '#C9924E'], 'bone'],
  [212, ['#FF9C7D', '#D9482F'], 'poultry-leg'],
  [356, ['#8FDCFF', '#3D8BD6']],
  [500, ['#F2D29A', '#C9924E'], 'bone'],
  [644, ['#FF9C7D', '#D9482F'], 'poultry-leg'],
];

/**
 * A bag without a sign gets a paw instead, as the middle one in `FOOD_BAGS` does. The parentheses
 * around the choice are needed because `+` binds more tightly than `?:`.
 */
const bag = (colors: GradientColors, sign?: string) =>
  path('M-70 -22C-78 0 -76 22 -64 30H64C76 22 78 0 70 -22C58 -36 -58 -36 -70 -22Z', gradient(colors), ink()) +
  line('M-54 -22H30', '#fff', 5, { opacity: 0.5 }) +
  (sign ? at(0, 4, sticker(sign, 42, 1.6)) : at(0, 4, paw('#FFF6DC')));

/** Dam of food bags. Its lower edge is at y = 828. */
export const dam = () =>
  foam(DAM_FOAM, '#E9FAFF') +
  rect(0, 804, 720, 26, 0, '#6E3522') +
  FOOD_BAGS.map(([x, colors, sign], i) => at(x, 784, bag(colors, sign), 1, i % 2 ? 2 : -2)).join('');

/** Bar of soap that floats on the water. Origin: where its rider stands. */
export const soap = () =>
  path('M-72 -6C-76 14 -60 22 0 22C60 22 76 14 72 -6C60 -18 -60 -18 -72 -6Z', gradient(['#FFC2DC', '#E0609C']), ink()) +
  line('M-52 -6H18', '#fff', 5, { opacity: 0.7 });

/**
 * Faces right. The head is painted after the beak and covers its base.
 */
export const duck = () =>
  path(
    'M-62 -24C-70 24 -40 38 4 38C52 38 70 10 62 -18C50 -8 34 -8 22 -14C-8 -26 -40 -4 -62 -24Z',
    gradient(['#FFEC7A', '#F9B022']),
    ink(),
  ) +
  path('M68 -52C88 -58 102 -50 104 -42C96 -32 76 -28 66 -34Z', '#FF8A3A', ink(4.4)) +
  circle(38, -48, 34, gradient(['#FFF08A', '#FDC23A']), ink()) +
  ellipse(50, -54, 5.4, 8, '#2A130D') +
  circle(48, -58, 2.4, '#fff') +
  line('M-30 12Q-6 26 18 8', '#D8861A', 4.6);

/**
 * The lower edge has four scallops that meet at x = -52, 0 and 52. The white panels and the ribs
 * in `umbrella` end at the same points, so move them together. `umbrella` strokes this outline
 * again at the end because the panels cover the inner half of the first stroke.
 */
const CANOPY =
  'M-104 12C-104 -62 -56 -102 0 -102C56 -102 104 -62 104 12C90 -4 66 -4 52 10C38 -6 14 -6 0 10C-14 -6 -38 -6 -52 10C-66 -4 -90 -4 -104 12Z';

/** Open umbrella. Origin: middle of the canopy's lower edge. */
export const umbrella = () =>
  line('M0 -10V96C0 116 -26 116 -26 98', INK, 14) +
  line('M0 -10V96C0 116 -26 116 -26 98', '#C98A4B', 6) +
  rect(-4, -122, 8, 24, 4, '#FFC93C', ink(4)) +
  path(CANOPY, gradient(['#FF7A5C', '#D2382A']), ink(5.4)) +
  clip(
    CANOPY,
    path('M0 -102C-34 -70 -52 -30 -52 10C-38 -6 -14 -6 0 10Z', '#FFF6E2') +
      path('M0 -102C60 -80 104 -40 104 12C90 -4 66 -4 52 10C52 -30 34 -70 0 -102Z', '#FFF6E2') +
      path('M-110 -110H-40C-84 -70 -92 -30 -92 20H-110Z', INK, { opacity: 0.12 }),
  ) +
  line('M0 -102C-34 -70 -52 -30 -52 10M0 -102V10M0 -102C34 -70 52 -30 52 10', INK, 3.6) +
  path(CANOPY, 'none', ink(5.4));

/** The marshal's paw around the umbrella's handle. */
export const pawGrip = () => circle(0, 0, 12.5, '#FFF0CB', ink());

export const bubble = () =>
  circle(0, 0, 18, '#E6F8FF', { opacity: 0.6, stroke: '#fff', 'stroke-width': 3 }) + ellipse(-6, -7, 5, 3.6, '#fff');

/**
 * Marks are 15 apart, from y = 16 to y = 241. Every fourth one, starting with the first, is 24
 * long instead of 12.
 */
const GAUGE_MARKS = Array.from({ length: 16 }, (_, i) =>
  line(`M44 ${16 + i * 15}H${i % 4 ? 32 : 20}`, '#8A3D0C', 4),
).join('');

/** Water gauge. It is shown beside the three best players of the canyon game mode. */
export const gauge = () =>
  rect(2, 2, 46, 254, 12, gradient(['#FFE98A', '#FDB93A']), ink(4.5)) +
  path('M5 178Q14 168 26 178T45 176V242Q45 253 36 253H14Q5 253 5 242Z', gradient(['#6CCBF6', '#2E78D2'])) +
  GAUGE_MARKS +
  rect(8, 10, 5, 236, 2.5, '#fff', { opacity: 0.55 });

/**
 * The tip is at the origin and points left, so the caller places it exactly at the height to be
 * shown.
 */
export const pointer = () => path('M0 0l28 -15v30Z', '#F2583C', ink(4));

/** Bucket that contains the player's unclaimed rewards for waves. */
export const bucket = () =>
  path('M-44 4L-34 44C-20 52 20 52 34 44L44 4Z', gradient(['#8FDCFF', '#3D8BD6']), ink()) +
  ellipse(0, 4, 44, 13, '#2A5FA8', ink(4)) +
  line('M-32 20L-26 40', '#fff', 5, { opacity: 0.6 });
