import { CARRIER, LOADS } from '#define/Loads';
import { at } from '../core';
import { ROAD, road, roadStrip } from '../errands';
import { carrierBefore, carrierBehind } from '../loads';
import { onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const own = (name: string) => `resources/ui/common/errand/${name}`;

/** Beside the counts that players choose. */
const carrier = (name: string, drawing: string) =>
  picture(
    own(name),
    CARRIER.width,
    CARRIER.height,
    at(CARRIER.width / 2, CARRIER.height - CARRIER.feet, drawing, CARRIER.scale),
  );

export default onPage('errands', [
  picture(own('road'), ROAD.width, ROAD.height, road()),
  picture(own('strip'), ROAD.width, ROAD.strip, roadStrip()),
  picture(own('goods'), 84, 84, at(42, 42, sticker('package', 66, 3))),
  ...LOADS.flatMap((_, size) => [
    carrier(`behind${size}`, carrierBehind(size)),
    carrier(`before${size}`, carrierBefore(size)),
  ]),
]) satisfies Picture[];
