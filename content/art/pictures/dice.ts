import { die } from '../boardGamePieces';
import { at } from '../core';
import * as park from '../parkBackground';
import { centeredPicture, type Picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/343/${name}`;

export default placeOnPage('park', [
  tallScene(uiPath('park'), 1290, park.parkBackground()),
  ...(['plain', 'walked', 'start'] as const).map((state) =>
    centeredPicture(uiPath(state), 76, 60, at(0, -3, park.pathStone(state))),
  ),
  centeredPicture(uiPath('plate'), 100, 44, park.startPlate()),
  centeredPicture(uiPath('napper'), 210, 130, park.sleepingDog()),
  centeredPicture(uiPath('diver'), 160, 230, at(0, 105, park.swimmingDog(), 0.74)),
  centeredPicture(uiPath('ripples'), 220, 90, at(0, 20, park.ripples())),
  centeredPicture(uiPath('shadow'), 90, 28, park.shadow()),
  ...[1, 2, 3, 4, 5, 6].map((num) => centeredPicture(uiPath(`die${num}`), 84, 84, at(0, -5, die(num), 0.6))),
  centeredPicture(uiPath('ui/tent'), 84, 96, park.parkBuilding('circus-tent')),
  centeredPicture(uiPath('ui/wheel'), 84, 96, park.parkBuilding('ferris-wheel')),
  centeredPicture(uiPath('ui/shop'), 84, 96, park.parkBuilding('convenience-store')),
  centeredPicture(uiPath('market'), 70, 70, sticker('shopping-bags', 58)),
]) satisfies Picture[];
