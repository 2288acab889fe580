import { at } from '../core';
import * as stall from '../liveStall';
import { centered, onPage, type Picture, stretched } from '../picture';

const uiPath = (name: string) => `activity/ui/liveStreaming_act/${name}`;

export default onPage('liveRoom', [
  stretched(uiPath('stall'), [64, 64, 64, 4], stall.stall),
  stretched(uiPath('lane'), [24, 24, 24, 24], stall.lane),
  centered(uiPath('tag'), 68, 40, stall.priceTag()),
  centered(uiPath('sold_out'), 120, 84, at(0, 0, stall.soldOut(), 0.84, -14)),
  centered(uiPath('cart'), 170, 130, at(-4, 12, stall.cart())),
  centered(uiPath('tomorrow'), 150, 120, stall.tomorrow()),
]) satisfies Picture[];
