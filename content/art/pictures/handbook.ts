import * as album from '../album';
import { at } from '../core';
import { headOf } from '../heads';
import { star } from '../marks';
import { GOLD, type GradientColors, QUALITIES } from '../palette';
import { centered, onPage, type Picture, picture, stretched, tile } from '../picture';
import { sticker } from '../stickers';
import { PROFESSIONS } from './professions';

const ui = (name: string) => `handBook/ui/${name}`;
const { width, height } = album.STAMP;

/** Icon of a category, in a larger version for the selected one. */
const category = (name: string, icon: string): Picture[] => [
  centered(ui(`tj_icon_${name}`), 64, 60, icon),
  centered(ui(`tj_icon_${name}2`), 80, 76, at(0, 0, icon, 1.24)),
];

const index = (name: string, colors: GradientColors) =>
  picture(ui(`index_${name}`), 84, 88, album.indexTab(84, colors));

/** Album with everything that the player has ever owned. */
export default onPage('album', [
  stretched(ui('album'), [44, 44, 90, 110], album.album),
  picture(ui('corner'), 100, 110, at(-100, -90, album.eatenCorner('#1E837C'))),
  centered(ui('eater'), 170, 170, at(10, 72, album.albumBiter())),
  tile(ui('ring'), 40, 146, at(0, 50, album.ring())),

  picture(ui('stamp'), width, height, album.stampPaper(width, height), 8),
  picture(ui('stamp_glow'), width, height, album.stampGlow(width, height), 10),
  centered(ui('stamp_glints'), 160, 200, album.stampGlints()),
  picture(ui('stamp_ground'), 154, 206, album.stampGround(154, 206)),
  picture(ui('stamp_plate'), 146, 41, album.stampPlate(146, 41)),
  picture(ui('strip'), 204, 54, album.strip(204)),

  // Enlarged stamp
  picture(ui('poster'), 594, 378, album.stampPaper(594, 378), 8),
  picture(ui('poster_ground'), 564, 348, album.stampGround(564, 348)),
  picture(ui('poster_plate'), 556, 54, album.stampPlate(556, 54)),
  centered(ui('postmark'), 180, 92, at(-42, 0, album.postmark())),

  index('chosen', GOLD),
  ...PROFESSIONS.map(([name, , colors]) => index(name, colors)),
  ...QUALITIES.map(({ ground }, i) => index(`quality${i + 1}`, ground)),
  index('heroes', ['#FF9C7D', '#C4301F']),
  index('leader', ['#8FDCFF', '#2A5CB8']),

  ...category('chongwu', at(0, 4, headOf('shiba_flame'), 0.4)),
  ...category('wanju', sticker('teddy-bear', 46)),
  ...category('pifu', sticker('coat', 46)),
  ...category('shenqi', sticker('crystal-ball', 46)),

  centered(ui('gift'), 60, 60, sticker('wrapped-gift', 46)),
  centered(ui('star'), 72, 72, star(25)),
]) satisfies Picture[];
