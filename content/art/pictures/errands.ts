import { CARRIER_LOADS, CARRIER_SIZE } from '#define/CarrierLoads';
import { at, svg } from '../core';
import { ROAD, road, roadStrip } from '../errands';
import { extentOf } from '../extent';
import { carrierBehind, carrierFront } from '../loads';
import { type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `resources/ui/common/errand/${name}`;

/**
 * Picture of a carrier without transparent margin. Without the margins all carriers fit on one atlas page, so the next
 * carrier is available at once.
 */
function carrierPicture(name: string, drawing: string): Picture {
  const body = at(0, 0, drawing, CARRIER_SIZE.scale);
  const { left, top, width, height } = extentOf(body);
  return {
    path: uiPath(name),
    svg: svg(width, height, body, left, top),
    box: [
      -CARRIER_SIZE.width / 2 - left,
      CARRIER_SIZE.feet - CARRIER_SIZE.height - top,
      CARRIER_SIZE.width,
      CARRIER_SIZE.height,
    ],
  };
}

export default placeOnPage('errands', [
  picture(uiPath('road'), ROAD.width, ROAD.height, road()),
  picture(uiPath('strip'), ROAD.width, ROAD.strip, roadStrip()),
  picture(uiPath('goods'), 84, 84, at(42, 42, sticker('package', 66, 3))),
  ...CARRIER_LOADS.flatMap((_, size) => [
    carrierPicture(`behind${size}`, carrierBehind(size)),
    carrierPicture(`before${size}`, carrierFront(size)),
  ]),
]) satisfies Picture[];
