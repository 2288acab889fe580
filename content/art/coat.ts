import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { headOf } from './heads';
import { sparkle } from './marks';
import type { GradientColors } from './palette';
import { castle } from './scenery';

// This file draws two dogs in one coat, who sell goods from the pockets inside the coat. Full-screen parts use screen
// coordinates, 720 × 1280.

const CLOTH_COLORS: GradientColors = ['#E0B77A', '#B98548'];
const FOLD_COLORS: GradientColors = ['#F0CB90', '#B98548'];
const COAT_OUTLINE =
  'M66 356C210 300 510 300 654 356L694 984C700 1022 640 1034 596 1018C560 1036 500 1036 462 1018C430 1002 290 1002 258 1018C220 1036 160 1036 124 1018C80 1034 20 1022 26 984Z';
const LINING_OUTLINE = 'M70 372C220 330 500 330 650 372L664 968C560 986 160 986 56 968Z';

const house = (x: number, width: number, y: number, roof: number) =>
  path(`M${x} 1180V${y}L${x + width / 2} ${y - roof}L${x + width} ${y}V1180Z`, gradient(['#4F4492', '#33295F'])) +
  path(`M${x - 16} ${y + 8}L${x + width / 2} ${y - roof - 12}L${x + width + 16} ${y + 8}Z`, '#3B3176');

const STARS = [
  [40, 170, 7],
  [330, 60, 6],
  [250, 150, 8],
  [686, 90, 7],
  [690, 330, 6],
  [430, 128, 6],
] as const;

const HALO_RINGS = 36;

/** Light that fades outwards. */
const halo = (x: number, y: number, rx: number, ry: number, color: string, opacity: number) =>
  Array.from({ length: HALO_RINGS }, (_, i) => {
    const size = 1 - i / HALO_RINGS;
    return ellipse(x, y, rx * size, ry * size, color, { opacity: (1.6 * opacity) / HALO_RINGS });
  }).join('');

export const SKY = '#2B2F78';
export const GROUND = '#3A2A5C';

/** Alley behind the castle walls at night. */
export const alley = () =>
  rect(
    0,
    0,
    720,
    1280,
    0,
    gradient([
      [0, SKY],
      [0.3, '#5A4BA8'],
      [0.62, '#B06FB4'],
      [0.8, '#5B3F7E'],
      [1, GROUND],
    ]),
  ) +
  halo(560, 190, 200, 200, '#FFF3C4', 0.5) +
  circle(560, 190, 58, '#FFF6D2') +
  circle(540, 176, 11, '#F3E2AE') +
  circle(580, 206, 8, '#F3E2AE') +
  at(96, 372, castle(['#8C86D8', '#5F58B0'], ['#6B5BC0', '#4B3F98']), 0.9) +
  STARS.map(([x, y, radius]) => at(x, y, sparkle(radius))).join('') +
  house(-60, 190, 470, 90) +
  house(590, 200, 450, 100) +
  path('M0 1040Q360 990 720 1040V1280H0Z', gradient(['#7A5FA0', GROUND])) +
  halo(360, 1080, 400, 76, '#FFD88A', 0.35);

const liningPattern = Array.from({ length: 22 }, (_, i) =>
  line(`M${-400 + i * 60} 1000L${200 + i * 60} 330M${1100 - i * 60} 1000L${500 - i * 60} 330`, '#FFD9F0', 2.4, {
    opacity: 0.09,
  }),
).join('');

export const coat = () =>
  path(COAT_OUTLINE, gradient(CLOTH_COLORS), ink(6)) +
  path(LINING_OUTLINE, gradient(['#8E3F74', '#4E1F4C']), ink(4.6)) +
  clip(LINING_OUTLINE, liningPattern + path('M56 340H664V384C500 340 220 340 56 384Z', INK, { opacity: 0.2 }));

const arm =
  path(
    'M76 330C130 296 230 296 300 330C326 346 330 384 306 394C230 372 130 366 84 372Z',
    gradient(CLOTH_COLORS),
    ink(6),
  ) +
  path('M268 320L318 336C334 350 334 392 312 402L262 386Z', gradient(['#F0CB90', '#C99556']), ink(5)) +
  line('M120 318C180 304 220 310 250 318', '#fff', 6, { opacity: 0.45 }) +
  circle(324, 366, 30, gradient(['#FFFFFF', '#FBEBD6']), ink(5)) +
  line('M318 378v12M330 376v12', INK, 4);

/** The upper of the two dogs in the coat: its head, collar and arms. */
export const shopkeeper = () =>
  at(360, 0, arm, [-1, 1]) +
  at(360, 0, arm) +
  at(
    366,
    226,
    path(
      'M-126 116C-120 64 -84 50 -60 54L0 112L60 54C84 50 120 64 126 116C60 132 -60 132 -126 116Z',
      gradient(FOLD_COLORS),
      ink(6),
    ) +
      at(0, 0, headOf('hero_065_03'), 1.26) +
      path(
        'M-118 124C-112 78 -86 66 -66 66L-14 122ZM118 124C112 78 86 66 66 66L14 122Z',
        gradient(['#F0CB90', '#C08D50']),
        ink(5),
      ),
  );

/** One half of the closed coat, from the outer edge to the buttons in the middle. */
export const coatHalf = () =>
  path('M14 24Q150 -2 306 0V640Q150 642 0 622Z', gradient(CLOTH_COLORS), ink(5)) +
  path('M306 0L250 4L276 120L306 150Z', gradient(FOLD_COLORS), ink(4)) +
  [230, 370, 510].map((y) => circle(284, y, 11, gradient(['#FFE88A', '#F7A823']), ink(3.6))).join('') +
  line('M40 60Q36 340 30 580', '#fff', 5, { opacity: 0.3 });

/** Front of a pocket, 180 wide. Origin: the upper left corner. */
export const pocket = ([light, dark]: GradientColors, seam: string) => {
  const outline = 'M0 0Q90 12 180 0V66a20 20 0 0 1 -20 20H20a20 20 0 0 1 -20 -20Z';
  return (
    at(0, 5, path(outline, INK, { opacity: 0.3 })) +
    path(outline, gradient([light, dark]), ink(4)) +
    path('M8 11Q90 21 172 11V64a14 14 0 0 1 -14 14H22a14 14 0 0 1 -14 -14Z', 'none', {
      stroke: seam,
      'stroke-width': 2.6,
      'stroke-dasharray': '8 6',
      opacity: 0.85,
    })
  );
};

/** Moth that flies out of an empty pocket. Origin: the moth. */
export const moth = () =>
  line('M-36 44C-24 18 6 36 -2 8', '#FFF3D8', 3, { 'stroke-dasharray': '2 8', opacity: 0.8 }) +
  at(-8, -4, ellipse(0, 0, 9, 6, '#F1E4FF'), 1, 28) +
  at(8, -4, ellipse(0, 0, 9, 6, '#F1E4FF'), 1, -28) +
  rect(-2.5, -7, 5, 14, 2.5, '#6B4A7A');

/** Price tag on a thread. The thread starts at 0, -30. */
export const priceTag = () =>
  line('M0 -16V-30', '#FFF3D8', 3) +
  path('M-30 -14L0 -26L30 -14V18H-30Z', gradient(['#FF7A5C', '#C4301F']), ink(3.6)) +
  circle(0, -14, 4, '#FFF3D8', ink(2));
