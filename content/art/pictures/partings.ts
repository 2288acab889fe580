import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { paw, sparkle } from '../marks';
import { BRASS, type GradientColors, RED, TEAL } from '../palette';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
import { plainIcon, sticker } from '../stickers';

const FOAM_COLORS: GradientColors = ['#FFFFFF', '#CDEBFA'];

const FOAM_CIRCLES = [
  [-138, 6, 20],
  [-112, -4, 25],
  [-80, 4, 22],
  [-46, -2, 24],
  [-10, 5, 21],
  [24, -3, 25],
  [60, 4, 22],
  [94, -4, 26],
  [128, 4, 21],
] as const;

/** Foam over the rim of the tub. The circles are merged and have one common outline. */
const foam = () =>
  FOAM_CIRCLES.map(([x, y, radius]) => circle(x, y, radius, INK, ink(9))).join('') +
  FOAM_CIRCLES.map(([x, y, radius]) => circle(x, y, radius, gradient(FOAM_COLORS))).join('') +
  FOAM_CIRCLES.map(([x, y, radius]) => circle(x - 6, y - 8, radius * 0.3, '#fff')).join('');

const wallTiles = (columns: number, rows: number) =>
  Array.from({ length: columns * rows }, (_, i) => {
    const [x, y] = [(i % columns) * 52, Math.floor(i / columns) * 52];
    return rect(x + 2, y + 2, 48, 48, 7, i % 7 === 3 ? '#A9E0DA' : '#C4ECE6');
  }).join('');

/** Bathroom wall and floor behind the tub. */
const bathroom = () =>
  clip(
    boxOutline(0, 0, 572, 250, 18),
    rect(0, 0, 572, 250, 0, '#B2E2DC') +
      wallTiles(11, 4) +
      rect(0, 196, 572, 54, 0, gradient(['#E9C58C', '#D3A468'])) +
      line('M0 196H572', '#B98348', 5) +
      // Towel with a paw on it. The shower is drawn after it.
      line('M36 54H140', '#A6B8C4', 9) +
      rect(50, 52, 76, 92, 8, gradient(RED), stroke('#B92B1E', 3)) +
      at(88, 96, paw('#FFE08A'), 1.1) +
      line('M536 150V40C536 18 488 18 488 44', '#A6B8C4', 9) +
      path('M464 58L472 42H504L512 58Z', '#C7D5DE', stroke('#8FA3B0', 3)) +
      ellipse(286, 238, 176, 11, INK, { opacity: 0.2 }) +
      ellipse(286, 142, 150, 22, gradient(['#E8F4F8', '#B9D6E2']), ink(5)) +
      ellipse(286, 146, 132, 15, '#7CC8E8'),
  ) + rect(1.5, 1.5, 569, 247, 17, 'none', stroke('#DDB577', 3));

/** Front of the tub, with paws as feet. */
const tub = () =>
  [-96, 96]
    .map((x) => ellipse(x, 62, 27, 15, '#F9B45E', ink(4.5)) + line(`M${x - 8} 58V68M${x + 8} 58V68`, INK, 3.4))
    .join('') +
  path('M-150 -34C-146 34 -118 58 -84 58H84C118 58 146 34 150 -34Z', gradient(['#FFFFFF', '#BCD8E6']), ink()) +
  line('M-128 4C-122 30 -108 42 -92 44', '#fff', 7) +
  at(0, 18, paw('#8CC4DC'), 1.2) +
  at(0, -38, foam()) +
  at(112, -66, sticker('baby-chick', 44, 3));

const bubble = (radius: number) =>
  circle(0, 0, radius, '#E8FAFF', { ...stroke('#fff', 3), 'fill-opacity': 0.5 }) +
  circle(-radius * 0.35, -radius * 0.35, radius * 0.24, '#fff');

const brassSeal = () =>
  circle(0, 3, 34, INK, { opacity: 0.25 }) +
  circle(0, 0, 33, gradient(BRASS), ink(4.5)) +
  circle(0, 0, 26, 'none', { ...stroke('#B5651D', 2.5), 'stroke-dasharray': '5 6' });

/** Collar with a golden tag. */
const collar = () =>
  path('M-62 -18A62 20 0 0 1 62 -18', 'none', ink(25)) +
  path('M-62 -18A62 20 0 0 1 62 -18', 'none', stroke('#8E1F16', 15)) +
  path('M-62 -18A62 27 0 0 0 62 -18', 'none', ink(29)) +
  path('M-62 -18A62 27 0 0 0 62 -18', 'none', stroke('#E5482D', 19)) +
  [
    [-50, 0],
    [-28, 8],
    [28, 8],
    [50, 0],
  ]
    .map(([x, y]) => circle(x, y, 5, '#FFE88A', ink(2.5)))
    .join('') +
  circle(0, 34, 21, gradient(BRASS), ink(4.5)) +
  at(0, 34, paw('#A8571B'), 0.62);

