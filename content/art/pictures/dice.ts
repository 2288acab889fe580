import { at } from '../core';
import * as park from '../park';
import { centered, onPage, type Picture, picture } from '../picture';
import { die } from '../playThings';
import { sticker } from '../stickers';

const uiPath = (name: string) => `activity/ui/343/${name}`;

/** Extra sky for tall screens. */
const EXTRA_HEIGHT = 300;

export default onPage('park', [
  picture(uiPath('park'), 720, 1290 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, park.park(EXTRA_HEIGHT))),
  ...(['plain', 'walked', 'start'] as const).map((state) =>
    centered(uiPath(state), 76, 60, at(0, -3, park.stone(state))),
  ),
  centered(uiPath('plate'), 100, 44, park.startPlate()),
  centered(uiPath('napper'), 210, 130, park.napper()),
  centered(uiPath('diver'), 160, 230, at(0, 105, park.diver(), 0.74)),
  centered(uiPath('ripples'), 220, 90, at(0, 20, park.ripples())),
  centered(uiPath('shadow'), 90, 28, park.shadow()),
  ...[1, 2, 3, 4, 5, 6].map((num) => centered(uiPath(`die${num}`), 84, 84, at(0, -5, die(num), 0.6))),
  centered(uiPath('ui/tent'), 84, 96, park.building('circus-tent')),
  centered(uiPath('ui/wheel'), 84, 96, park.building('ferris-wheel')),
  centered(uiPath('ui/shop'), 84, 96, park.building('convenience-store')),
  centered(uiPath('market'), 70, 70, sticker('shopping-bags', 58)),
]) satisfies Picture[];
