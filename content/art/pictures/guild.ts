import { gradient, ink, rect } from '../core';
import { CLOTHES, cloth, EMBLEMS } from '../flags';
import { BRASS } from '../palette';
import { centered, type Picture } from '../picture';

/** A guild's flag: a cloth, and the emblem on it. */
export default [
  ...CLOTHES.map((colors, i) => centered(`guild/ui/guild/gonghui_img_tuan${i + 1}`, 140, 160, cloth(colors))),
  centered('guild/ui/guild/rod', 146, 26, rect(-68, -8, 136, 16, 8, gradient(BRASS), ink(4.4))),
  ...EMBLEMS.map((emblem, i) => centered(`guild/ui/guild/gonghui_img_qizi${i + 1}`, 96, 96, emblem)),
] satisfies Picture[];
