import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { headOf } from './heads';
import { label } from './lettering';
import type { GradientColors } from './palette';
import { castle, cloud, halos, pine, rays, scatter } from './scenery';

// This file draws the trap for catching pets: a box that is held up by a bone, with a string and a cake as bait. It
// also draws the party after a catch.

const SKY: GradientColors = ['#3AA9EE', '#9FE0FB', '#FFF3CE'];

export const horizonLine = (y: number) => rect(-160, y - 2, 1040, 6, 0, INK);

/** Height of the extra sky for tall screens. */
export const EXTRA_SKY_HEIGHT = 360;

/**
 * Garden with a height of 580, plus `EXTRA_SKY_HEIGHT` above it. The string and the box of the trap are separate
 * pictures.
 */
export const garden = () =>
  rect(
    -160,
    -EXTRA_SKY_HEIGHT,
    1040,
    580 + EXTRA_SKY_HEIGHT,
    0,
    gradient([
      [0, '#2F8FE0'],
      [0.4, SKY[0]],
      [0.7, SKY[1]],
      [0.87, '#FFF3CE'],
    ]),
  ) +
  clip(
    boxOutline(-160, -EXTRA_SKY_HEIGHT, 1040, 580 + EXTRA_SKY_HEIGHT, 0),
    at(330, 330, rays(780, 20, '#FFFBE0', 0.4)),
  ) +
  at(250, 190, cloud(), 0.7) +
  at(560, 170, cloud(), 0.8) +
  path(
    'M-160 380L-60 300L0 360L110 270L200 330L310 250L420 334L520 264L610 330L720 280L800 340L880 300V480H-160Z',
    gradient(['#B9C9F2', '#D6E6F6']),
  ) +
  at(470, 346, castle(), 0.7) +
  path('M-160 370C160 316 560 316 880 370V520H-160Z', gradient(['#9BD9A2', '#7CC97F'])) +
  scatter(
    [
      [300, 340, 0.55],
      [360, 336, 0.45],
      [630, 346, 0.6],
    ],
    () => pine(),
  ) +
  path('M-160 410C200 368 520 368 880 410V700H-160Z', gradient(['#C4EE78', '#6CB945'])) +
  ellipse(330, 540, 300, 44, '#E2F8A0', { opacity: 0.6 });

type BushCircle = readonly [x: number, y: number, radius: number];

/** Bush made of overlapping circles. Characters hide behind it. */
export const bush = (circles: readonly BushCircle[]) =>
  circles.map(([x, y, r]) => circle(x, y, r, '#3E8F3C', ink(10))).join('') +
  circles.map(([x, y, r]) => circle(x, y, r, gradient(['#7CCB54', '#3E8F3C']))).join('') +
  circles
    .map(([x, y, r]) =>
      line(`M${x - r * 0.5} ${y - r * 0.4}q${r * 0.3} ${-r * 0.3} ${r * 0.6} ${-r * 0.2}`, '#D6F59A', 4.4, {
        opacity: 0.8,
      }),
    )
    .join('');
export const LEFT_BUSH: readonly BushCircle[] = [
  [-70, 0, 42],
  [-10, 6, 40],
  [48, 2, 38],
  [98, 10, 30],
];
export const RIGHT_BUSH: readonly BushCircle[] = [
  [-66, 4, 32],
  [-14, -8, 38],
  [40, -4, 38],
  [88, 2, 36],
];

/** Cake on its plate. Origin: middle of the plate. */
export const cake = () =>
  ellipse(0, 8, 92, 18, gradient(['#FFFFFF', '#C9D8EC']), ink(4.6)) +
  path('M-62 -52V0C-62 18 62 18 62 0V-52Z', gradient(['#FFD9A8', '#E8A35C']), ink()) +
  path('M-62 -28C-40 -16 40 -16 62 -28V-14C40 -2 -40 -2 -62 -14Z', '#F2685A') +
  path(
    'M-66 -54C-66 -84 66 -84 66 -54C66 -34 54 -30 48 -44C42 -22 28 -22 22 -38C14 -18 -4 -18 -10 -38C-18 -20 -34 -22 -38 -42C-48 -30 -66 -34 -66 -54Z',
    gradient(['#FFFFFF', '#FFE3EC']),
    ink(),
  ) +
  circle(0, -84, 15, gradient(['#FF7A5C', '#C4301F']), ink(4.4)) +
  line('M2 -98q4 -14 16 -16', INK, 4.4) +
  ellipse(-5, -89, 4, 3, '#fff');

