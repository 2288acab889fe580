import { bottomTab, roundButtonFace } from '../boxes';
import { at, gradient, INK, rect } from '../core';
import { FEATURE_ICONS } from '../features';
import { headOf } from '../heads';
import { centeredPicture, type Picture, picture, placeOnHomePage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

const menuPath = (name: string) => `resources/ui/common/menu/${name}`;

/** Icons of the menu's buttons. */
const BUTTON_ICONS = {
  icon_hero: at(6, 8, headOf('shiba_flame'), 0.5),
  icon_equip: FEATURE_ICONS.Equip,
  icon_adventure: at(0, 4, sticker('world-map', 74)) + at(11, -11, sticker('triangular-flag', 50)),
  icon_tower: FEATURE_ICONS.CrystalTower,
  icon_bag: sticker('backpack', 74),
};

/** Menu bar at the lower edge of the screen. */
export default [
  stretchedPicture(menuPath('strip'), [2, 18, 2, 4], menuBar, [4, 110]),
  stretchedPicture(menuPath('chosen'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, true), [4, 126]),
  stretchedPicture(menuPath('idle'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, false), [4, 86]),
  picture(menuPath('divider'), 4, 84, rect(0, 0, 3, 84, 1.5, INK, { opacity: 0.35 })),

  ...placeOnHomePage(
    Object.entries(BUTTON_ICONS).flatMap(([name, icon]) => [
      centeredPicture(menuPath(name), 96, 96, at(0, 0, icon, 0.88)),
      // Icon of the selected tab. It is larger than the normal icon, because the selected tab is higher.
      centeredPicture(menuPath(`${name}_chosen`), 132, 160, at(0, -24, icon, 1.14)),
    ]),
  ),
  centeredPicture(menuPath('icon_city'), 96, 96, FEATURE_ICONS.Canyon),
  centeredPicture(
    menuPath('modes'),
    64,
    64,
    roundButtonFace(26, ['#FF9A6B', '#DE432E']) + at(0, -1, sticker('crossed-swords', 34, 2.4)),
  ),
  centeredPicture(menuPath('icon_guild'), 96, 96, sticker('classical-building', 74)),
] satisfies Picture[];

function menuBar(w: number, h: number) {
  return (
    rect(0, 0, w, h, 0, gradient(['#96583A', '#5A2E1C'])) +
    rect(0, 0, w, 5, 0, INK) +
    rect(0, 7, w, 4, 0, '#D79A6A') +
    rect(0, 15, w, 2.5, 0, INK, { opacity: 0.25 })
  );
}
