/*
 * Builds SVG markup for the parts of a tall cat tree as strings joined with +. A later shape
 * covers an earlier one, so the order of the operands is the order of the layers, and a swap
 * changes the picture. Details that reach past a shape are cut by clip. The parts don't place each
 * other: sizes and colour names come in as arguments.
 */
import { dogHead } from './bath';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from './core';
import { paw } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws a climbing tree for cats. The origin of boards and of things on them is the upper left corner. The
// origin of other things is the centre.

export const PLUSH_COLORS = {
  rose: ['#FF9DB4', '#D9577C'],
  mint: ['#7FE0CC', '#2E9C8E'],
  sun: ['#FFD97A', '#E89A2C'],
  grape: ['#B79BF5', '#7350C8'],
} as const satisfies Record<string, GradientColors>;
export type PlushColor = keyof typeof PLUSH_COLORS;

/** Scratching post, wound with rope. */
export const scratchingPost = (height: number) => {
  // Each turn climbs 8 units from left to right, so without the extra turn a gap could show at the
  // lower right. For a height of 100, ceil(7.69) + 1 gives 9 turns; the last runs from y 110 to
  // 102, and the clip cuts it off.
  const ropeTurns = Array.from({ length: Math.ceil(height / 13) + 1 }, (_, i) =>
    line(`M0 ${i * 13 + 6}L48 ${i * 13 - 2}`, '#A87638', 3),
  );
  // Butt caps end the side lines exactly at 0 and at height, so the outline doesn't lengthen the
  // post.
  return (
    rect(2.5, 0, 43, height, 4, gradient(['#E9C48A', '#F8E2B4', '#B98648'], 'right')) +
    clip(
      boxOutline(4, 0, 40, height, 0),
      `${ropeTurns.join('')}${rect(13, 0, 5, height, 0, '#fff', { opacity: 0.35 })}`,
    ) +
    line(`M2.5 0V${height}M45.5 0V${height}`, INK, 4.6, { 'stroke-linecap': 'butt' })
  );
};

export const board = (width: number, plush: PlushColor) =>
  rect(2.5, 2.5, width - 5, 58, 22, gradient([...PLUSH_COLORS[plush]]), ink()) +
  rect(22, 8.5, width - 74, 5, 2.5, '#fff', { opacity: 0.6 });

/** Fringe that hangs from the board above. */
export const fringe = (width: number, plush: PlushColor) => {
  const [, dark] = PLUSH_COLORS[plush];
  // A width of 360 gives 10 scallops with centres from 20 to 340, about 35.6 apart. The width must
  // be at least 54, which rounds to 2; a single scallop would divide zero by zero and get NaN as
  // its x.
  const count = Math.round(width / 36);
  const scallops = (radius: number, color: string) =>
    Array.from({ length: count }, (_, i) => circle(20 + (i * (width - 40)) / (count - 1), 0, radius, color)).join('');
  // The circles are centred on the upper edge, so the clip leaves their lower halves. The dark
  // ones are 4 units smaller and come second, which leaves a rim of ink.
  return clip(boxOutline(0, 0, width, 30, 0), scallops(17.5, INK) + scallops(13.5, dark));
};

/** Cat house with a round hole. */
export const catHouse = (plush: PlushColor) =>
  rect(2.5, 2.5, 208, 172, 36, gradient([...PLUSH_COLORS[plush]]), ink()) +
  rect(20, 11, 130, 5, 2.5, '#fff', { opacity: 0.5 }) +
  path('M11 40V164H36V20Z', INK, { opacity: 0.1 }) +
  ellipse(110, 88, 76, 72, '#fff', ink()) +
  ellipse(110, 88, 64, 60, gradient(['#2A1E52', '#4D3A86']), ink(4));

/** Sleeping dog in a cat house. */
export const sleepingDog = (breed: Parameters<typeof dogHead>[0]) =>
  at(-4, 12, dogHead(breed, 'closed'), 0.74) + at(58, -48, sticker('zzz', 50, 2));

/** Label for name and strength of a floor, sewn onto its board. */
export const nameplate = (isPassed: boolean) => {
  const cloth: GradientColors = isPassed ? ['#D9CDB6', '#C2B394'] : ['#FFFFFF', '#FFE9BF'];
  return (
    rect(2, 2, 352, 50, 16, gradient(cloth), ink(3.6)) +
    rect(7, 6.5, 342, 41, 12, 'none', {
      stroke: isPassed ? '#8F8268' : '#E0A25C',
      'stroke-width': 2.4,
      'stroke-dasharray': '8 6',
    }) +
    rect(150, 11, 190, 32, 16, isPassed ? '#38342F' : '#5A3020')
  );
};

