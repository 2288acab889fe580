/*
 * Builds the buildings, signs and landscape of the village as strings of SVG. Parts are joined in
 * painting order, so a later part covers an earlier one: shadows come first, then whatever sticks
 * out from behind a building, then its body, and doors and windows near the end. The buildings
 * share small helpers for shadows, doors and windows, which take positions relative to the
 * building's own origin. The cage is split into two strings so that something can be painted
 * between them. The land uses coordinates of the whole scene, 720 wide, instead.
 */
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from './core';
import { paw } from './marks';
import { BRASS, type GradientColors } from './palette';
import { castle, flower, grassTuft, pine, rays, type ScenerySpot, scatter } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';
import { boneOutline } from './wardrobe';

// This file draws the guild's village. Each building looks like a thing that dogs love, and stands on (0, 0).

const HYDRANT_COLORS: GradientColors = ['#FF6E52', '#C4301F'];
/**
 * Shared by the base of the tennis ball and the sole of the slipper, so a change here affects both
 * buildings.
 */
const BRICK_COLORS: GradientColors = ['#C98A4B', '#8A5426'];
/**
 * The upright bars use these colours from left to right and the crossbar uses the default
 * direction, so that the shading runs across the thickness of each bar.
 */
const BAR_COLORS: GradientColors = ['#DCE6F4', '#8497B8'];

/**
 * The callback multiplies its x offsets by `side` to mirror them. A rectangle needs half its width
 * subtracted after that: `side * 106 - 30` with a width of 60 gives -136 to -76 on the left and 76
 * to 136 on the right.
 */
const drawBothSides = (draw: (side: -1 | 1) => string): string => draw(-1) + draw(1);
/**
 * `width` is the horizontal radius, not the full width. The height follows from it: 176 gives a
 * vertical radius of about 24.6.
 */
const groundShadow = (y: number, width: number) => ellipse(0, y, width, width * 0.14, '#1D3A1E', { opacity: 0.28 });

/**
 * Arched door with the middle of its threshold at (x, y) and its top at y - height. A dark arch is
 * painted first and a smaller wooden one over it, which leaves a frame. The width must be more
 * than 14, or nothing remains of the inner arch.
 */
const door = (x: number, y: number, width: number, height: number): string => {
  // Both arches begin to curve at the same height and so have the same centre, which keeps the
  // frame equally wide around the curve. At the threshold the inset is only a third, so the wood
  // reaches almost to the ground.
  const archPath = (inset: number) => {
    const halfWidth = width / 2 - inset;
    // For the hydrant's door, 56 wide and 78 high at y = -18, the curve begins at -18 - 78 + 28 =
    // -68. With a radius of 28 the outer arch peaks at -96, and with an inset of 7 the inner one
    // peaks at -89.
    return `M${x - halfWidth} ${y - inset / 3}V${y - height + width / 2}a${halfWidth} ${halfWidth} 0 0 1 ${2 * halfWidth} 0V${y - inset / 3}Z`;
  };
  return (
    path(archPath(0), '#4A2517', ink(4.6)) +
    path(archPath(7), gradient(['#C9803F', '#8A4B22'])) +
    circle(x + width * 0.2, y - height * 0.36, 4.4, '#FFD76A', ink(2.6))
  );
};

/**
 * The crossed bars stop 2 short of the radius at each end, so they meet the ring without sticking
 * out. A radius of 15 gives bars 26 long.
 */
const roundWindow = (x: number, y: number, radius: number): string =>
  circle(x, y, radius, gradient(['#FFF6B8', '#FFC24A']), ink(4.4)) +
  line(`M${x} ${y - radius + 2}v${2 * radius - 4}M${x - radius + 2} ${y}h${2 * radius - 4}`, INK, 3.4);

