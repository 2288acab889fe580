import { gradient, ink, path, rect } from '../core';
import { inkedPaw } from '../marks';
import type { Fade } from '../palette';
import { centered, type Picture } from '../picture';
import { sticker } from '../stickers';

const GROUNDS: readonly Fade[] = [
  ['#FF8A68', '#C4301F'],
  ['#6BE0C6', '#1B7F7A'],
  ['#FFE26A', '#E8911C'],
  ['#C79BFF', '#6434AC'],
];

const EMBLEMS = [inkedPaw(1.5), ...['bone', 'crown', 'shield', 'fire', 'star'].map((name) => sticker(name, 70))];

/** A guild's flag: a cloth, and the emblem on it. */
export default [
  ...GROUNDS.map((colors, i) =>
    centered(
      `guild/ui/guild/gonghui_img_tuan${i + 1}`,
      140,
      160,
      path('M-58 -66H58V72L0 46L-58 72Z', gradient(colors), ink(5)) +
        path('M-48 -58H48V56L0 34L-48 56Z', 'none', { stroke: '#FFFFFF99', 'stroke-width': 3.6 }),
    ),
  ),
  centered('guild/ui/guild/rod', 146, 26, rect(-68, -8, 136, 16, 8, gradient(['#FFE88A', '#F7A823']), ink(4.4))),
  ...EMBLEMS.map((emblem, i) => centered(`guild/ui/guild/gonghui_img_qizi${i + 1}`, 96, 96, emblem)),
] satisfies Picture[];
