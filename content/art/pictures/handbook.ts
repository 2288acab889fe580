import * as album from '../album';
import { at } from '../core';
import { headOf } from '../heads';
import { star } from '../marks';
import { GOLD, type GradientColors, QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { sticker } from '../stickers';
import { PROFESSIONS } from './professions';

const uiPath = (name: string) => `handBook/ui/${name}`;
const { width, height } = album.STAMP;

/** Two pictures of a category's icon: the normal one, and a larger one that is shown while the category is selected. */
const categoryIcons = (name: string, icon: string): Picture[] => [
  centeredPicture(uiPath(`tj_icon_${name}`), 64, 60, icon),
  centeredPicture(uiPath(`tj_icon_${name}2`), 80, 76, at(0, 0, icon, 1.24)),
];

const indexTabPicture = (name: string, colors: GradientColors) =>
  picture(uiPath(`index_${name}`), 84, 88, album.indexTab(84, colors));

/** Pictures of the album, which shows everything that the player has ever owned. */
export default placeOnPage('album', [
  stretchedPicture(uiPath('album'), [44, 44, 90, 110], album.album),
  picture(uiPath('corner'), 100, 110, at(-100, -90, album.bittenCorner('#1E837C'))),
  centeredPicture(uiPath('eater'), 170, 170, at(10, 72, album.albumBiter())),
  tiledPicture(uiPath('ring'), 40, 146, at(0, 50, album.bindingRing())),

  picture(uiPath('stamp'), width, height, album.stampPaper(width, height), 8),
  picture(uiPath('stamp_glow'), width, height, album.stampGlow(width, height), 10),
  centeredPicture(uiPath('stamp_glints'), 160, 200, album.stampGlints()),
  picture(uiPath('stamp_ground'), 154, 206, album.stampBackground(154, 206)),
  picture(uiPath('stamp_plate'), 146, 41, album.stampPlate(146, 41)),
  picture(uiPath('strip'), 204, 54, album.stampRowStrip(204)),

  // Paper of the enlarged stamp.
  picture(uiPath('poster'), 594, 378, album.stampPaper(594, 378), 8),
  picture(uiPath('poster_ground'), 564, 348, album.stampBackground(564, 348)),
  picture(uiPath('poster_plate'), 556, 54, album.stampPlate(556, 54)),
  centeredPicture(uiPath('postmark'), 180, 92, at(-42, 0, album.postmark())),

  indexTabPicture('chosen', GOLD),
  ...PROFESSIONS.map(([name, , colors]) => indexTabPicture(name, colors)),
  ...QUALITIES.map(({ ground }, i) => indexTabPicture(`quality${i + 1}`, ground)),
  indexTabPicture('heroes', ['#FF9C7D', '#C4301F']),
  indexTabPicture('leader', ['#8FDCFF', '#2A5CB8']),

  ...categoryIcons('chongwu', at(0, 4, headOf('shiba_flame'), 0.4)),
  ...categoryIcons('wanju', sticker('teddy-bear', 46)),
  ...categoryIcons('pifu', sticker('coat', 46)),
  ...categoryIcons('shenqi', sticker('crystal-ball', 46)),

  centeredPicture(uiPath('gift'), 60, 60, sticker('wrapped-gift', 46)),
  centeredPicture(uiPath('star'), 72, 72, star(25)),
]) satisfies Picture[];