/** The town hall: a fire hydrant. */
export const hydrant = (): string =>
  groundShadow(4, 176) +
  drawBothSides(
    (side) =>
      rect(side * 106 - 30, -168, 60, 66, 14, gradient(HYDRANT_COLORS), ink()) +
      rect(side * 130 - 12, -178, 24, 86, 9, gradient(BRASS), ink()),
  ) +
  path('M-84 0V-196H84V0Z', gradient(['#FF7A5C', '#B92B1E']), ink(6)) +
  rect(-81, -196, 31, 193, 0, INK, { opacity: 0.12 }) +
  rect(46, -196, 10, 193, 0, '#fff', { opacity: 0.3 }) +
  path('M-92 -206C-92 -290 92 -290 92 -206Z', gradient(['#FF8A68', '#D2382A']), ink(6)) +
  line('M-60 -222C-54 -256 -24 -268 0 -270', '#fff', 7, { opacity: 0.5 }) +
  rect(-108, -214, 216, 28, 13, gradient(BRASS), ink()) +
  rect(-26, -306, 52, 44, 12, gradient(BRASS), ink()) +
  rect(-112, -20, 224, 30, 12, gradient(BRASS), ink()) +
  circle(0, -142, 36, gradient(BRASS), ink()) +
  at(0, -141, paw('#A3410F'), 1.02) +
  roundWindow(-54, -68, 15) +
  roundWindow(54, -68, 15) +
  door(0, -18, 56, 78);

/** Water from the right side of the hydrant. It begins at (0, 0). */
export const waterJet = (): string =>
  path(
    'M0 0C64 -56 108 40 104 170C90 90 58 30 2 28Z',
    gradient([
      [0, '#D8F6FF'],
      [1, '#7CCDF6', 0.7],
    ]),
  ) + line('M4 8C48 -26 84 40 94 136', '#fff', 5, { opacity: 0.8 });

/**
 * Used for the fill, as the clip for seams and shading, and once more for the line alone, because
 * the clipped details cover the inner half of the first line. The flat bottom at y = 0 is hidden
 * by the base.
 */
const BALL_OUTLINE = 'M-104 0C-124 -90 -70 -168 0 -168C70 -168 124 -90 104 0Z';

/** The technology centre: a tennis ball. */
export const tennisBall = (): string =>
  groundShadow(4, 122) +
  at(
    56,
    -142,
    rect(-16, -78, 32, 70, 8, gradient(['#8FDCFF', '#3D80C8']), ink()) +
      rect(-21, -90, 42, 20, 8, gradient(BRASS), ink(4.6)),
    1,
    32,
  ) +
  path(BALL_OUTLINE, gradient(['#EAF86E', '#9CC428']), ink(5.6)) +
  clip(
    BALL_OUTLINE,
    path('M-130 -190H-60C-110 -110 -104 -40 -96 10H-140Z', INK, { opacity: 0.1 }) +
      line('M-112 -62C-60 -76 -40 -124 -58 -176M112 -62C60 -76 40 -124 58 -176', '#fff', 10) +
      ellipse(-20, -148, 26, 8, '#fff', { opacity: 0.5 }),
  ) +
  path(BALL_OUTLINE, 'none', ink(5.6)) +
  roundWindow(-48, -44, 17) +
  roundWindow(48, -44, 17) +
  door(0, 0, 50, 74) +
  rect(-112, -8, 224, 18, 9, gradient(BRICK_COLORS), ink(4.4));

/**
 * One entry for each pennant, the left one first.
 */
const PENNANT_COLORS: readonly GradientColors[] = [HYDRANT_COLORS, ['#8FDCFF', '#3D9BE6']];

