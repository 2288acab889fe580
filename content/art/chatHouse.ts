import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { headOf } from './heads';
import { sparkle } from './marks';
import { castle } from './scenery';
import { backdrop } from './tallScene';

// This file draws an apartment house at night, the background of the chat. Each message comes from a lit window.

const GUTTER_COLORS = ['#FFE9C0', '#C99A6A'] as const;
const PIPE_COLORS = ['#AEB9F0', '#5A63B2'] as const;

const STARS = [
  [330, 30, 0.7],
  [420, 74, 0.5],
  [560, 116, 0.6],
  [612, 96, 0.4],
  [468, 28, 0.5],
] as const;

/** Light that fades outwards, made of thin rings. */
const fadingLight = (rx: number, ry: number, color: string, opacity: number): string =>
  Array.from({ length: 12 }, (_, i) => 1 - i / 16)
    .map((ratio) => ellipse(0, 0, rx * ratio, ry * ratio, color, { opacity: opacity / 12 }))
    .join('');

const moon = () =>
  fadingLight(130, 110, '#FFF3B8', 0.75) +
  circle(0, 0, 36, '#FFF8D6') +
  circle(-12, -8, 6, '#F1DDA0') +
  circle(10, 10, 9, '#F1DDA0');

/** Roof of the given size, with a gutter along its lower edge. */
export function roof(width: number, height: number): string {
  const eaves = height - 16;
  const tiles = (row: number) =>
    Array.from({ length: 19 }, (_, k) => `M${k * 40 + row * 20 - 10} ${eaves - 46 + row * 26}q20 22 40 0`).join('');
  const outline = `M0 ${eaves + 4}V${eaves - 20}L30 ${eaves - 54}H${width - 30}L${width} ${eaves - 20}V${eaves + 4}Z`;
  return (
    path(outline, gradient(['#E8705A', '#A63A4A']), ink(5)) +
    line(tiles(0) + tiles(1), '#7C2A40', 4, { opacity: 0.7 }) +
    rect(-10, eaves - 4, width + 20, 18, 9, gradient([...GUTTER_COLORS]), ink(4.4))
  );
}

const SKY = [
  [0, '#141C58'],
  [0.6, '#4A4FA8'],
  [1, '#C98AB8'],
] as const;

/** Night sky with the roof below it. */
export const nightSky = (height: number): string =>
  backdrop(height, SKY, 0) +
  STARS.map(([x, y, size]) => at(x, y, sparkle(7), size)).join('') +
  at(520, 66, moon()) +
  at(384, 176, castle(['#8A84C8', '#5E5AA4'], ['#B0658E', '#86487A']), 0.56) +
  roof(720, height);

/** Pseudo-random number from 0 to 1. The same arguments always give the same result, so the bricks never change. */
const pseudoRandom = (i: number, seed: number): number => {
  const value = Math.sin(i * 127.1 + seed * 311.7) * 43758.5453;
  return value - Math.floor(value);
};

/** Brick wall with a drainpipe. Can be tiled vertically. */
export function wall(width: number, height: number): string {
  const rowHeight = 27;
  let bricks = '';
  for (let row = 0; row < height / rowHeight; row++) {
    for (let i = 0; i < 11; i++) {
      if (pseudoRandom(row * 13 + i, 4) > 0.3) continue;
      const color = pseudoRandom(row * 7 + i, 2) < 0.5 ? '#7880D6' : '#444A9A';
      bricks += rect(i * 72 - (row % 2) * 36, row * rowHeight + 3, 66, 21, 5, color, { opacity: 0.5 });
    }
  }
  return (
    rect(0, 0, width, height, 0, '#5A62B8') +
    bricks +
    rect(652, -10, 20, height + 20, 0, gradient([...PIPE_COLORS], 'right'), ink(4)) +
    rect(645, height / 2, 34, 14, 5, gradient(['#C9D2FA', '#7A83CC'], 'right'), ink(3.6))
  );
}

export const WINDOW_SIZE = { width: 128, height: 112 } as const;

/** Lit window with curtains. Origin: the centre. */
export function litWindow(): string {
  const { width, height } = WINDOW_SIZE;
  const [x, y] = [-width / 2, -height / 2];
  const curtain = (side: 1 | -1) =>
    path(`M${x * side} ${y}h${34 * side}c${-4 * side} 50 ${-14 * side} 72 ${-34 * side} 82Z`, '#FFFDF4', {
      opacity: 0.75,
    });
  return (
    rect(x, y, width, height, 14, gradient(['#FFF4B4', '#FFB84E'])) +
    curtain(1) +
    curtain(-1) +
    rect(x, y, width, height, 14, 'none', ink(5))
  );
}

export const shutter = (light: string, dark: string): string =>
  rect(-13, -57, 26, 114, 7, gradient([light, dark]), ink(4)) +
  line([0, 1, 2, 3, 4, 5].map((i) => `M-5 ${-40 + i * 16}h10`).join(''), INK, 3.4, { opacity: 0.4 });

export const sill = (): string => rect(-76, -7.5, 152, 15, 7, gradient([...GUTTER_COLORS]), ink(4));

/** Paws of a character that leans out of a window. */
export const paws = (): string =>
  [-36, 36].map((x) => at(x, 0, circle(0, 0, 12.5, '#FFF2DC', ink(4)) + line('M-4 3v6M4 3v6', INK, 2.4))).join('');

/** Light from a window on the wall. */
export const windowLight = (): string => fadingLight(150, 126, '#FFD873', 0.6);

/** Speech bubble with its tail towards the window. Fills the box from 0, 0 to w, h. */
export function speechBubble(w: number, h: number, isOwn = false): string {
  const [left, top, right, bottom] = [20, 2, w - 3, h - 8];
  const outline = `M${left + 20} ${top}H${right - 20}a20 20 0 0 1 20 20V${bottom - 20}a20 20 0 0 1 -20 20H${left + 20}a20 20 0 0 1 -20 -20V38L2 28L${left} 18V${top + 20}a20 20 0 0 1 20 -20Z`;
  const colors = isOwn ? ['#FFF3A8', '#FFD257'] : ['#FFFFFF', '#FFF3DA'];
  const drawing = at(0, 5, path(outline, INK, { opacity: 0.25 })) + path(outline, gradient(colors), ink(3.8));
  return isOwn ? at(w, 0, drawing, [-1, 1]) : drawing;
}

/** Ledge, used as background for system messages and the list of private chats. */
export const ledge = (w: number, h: number): string =>
  rect(-10, 2, w + 20, h - 4, 0, gradient(['#5A3020', '#3A1C12']), ink(4));

/** Windowsill behind the player's own text input. */
export const inputSill = (w: number, h: number): string =>
  rect(-10, 3, w + 20, h + 10, 0, gradient(['#96583A', '#5A2E1C']), ink(5)) + rect(0, 8, w, 4, 0, '#D79A6A');

/** Shelf on which an eavesdropping cat sits. */
export const catShelf = (width: number): string =>
  rect(2, 2, width + 20, 14, 7, gradient(['#C9D2FA', '#7A83CC']), ink(4));

/** Picture of a laughing dog for the button that opens the emoji panel. */
export const laughingDog = (): string =>
  circle(0, 5, 37, INK, { opacity: 0.25 }) +
  circle(0, 0, 36, gradient(['#FFE27A', '#F2992A']), ink(4)) +
  at(0, 2, headOf('corgi_rookie'), 0.4);