/** Checked cloth with the cake on it. Origin: the centre. */
export function bait() {
  const cloth = 'M-134 0L-30 -30L140 -6L30 34Z';
  return (
    ellipse(0, 20, 190, 26, INK, { opacity: 0.24 }) +
    path(cloth, '#FFF6E2', ink(4)) +
    clip(
      cloth,
      line('M-100 -2L50 26M-68 -12L86 14M-34 -22L116 4M-80 28L20 -28M-20 32L80 -22', '#F2685A', 8, { opacity: 0.7 }),
    ) +
    at(-2, -14, cake(), 0.98)
  );
}

const NOTICE_TEXT = '免费蛋糕';

const crateSide = (noticeDrawing: string) =>
  rect(-290, -190, 290, 190, 8, gradient(['#E9B885', '#B97F49']), ink(5.4)) +
  rect(-290, -190, 290, 34, 6, '#F6D3A6', { opacity: 0.9 }) +
  rect(-160, -190, 34, 190, 0, '#FFE9C0', { opacity: 0.55 }) +
  line('M-288 -156H-2', INK, 3.4, { opacity: 0.5 }) +
  at(-145, -70, noticeDrawing);
const notice = (text: string) =>
  rect(-106, -44, 212, 78, 10, '#FFFDF4', ink(4)) + at(0, -5, label(text, 43, '#D23A25', '#D23A25', 0));

/** Tilted box, open below. Origin: its lower right corner, on which it stands. */
export const crate = () => path('M-290 0L-250 -26H-20L0 0Z', '#5A2E1C', ink(4)) + crateSide(notice(NOTICE_TEXT));

/**
 * Box of the trap after it has dropped. It has a slot through which the captive looks out. Origin: middle of the lower
 * edge.
 */
export const fallenCrate = () =>
  ellipse(0, 4, 176, 20, INK, { opacity: 0.26 }) +
  at(145, 0, crateSide(rect(-84, -34, 168, 64, 20, '#3A1C12', ink(4))));
export const eyes = (isOpen: boolean) =>
  [-28, 28]
    .map((x) =>
      isOpen
        ? ellipse(x, 0, 15, 18, '#fff') + circle(x + 3, 2, 9, '#2A130D') + circle(x, -3, 3.4, '#fff')
        : line(`M${x - 13} 2q13 8 26 0`, '#FFF6DC', 5),
    )
    .join('');
/** Empty plate with crumbs. */
export const cleanPlate = () =>
  ellipse(0, 0, 70, 14, gradient(['#FFFFFF', '#C9D8EC']), ink(4.6)) +
  ellipse(0, -3, 44, 7, '#E3EAF6') +
  circle(-20, -6, 5, '#E8A35C') +
  circle(14, -4, 4, '#F2685A') +
  circle(28, -6, 3, '#E8A35C');
/** Paw that holds up an empty plate. Origin: lower end of the arm. */
export const pawWithPlate = () =>
  path('M-12 6V-46H14V6Z', '#F3C569', ink(4.6)) + circle(1, -50, 18, '#FFF0CB', ink(4.6)) + at(2, -72, cleanPlate());

const BONE_OUTLINE = 'M-52 -11C-74 -36 -96 -8 -74 0C-96 8 -74 36 -52 11H52C74 36 96 8 74 0C96 -8 74 -36 52 -11Z';
/** Bone that holds up the box. Origin: the centre. */
export const supportBone = () => path(BONE_OUTLINE, '#FFF9E8', ink());

/** Heads of two dogs that smell the cake from behind the hedge. Origin: middle of each head. */
export const sniffingHeads = () => [headOf('samoyed_snowball'), headOf('shiba_chef')] as const;

