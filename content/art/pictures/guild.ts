import { gradient, ink, path } from '../core';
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
      path('M-60 -70H60V52L0 30L-60 52Z', gradient(colors), ink(5)) +
        path('M-49 -60H49', 'none', { stroke: '#FFFFFF8C', 'stroke-width': 5, 'stroke-linecap': 'round' }),
    ),
  ),
  ...EMBLEMS.map((emblem, i) => centered(`guild/ui/guild/gonghui_img_qizi${i + 1}`, 96, 96, emblem)),
] satisfies Picture[];
