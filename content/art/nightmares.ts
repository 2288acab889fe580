import { figureOf } from '../characters/figures';
import { drawAtRest, type Part } from '../characters/rig/figure';
import { characterOf } from '../characters/roster';
import { at, circle, clip, gradient, group, INK, ink, line, path, rect } from './core';
import { sparkle } from './marks';

// This file draws a game mode in which the stages are nightmares. The dogs that have these nightmares sleep in one bed.

const STAR_POSITIONS = [
  [40, 200, 9],
  [130, 176, 6],
  [330, 170, 8],
  [420, 230, 6],
  [690, 320, 8],
  [24, 520, 7],
  [700, 640, 7],
  [30, 840, 7],
] as const;

export const night = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(['#1B1F66', '#4B3FA8', '#9A6AD0', '#5B3A94'])) +
  [120, 94, 74].map((radius, i) => circle(452, 92, radius, '#FFF3C0', { opacity: 0.08 + 0.05 * i })).join('') +
  circle(452, 92, 56, gradient(['#FFFBE2', '#FFDC82'])) +
  circle(432, 78, 11, '#F5CE70', { opacity: 0.6 }) +
  circle(472, 108, 14, '#F5CE70', { opacity: 0.6 }) +
  STAR_POSITIONS.map(([x, y, radius]) => at(x, y, sparkle(radius))).join('');

/** Mist below the list of dreams. It partly covers the lowest ones. */
export const mist = (width: number, height: number) =>
  rect(
    0,
    0,
    width,
    height,
    0,
    gradient([
      [0, '#9466CC', 0],
      [0.6, '#9466CC'],
      [0.8, '#9466CC'],
      [1, '#9466CC', 0],
    ]),
  );

/**
 * Size of a dream's content area. `edge` is the width of the cloud around this area. Origin: upper left corner of the
 * content area.
 */
export const DREAM_SIZE = { width: 596, height: 136, edge: 60 } as const;

const PUFF_COUNT = 7;
const puffRadiusOf = (i: number) => 34 + ((i * 5) % 4) * 5;
const CLOUD_PUFFS = (() => {
  const { width, height } = DREAM_SIZE;
  const upperPuffs = Array.from({ length: PUFF_COUNT + 1 }, (_, i) => {
    const x = 18 + (i * (width - 36)) / PUFF_COUNT;
    const bulge = Math.sin((i / PUFF_COUNT) * Math.PI);
    return [
      [x, 16 - bulge * 6, puffRadiusOf(i)],
      [x, height - 16 + bulge * 4, puffRadiusOf(i + 2)],
    ];
  }).flat();
  return [...upperPuffs, [6, height / 2, 40], [width - 6, height / 2, 40]];
})();

const cloudShape = (margin: number, color: string) =>
  CLOUD_PUFFS.map(([x, y, radius]) => circle(x, y, radius + margin, color)).join('') +
  rect(0, 0, DREAM_SIZE.width, DREAM_SIZE.height, 20, color);

/** Dream in the shape of a cloud. `tint` colours its lower edge. */
export const dreamCloud = (tint: string) =>
  group(cloudShape(4, '#141852'), { opacity: 0.34, transform: 'translate(0 10)' }) +
  cloudShape(5, INK) +
  cloudShape(0, '#FFFFFF') +
  CLOUD_PUFFS.filter(([, y]) => y > DREAM_SIZE.height * 0.6)
    .map(([x, y, radius]) => circle(x, y + 8, radius - 10, tint))
    .join('') +
  circle(66, 70, 72, tint);

/** Bubbles between the dream and the sleeping dog. */
export const dreamBubbles = () =>
  [
    [0, 0, 21],
    [-8, 38, 14],
    [-20, 66, 9],
  ]
    .map(([x, y, radius]) => circle(x, y, radius, '#fff', ink(4.5)))
    .join('');

const BED_Y = 66;

export const headboard = () =>
  path(
    `M-10 ${BED_Y + 10}C60 ${BED_Y - 66} 660 ${BED_Y - 66} 730 ${BED_Y + 10}V330H-10Z`,
    gradient(['#C98A4B', '#7D4A25']),
    ink(5.4),
  ) + line(`M20 ${BED_Y + 6}C100 ${BED_Y - 44} 620 ${BED_Y - 44} 700 ${BED_Y + 6}`, '#FFE0A8', 5, { opacity: 0.6 });

export const pillow = () => rect(-78, -55, 156, 110, 34, gradient(['#FFFFFF', '#C9D6F2']), ink(4.6));

const HEAD_BONES = new Set(['head', 'ribbon']);

/** Head of a sleeping dog without its hat. */
export function sleepingHead(id: string) {
  const closeEyes = (part: Part): Part =>
    part.name === 'eyes' && typeof part.drawing !== 'string' ? { ...part, drawing: part.drawing.closed } : part;
  const parts = figureOf(characterOf(id)).parts.filter(({ bone, name }) => HEAD_BONES.has(bone) && name !== 'hat');
  return at(-2, 136, drawAtRest(parts.map(closeEyes)));
}

const blanketEdge = (y: number) =>
  `M-10 ${y}Q34 ${y - 20} 80 ${y}${[226, 360, 494, 626, 740].map((x) => `T${x} ${y}`).join('')}`;

export function blanket(height: number) {
  const outline = `${blanketEdge(24)}V${height}H-10Z`;
  const diamonds = Array.from({ length: 40 }, (_, i) => {
    const [column, row] = [i % 8, Math.floor(i / 8)];
    return path(`M${column * 104 + (row % 2) * 52 - 30} ${32 + row * 52}l26 26l-26 26l-26 -26Z`, '#A9C6FF', {
      opacity: 0.34,
    });
  });
  return (
    path(outline, gradient(['#6E9BE8', '#3A5FBE']), ink(5.4)) +
    clip(outline, diamonds.join('')) +
    line(blanketEdge(44), '#FFF6DC', 12)
  );
}

/** Background of a chapter, selected or not. */
export const chapterBackground = (isChosen: boolean) => (w: number, h: number) =>
  rect(3, 9, w - 6, h - 10, 28, '#141852', { opacity: 0.4 }) +
  rect(3, 3, w - 6, h - 12, 28, gradient(isChosen ? ['#6A52D0', '#35257E'] : ['#3A3A86', '#23235E']), ink(4.5)) +
  (isChosen ? rect(9, 9, w - 18, h - 24, 22, 'none', { stroke: '#FFE98A', 'stroke-width': 4 }) : '');

/** Defeated enemy with a friendly face. */
export function friendlyEnemy(id: string) {
  const makeFriendly = (part: Part): Part =>
    typeof part.drawing === 'string' ? part : { ...part, drawing: part.drawing.happy ?? part.drawing };
  return drawAtRest(figureOf(characterOf(id)).parts.map(makeFriendly));
}