const dogBed = (width: number, height: number) =>
  ellipse(0, 0, width, height, gradient(['#7CC4FF', '#3D7FC8']), ink()) +
  ellipse(0, -height * 0.3, width * 0.72, height * 0.6, gradient(['#FFF9E8', '#F3D9A4']), ink(4)) +
  at(0, -height * 0.3, paw('#E2B878'), 0.7);

/** Cushion with a "zzz" sign. */
const cushion = () =>
  ellipse(0, 36, 74, 12, INK, { opacity: 0.2 }) + at(0, 14, dogBed(72, 32)) + at(34, -32, sticker('zzz', 44, 2.5));

/** Pennant with a pole at the left and a forked end at the right. */
const pennant = (w: number, h: number) =>
  path(`M10 8H${w - 4}L${w - 30} ${h / 2}L${w - 4} ${h - 8}H10Z`, gradient(RED), ink(4)) +
  line(`M20 14H${w - 20}`, '#fff', 3.5, { opacity: 0.35 }) +
  rect(2, 2, 11, h - 4, 5.5, gradient(BRASS), ink(3.5));

const NIGHT_COLORS: GradientColors = ['#27418F', '#5B54B8', '#B585D8'];

/** Wolf howling in front of the moon. */
const howlingWolf = () => {
  const sky =
    rect(0, 0, 572, 216, 0, gradient(NIGHT_COLORS)) +
    [
      [60, 34, 7],
      [150, 22, 5],
      [214, 48, 6],
      [402, 30, 7],
      [470, 50, 5],
      [528, 26, 8],
    ]
      .map(([x, y, radius]) => at(x, y, sparkle(radius)))
      .join('') +
    circle(286, 84, 78, '#FFF6C8', { opacity: 0.18 }) +
    circle(286, 84, 62, gradient(['#FFFDE8', '#FFE08A'])) +
    path('M0 216V166Q140 118 286 140T572 160V216Z', '#2F3A78');
  const singer = at(286, 100, plainIcon('wolf-howl', 86, '#2F3A78'));
  return (
    clip(boxOutline(0, 0, 572, 216, 18), sky + singer) + rect(1.5, 1.5, 569, 213, 17, 'none', stroke('#DDB577', 3))
  );
};

/** Background for two heroes. One hero hands over a collar to the other. */
const handoverBackground = () =>
  clip(
    boxOutline(0, 0, 572, 216, 18),
    rect(0, 0, 572, 216, 0, gradient(['#FFE7B8', '#FFD08A'])) +
      Array.from({ length: 12 }, (_, i) => at(286, 86, path('M0 0L-30 -330H30Z', '#FFEDC4'), 1, i * 30)).join('') +
      rect(0, 170, 572, 46, 0, gradient(['#E9A65C', '#C97F3C'])),
  ) + rect(1.5, 1.5, 569, 213, 17, 'none', stroke('#DDB577', 3));

/** Scenes for heroes who leave the formation, are reset, or pass their level on to another hero. */
export default [
  picture('hero/ui/bathroom', 572, 250, bathroom()),
  centeredPicture('hero/ui/tub', 350, 190, tub()),
  centeredPicture('hero/ui/bubble', 40, 40, bubble(17)),
  centeredPicture('hero/ui/seal', 80, 80, brassSeal()),
  centeredPicture('hero/ui/collar', 160, 124, collar()),
  centeredPicture('hero/ui/cushion', 170, 120, cushion()),
  picture('hero/ui/hall', 572, 216, handoverBackground()),
  picture('formation/ui/howl', 572, 216, howlingWolf()),
  centeredPicture(
    'formation/ui/note',
    60,
    60,
    circle(0, 0, 24, gradient(TEAL), ink(4)) + plainIcon('musical-notes', 34, '#FFF6D8'),
  ),
  stretchedPicture('resources/ui/common/team/pennant', [24, 20, 58, 24], pennant, [4, 4]),
  centeredPicture('resources/ui/common/team/flag', 44, 44, sticker('triangular-flag', 34, 2.5)),
  centeredPicture('resources/ui/common/team/cushion', 120, 110, at(0, 4, dogBed(40, 33))),
] satisfies Picture[];
