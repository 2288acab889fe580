import { at } from '../core';
import * as stall from '../liveStall';
import { centeredPicture, type Picture, placeOnPage, stretchedPicture } from '../picture';

const uiPath = (name: string) => `activity/ui/liveStreaming_act/${name}`;

export default placeOnPage('liveRoom', [
  stretchedPicture(uiPath('stall'), [64, 64, 64, 4], stall.stall),
  stretchedPicture(uiPath('lane'), [24, 24, 24, 24], stall.goodsRow),
  centeredPicture(uiPath('tag'), 68, 40, stall.priceTag()),
  centeredPicture(uiPath('sold_out'), 120, 84, at(0, 0, stall.soldOut(), 0.84, -14)),
  centeredPicture(uiPath('cart'), 170, 130, at(-4, 12, stall.cart())),
  centeredPicture(uiPath('tomorrow'), 150, 120, stall.tomorrowsParcels()),
]) satisfies Picture[];
