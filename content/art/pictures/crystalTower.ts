import { at, path, stroke } from '../core';
import { cave, sideCrystals } from '../crystalCave';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';

const uiPath = (name: string) => `crystalTower/ui/${name}`;

/** Extra cave wall for tall screens. */
const EXTRA_HEIGHT = 300;

export default placeOnPage('crystalTower', [
  picture(uiPath('cave'), 720, 860 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, cave(EXTRA_HEIGHT))),
  centeredPicture(uiPath('arrow'), 36, 36, path('M-15 -5H0V-14L16 0L0 14V5H-15Z', '#fff', stroke('#174A85', 3))),
  centeredPicture(uiPath('neighbours'), 460, 360, at(0, 150, sideCrystals())),
]) satisfies Picture[];