export const magnifier = () =>
  circle(0, 4, 27, INK, { opacity: 0.25 }) +
  circle(0, 0, 27, gradient(['#8FDCFF', '#3D9BE6']), ink(4)) +
  at(0, -1, sticker('magnifying-glass-tilted-left', 38, 1.4));

const ROOF_OUTLINE = 'M-180 4C-194 -84 -124 -154 0 -154C124 -154 194 -84 180 4Z';
/**
 * Serves both as the painted mouth and as the clip for the tongue, whose ellipse reaches down to y
 * 32 while the mouth ends at 2.
 */
const ROOF_MOUTH_OUTLINE = 'M-84 -52Q-42 -42 0 -66Q42 -42 84 -52C92 -16 74 2 0 2C-74 2 -92 -16 -84 -52Z';

/** Roof in the shape of a cat's head; the treasure lies in its mouth. Origin: the chin. */
export function roof() {
  const ear =
    path(
      'M-146 -110C-162 -160 -156 -190 -142 -202C-106 -188 -70 -164 -54 -140Z',
      gradient(['#7D6AD0', '#4E3EA0']),
      ink(),
    ) + path('M-130 -124C-138 -152 -136 -166 -132 -174C-112 -164 -94 -152 -82 -140Z', '#F58FA6');
  // The sign of x mirrors the brow: at -84 it runs from -54 out to -112, at 84 from 54 to 112,
  // with the inner end lower. The white glint is not mirrored and sits on the left of both eyes.
  const eye = (x: number) =>
    ellipse(x, -88, 27, 22, '#D4F25A', ink()) +
    ellipse(x, -87, 7, 17, '#2A130D') +
    circle(x - 8, -95, 5, '#fff') +
    line(`M${x - 30 * Math.sign(x)} -104L${x + 28 * Math.sign(x)} -121`, INK, 9);
  const fur =
    path('M-190 -170H-90C-150 -110 -160 -40 -150 20H-190Z', INK, { opacity: 0.12 }) +
    path('M-30 -160L0 -124L30 -160ZM-76 -152L-60 -118L-40 -156ZM76 -152L60 -118L40 -156Z', '#3C2E86');
  // The ears come before the head so that it covers their bases.
  return (
    ear +
    at(0, 0, ear, [-1, 1]) +
    path(ROOF_OUTLINE, gradient(['#8B78E0', '#5140A8']), ink(6)) +
    clip(ROOF_OUTLINE, fur) +
    eye(-84) +
    eye(84) +
    line('M-130 -46L-200 -56M-130 -32L-198 -26M130 -46L200 -56M130 -32L198 -26', INK, 4.4) +
    path(ROOF_MOUTH_OUTLINE, '#5B1C3B', ink()) +
    clip(ROOF_MOUTH_OUTLINE, ellipse(0, 8, 66, 24, '#F27F92')) +
    path('M-12 -84H12L0 -68Z', '#F58FA6', ink(3.6)) +
    path('M-70 -50l9 19l12 -17ZM70 -50l-9 19l-12 -17Z', '#fff', ink(3))
  );
}

const clasp = (y: number) => rect(-13, y, 26, 28, 7, gradient(BRASS), ink(4)) + at(0, y + 14, paw('#A3410F'), 0.44);
/**
 * The lower edge is at y 20. Both chests use this body, which keeps their base line equal.
 */
const chestBody = () => rect(-42, -26, 84, 46, 9, gradient(['#E3924A', '#A45A28']), ink());

/** Closed and open chest. Both have the same base line. */
export const CHESTS = {
  shut: () =>
    chestBody() +
    path('M-44 -22C-44 -58 44 -58 44 -22Z', gradient(['#F0A65A', '#C0702F']), ink()) +
    rect(-45, -28, 90, 11, 5, gradient(BRASS), ink(4)) +
    clasp(-36) +
    line('M-30 -42Q-18 -50 -4 -50', '#fff', 4, { opacity: 0.6 }),
  // The lid and its dark inside end at y -30 and the body starts at -26; the brass band from -32
  // to -21 hides that gap.
  open: () =>
    path('M-44 -30C-50 -72 50 -72 44 -30Z', gradient(['#8A4B22', '#5E3014']), ink()) +
    path('M-36 -30C-38 -58 38 -58 36 -30Z', '#3E1D0E') +
    chestBody() +
    rect(-45, -32, 90, 11, 5, gradient(BRASS), ink(4)),
};