/** The champions' league: a food bowl with a cup in it. */
export const foodBowl = (): string =>
  groundShadow(4, 136) +
  PENNANT_COLORS.map((colors, i) => {
    // Index 0 goes to the left and any other index to the right, so a third entry would land on
    // top of the second. Both pennants fly to the right of their poles.
    const x = i ? 96 : -96;
    return (
      rect(x - 3, -196, 6, 84, 3, '#8A4B2E', ink(3)) + path(`M${x + 3} -194l40 12l-40 14Z`, gradient(colors), ink(4))
    );
  }).join('') +
  ellipse(0, -112, 112, 30, gradient(['#FFE9B8', '#D9A45C']), ink()) +
  at(0, -148, sticker('trophy', 108)) +
  path(
    'M-116 -112C-110 -70 110 -70 116 -112L140 -8C140 16 -140 16 -140 -8Z',
    gradient(['#6E9CF2', '#2F55AE']),
    ink(5.6),
  ) +
  path(
    'M-116 -112C-110 -78 110 -78 116 -112L119 -98C100 -62 -100 -62 -119 -98Z',
    gradient(['#A9C6FF', '#6E93E8']),
    ink(4.4),
  ) +
  at(0, -32, path(boneOutline(120, 38), '#FFF6E2', ink(4.4))) +
  line('M-124 -20C-118 -50 -112 -70 -108 -80', '#fff', 6, { opacity: 0.5 });

/** The cage of the guild's boss. The boss is drawn between its back wall and its bars. */
export const bossCage = {
  back:
    groundShadow(4, 122) +
    rect(-96, -206, 192, 206, 16, gradient(['#7E64D8', '#4A3596']), ink(5.6)) +
    rect(-78, -178, 156, 172, 8, '#1E1444', ink(4.6)),
  front:
    [-44, 17, 66].map((x) => rect(x - 5, -178, 10, 172, 4, gradient(BAR_COLORS, 'right'), ink(3.4))).join('') +
    rect(-86, -40, 172, 12, 5, gradient(BAR_COLORS), ink(3.4)) +
    path('M-110 -200L0 -250L110 -200V-184H-110Z', gradient(['#A58CF0', '#6A4CC4']), ink(5.4)) +
    at(17, -32, sticker('locked', 46)),
};

/**
 * Serves as both the fill and the clip that keeps shading and shine inside the slipper. The sole
 * is painted later and covers the straight lower edge.
 */
const SLIPPER_OUTLINE =
  'M-128 -4C-136 -60 -122 -104 -96 -110C-66 -116 -50 -92 -20 -100C30 -112 112 -96 130 -40C138 -12 130 0 116 0H-118C-124 0 -127 -1 -128 -4Z';

/** The guild's shop: a slipper. */
export const slipper = (): string =>
  groundShadow(4, 140) +
  path('M-116 -96C-120 -176 -28 -176 -24 -98Z', gradient(['#FFE9B8', '#D9A45C']), ink()) +
  path('M-134 -106L-70 -196L-4 -106Z', gradient(HYDRANT_COLORS), ink(5.4)) +
  path(SLIPPER_OUTLINE, gradient(['#FFB3D1', '#D95C95']), ink(5.6)) +
  clip(
    SLIPPER_OUTLINE,
    path('M-140 -120H-96C-116 -70 -110 -30 -100 10H-140Z', INK, { opacity: 0.1 }) +
      line('M-10 -94C40 -102 96 -84 116 -46', '#fff', 6, { opacity: 0.5 }),
  ) +
  path('M-134 -14H134V2a8 8 0 0 1 -8 8H-126a8 8 0 0 1 -8 -8Z', gradient(BRICK_COLORS), ink(4.6)) +
  door(-72, -14, 44, 70) +
  roundWindow(4, -52, 17) +
  circle(78, -62, 24, '#fff', ink(4.6)) +
  at(78, -61, paw('#E0609C'), 0.66);

/** Sign with a building's name, hanging below it. */
export const signboard = (w: number, h: number): string =>
  rect(2, 7, w - 4, h - 9, 16, INK, { opacity: 0.28 }) +
  rect(2, 2, w - 4, h - 9, 16, gradient(['#8A5236', '#5A2E1C']), ink(4.4)) +
  rect(14, 7, w - 28, 4, 2, '#E0A070', { opacity: 0.8 });

/** Background of the guild's name. */
export const nameplate = (w: number, h: number): string =>
  rect(3, 8, w - 6, h - 11, 26, INK, { opacity: 0.25 }) +
  rect(3, 3, w - 6, h - 11, 26, gradient(['#A8623A', '#6E3822']), ink()) +
  rect(10, 10, w - 20, h - 25, 20, 'none', { ...stroke('#E0A070', 3), opacity: 0.8 });

