import { at, path } from '../core';
import { centeredPicture, type Picture, placeOnPage } from '../picture';
import * as bed from '../pillowFight';
import { sticker } from '../stickers';

/** Rocket that points up. */
const rocket = at(0, 0, sticker('rocket', 96, 4), 1, -45);

export default placeOnPage('guild_war', [
  centeredPicture('guild_war/ui/rocket', 130, 150, path('M-12 44L0 74L12 44Z', '#FFC23D') + rocket),
  centeredPicture('guild_war/ui/strip', 604, 190, bed.quiltStrip(600, 186)),
  centeredPicture('guild_war/ui/pennants', 148, 84, bed.pennants()),
  ...[0, 1, 2].map((i) => centeredPicture(`guild_war/ui/lane${i + 1}`, 172, 186, bed.laneMap(i))),
]) satisfies Picture[];