/** Light around a chest that can be opened. */
export const chestGlow = (radius: number) =>
  scenery.halos(
    [
      [radius, 0.16],
      [radius * 0.78, 0.2],
      [radius * 0.56, 0.26],
    ],
    '#FFF6B0',
  );

/**
 * The string runs 3 units into the ball, whose top is at y 21, so the ball must be drawn after it.
 */
const pompom = (color: string) =>
  line('M0 0V24', INK, 4) + circle(0, 38, 17, color, ink(4)) + ellipse(-5, 32, 5, 4, '#fff', { opacity: 0.7 });

/** Toys that hang from the boards. Origin: upper end of the string. */
export const HANGING_TOYS = {
  rose: () => pompom('#FF7A9C'),
  sun: () => pompom('#FFC93C'),
  mint: () => pompom('#7FE0CC'),
  mouse: () =>
    line('M0 0V22', INK, 4) +
    line('M0 56q-4 16 8 22', INK, 5) +
    path('M-15 52C-19 30 -8 20 0 18C8 20 19 30 15 52Q0 62 -15 52Z', gradient(['#DCE2F0', '#97A3C0']), ink(4)) +
    circle(-14, 30, 7, '#F7A6B8', ink(3.4)) +
    circle(14, 30, 7, '#F7A6B8', ink(3.4)),
};

/** Base of the climbing tree. Origin: the upper left corner. */
export const towerBase = (width: number) =>
  ellipse(width / 2, 98, width / 2, 16, '#2F7A38', { opacity: 0.35 }) +
  rect(2.5, 2.5, width - 5, 90, 30, gradient([...PLUSH_COLORS.rose]), ink(5.4)) +
  rect(26, 10, width - 90, 6, 3, '#fff', { opacity: 0.55 }) +
  line(`M22 66H${width - 22}`, '#A93C60', 4, { 'stroke-dasharray': '12 9', opacity: 0.7 });

/** Label for the tower's name, sewn onto its base. */
export const towerLabel = () =>
  rect(2, 2, 236, 54, 18, gradient(['#FFFFFF', '#FFE9BF']), ink(3.6)) +
  rect(7.5, 7.5, 225, 43, 13, 'none', { ...stroke('#E0A25C', 2.4), 'stroke-dasharray': '8 6' });

export const SKY: GradientColors = ['#2F7FE0', '#7CCBF7', '#DFF4FB', '#FFF0C6'];

/** Landscape that scrolls behind the towers. Can be tiled horizontally. */
export const hills = (width: number, height: number) => {
  const ground = height - 150;
  // The line starts and ends at the same y, and its four arcs go up and down in turn, so tiles
  // join without a step or a kink. The shift moves the control points but not the ends; a value
  // other than 0 would bend the line at the joints. A quadratic curve gets half way to its control
  // point, so an amplitude of 46 gives crests 23 high.
  const wave = (y: number, amplitude: number, shift: number) => {
    const step = width / 4;
    const points = Array.from({ length: 5 }, (_, i) => `${i * step} ${y}`);
    const arcs = points
      .slice(1)
      .map((to, i) => `Q${(i + 0.5) * step} ${y + (i % 2 ? amplitude : -amplitude) + shift} ${to}`);
    return `M${points[0]}${arcs.join('')}V${height}H0Z`;
  };
  // The x positions are fixed while the waves scale with the width, so a tile narrower than 1010
  // would lose its last tree. The near hills follow the castles, which thus stand behind them.
  return (
    path(wave(ground - 30, 46, 0), gradient(['#C9D6F6', '#DDEBF8'])) +
    at(150, ground - 4, scenery.castle(), 0.9) +
    at(890, ground - 14, scenery.castle(), 0.5) +
    path(wave(ground + 10, 26, 0), gradient(['#A5DC86', '#5FAE4C'])) +
    scenery.scatter(
      [
        [330, ground + 26, 0.8],
        [392, ground + 34, 0.6],
        [700, ground + 30, 0.7],
        [1010, ground + 34, 0.7],
      ],
      () => scenery.tree(),
    )
  );
};
