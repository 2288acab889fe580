import { at, path, stroke } from '../core';
import { cave, sideCrystals } from '../crystalCave';
import { centeredPicture, type Picture, placeOnPage } from '../picture';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `crystalTower/ui/${name}`;

export default placeOnPage('crystalTower', [
  tallScene(uiPath('cave'), 860, cave()),
  centeredPicture(uiPath('arrow'), 36, 36, path('M-15 -5H0V-14L16 0L0 14V5H-15Z', '#fff', stroke('#174A85', 3))),
  centeredPicture(uiPath('neighbours'), 460, 360, at(0, 150, sideCrystals())),
]) satisfies Picture[];
