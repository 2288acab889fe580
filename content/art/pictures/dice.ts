import { at } from '../core';
import * as park from '../park';
import { centered, onPage, type Picture, picture } from '../picture';
import { die } from '../playThings';
import { sticker } from '../stickers';

const ui = (name: string) => `activity/ui/343/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 300;

export default onPage('park', [
  picture(ui('park'), 720, 1290 + ABOVE, at(0, ABOVE, park.park(ABOVE))),
  ...(['plain', 'walked', 'start'] as const).map((look) => centered(ui(look), 76, 60, at(0, -3, park.stone(look)))),
  centered(ui('plate'), 100, 44, park.startPlate()),
  centered(ui('napper'), 210, 130, park.napper()),
  centered(ui('diver'), 160, 230, at(0, 105, park.diver(), 0.74)),
  centered(ui('ripples'), 220, 90, at(0, 20, park.ripples())),
  centered(ui('shadow'), 90, 28, park.shadow()),
  ...[1, 2, 3, 4, 5, 6].map((num) => centered(ui(`die${num}`), 84, 84, at(0, -5, die(num), 0.6))),
  centered(ui('ui/tent'), 84, 96, park.building('circus-tent')),
  centered(ui('ui/wheel'), 84, 96, park.building('ferris-wheel')),
  centered(ui('ui/shop'), 84, 96, park.building('convenience-store')),
  centered(ui('market'), 70, 70, sticker('shopping-bags', 58)),
]) satisfies Picture[];
