import { at, gradient, INK, ink, path, rect } from '../core';
import { CLOTH_COLORS, cloth, EMBLEMS } from '../flags';
import { label } from '../lettering';
import { BRASS, type GradientColors } from '../palette';
import { centeredPicture, type Picture } from '../picture';

/** Ranks in a guild: leader, vice leader, elder. */
const GUILD_RANKS = [
  ['盟主', '#FF8A68', '#C4301F'],
  ['副盟主', '#C79BFF', '#6434AC'],
  ['长老', '#8FDCFF', '#2469B4'],
] as const;
const rankBadge = (word: string, colors: GradientColors): string =>
  path('M-42 -15H42L34 0L42 15H-42L-34 0Z', gradient(colors), ink(3.6)) + at(0, 0, label(word, 20, '#FFFFFF', INK, 3));

/** Parts of a guild's flag, and badges for the ranks. */
export default [
  ...CLOTH_COLORS.map((colors, i) =>
    centeredPicture(`guild/ui/guild/gonghui_img_tuan${i + 1}`, 140, 160, cloth(colors)),
  ),
  centeredPicture('guild/ui/guild/rod', 146, 26, rect(-68, -8, 136, 16, 8, gradient(BRASS), ink(4.4))),
  ...GUILD_RANKS.map(([word, ...colors], i) =>
    centeredPicture(`guild/ui/guild/gonghui_img_jb${i + 1}`, 96, 40, rankBadge(word, colors)),
  ),
  ...EMBLEMS.map((emblem, i) => centeredPicture(`guild/ui/guild/gonghui_img_qizi${i + 1}`, 96, 96, emblem)),
] satisfies Picture[];