/**
 * These heights lie just below the upper edge of the grass, which runs from y = 424 at the sides
 * to 400 in the middle.
 */
const PINE_POSITIONS: readonly ScenerySpot[] = [
  [24, 470, 0.8],
  [84, 452, 0.7],
  [696, 470, 0.9],
  [636, 448, 0.6],
];
/**
 * The order matters, because a flower's index chooses its petal colour.
 */
const FLOWER_POSITIONS: readonly ScenerySpot[] = [
  [250, 700, 1.2],
  [470, 690, 1.2],
  [40, 812, 1.2],
  [690, 820, 1.2],
  [280, 1096, 1.2],
  [446, 1100, 1.2],
];
/**
 * Tufts are scattered after the square is painted, so the one at (444, 860) stays visible on it.
 */
const TUFT_POSITIONS: readonly ScenerySpot[] = [
  [30, 776, 1],
  [694, 776, 1],
  [266, 1010, 1],
  [444, 860, 1],
];
/**
 * The colours repeat when there are more flowers than entries: flowers 0 and 3 are white, 1 and 4
 * pink, 2 and 5 yellow. The list must not be empty, since the index is taken modulo its length.
 */
const PETAL_COLORS = ['#FFFFFF', '#FF9DB0', '#FFD24A'];

/**
 * The outline is symmetrical around x = 360, so a point at x has its partner at 720 - x. Move both
 * together. It narrows at y = 760 and ends at the bottom as a path 140 wide.
 */
const SQUARE_OUTLINE =
  'M250 640C60 640 30 700 150 760C40 820 60 900 200 930C260 1000 300 1060 290 1150H430C420 1060 460 1000 520 930C660 900 680 820 570 760C690 700 660 640 470 640Z';

/** The land on which the village stands. */
export const villageLand = (): string =>
  backdrop(1280, [
    [0, '#2E9FE6'],
    [0.24, '#43B4F2'],
    [0.42, '#9FE0FB'],
    [0.52, '#FFF0C6'],
  ]) +
  at(360, 330, rays(700, 20, '#FFF8D6', 0.5)) +
  path(
    'M0 400L90 300L170 360L270 270L380 360L480 300L580 370L650 310L720 360V480H0Z',
    gradient(['#B9C9F2', '#D6E6F6']),
  ) +
  at(604, 392, castle(), 0.6) +
  path('M0 392C160 360 560 360 720 392V500H0Z', gradient(['#9BD9A2', '#7CC97F'])) +
  path(
    'M0 424C180 392 540 392 720 424V1570H0Z',
    gradient([
      [0, '#B9E76C'],
      [0.3, '#8FD254'],
      [1, '#4E9E3C'],
    ]),
  ) +
  path(SQUARE_OUTLINE, gradient(['#F7EBB2', '#E3C67E'])) +
  ellipse(360, 806, 150, 60, '#FCF4CC', { opacity: 0.7 }) +
  scatter(PINE_POSITIONS, () => pine()) +
  scatter(FLOWER_POSITIONS, (i) => flower(PETAL_COLORS[i % PETAL_COLORS.length])) +
  scatter(TUFT_POSITIONS, () => grassTuft());

/** Rings of the guild's notebook, 560 wide. */
export const notebookRings = (): string =>
  Array.from({ length: 12 }, (_, i) => {
    // The holes run from x = 28 to 534, and each wire bends 16 to the right of its hole, so the
    // last one reaches 550 and fits into the width of 560. The lighter wire is thinner and 2
    // shorter at both ends than the ink beneath it, which leaves a dark edge.
    const x = 28 + i * 46;
    return (
      circle(x, 44, 7, '#8A5432') +
      path(`M${x} 44V16a8 8 0 0 1 16 0V30`, 'none', ink(10)) +
      line(`M${x} 42V16a8 8 0 0 1 16 0V28`, '#DCE6F4', 4.6)
    );
  }).join('');