export const leaf = (color: string) => path('M0 0C-16 -16 -14 -40 4 -52C18 -36 16 -14 0 0Z', color, ink(4));
/** String from the bone to the marshal's paw, in the coordinates of the garden. */
export const triggerString = () => {
  const curve = 'M214 458C300 590 440 600 546 506';
  return line(curve, INK, 8) + line(curve, '#FFE7B0', 4);
};
export const roundPaw = () => circle(0, 0, 17, '#FFF0CB', ink()) + line('M-5 6v6M4 6v6', INK, 2.6);

/**
 * Visible smell of the cake, as a section for one row of a list. `height` is the height of the row. The sections of all
 * rows join to form one long trail.
 */
export const smellTrail = (height: number) => {
  const curve = `M46 0C46 ${height / 4} 132 ${height / 4} 132 ${height / 2}S46 ${height * 0.75} 46 ${height}`;
  return (
    line(curve, '#FF9DBE', 30, { opacity: 0.24, 'stroke-linecap': 'butt' }) +
    line(curve, '#FFD3E2', 15, { opacity: 0.8, 'stroke-linecap': 'butt' })
  );
};

const meadow = () =>
  rect(
    0,
    0,
    636,
    512,
    0,
    gradient([
      [0, '#5CC0F4'],
      [0.5, '#BDEBFC'],
      [0.8, '#FFF3CE'],
    ]),
  ) +
  clip(boxOutline(0, 0, 636, 512, 0), at(318, 174, rays(520, 18, '#FFFBE0', 0.45))) +
  at(78, 54, cloud(), 0.6) +
  at(568, 94, cloud(), 0.6) +
  at(518, 264, castle(), 0.5) +
  path('M0 264C158 230 478 230 636 264V540H0Z', gradient(['#B9E76C', '#6CB945'])) +
  scatter(
    [
      [38, 268, 0.6],
      [598, 268, 0.7],
    ],
    () => pine(),
  ) +
  at(318, 194, halos(Array.from({ length: 6 }, (_, i) => [170 - 22 * i, 0.12] as const)));

/** Garden for the party, 636 × 512, with round upper corners that fit into a window. */
export const partyBackground = () =>
  clip('M0 512V20a20 20 0 0 1 20 -20H616a20 20 0 0 1 20 20V512Z', meadow()) + horizonLine(510);

export const bunting = () =>
  [
    [-190, 0],
    [-95, 30],
    [0, 40],
    [95, 30],
    [190, 0],
  ]
    .map(([x, y], i) =>
      path(`M${x - 20} ${y - 30}h40l-20 40Z`, ['#F2685A', '#FFC95A', '#5FD3C6', '#FFC95A', '#F2685A'][i], ink(3.6)),
    )
    .join('') + line('M-240 -52Q0 44 240 -52', INK, 3.6);

/** Party table. Origin: middle of the upper edge. */
export const table = () => {
  const cloth = 'M-174 8H172L194 128H-196Z';
  return (
    path(cloth, '#FFF6E2', ink()) +
    clip(
      cloth,
      Array.from({ length: 6 }, (_, i) =>
        path(`M${64 * i - 174} 8h32l${4 + i * 2} 120h-40Z`, '#F2685A', { opacity: 0.6 }),
      ).join(''),
    ) +
    path(cloth, 'none', ink()) +
    rect(-184, 0, 368, 18, 9, gradient(['#FFFFFF', '#F0DDB8']), ink(4.4))
  );
};
export const bib = () => path('M-44 -26C-24 -12 24 -12 44 -26L34 28H-32Z', '#FFFDF4', ink(4.4));
export const fork = () => {
  const shape = 'M0 40V-10M-11 -34V-16Q0 -6 11 -16V-34M0 -34V-10';
  return line(shape, INK, 11) + line(shape, '#E6EEFA', 5.4);
};
/** Cream on the nose of a dog that ate from the cake. */
export const creamOnNose = () =>
  path('M-24 8C-20 -2 -8 0 -4 4C2 -2 18 -4 24 6C32 16 18 24 6 20C-4 26 -26 22 -24 8Z', '#FFFFFF', ink(3.4));
