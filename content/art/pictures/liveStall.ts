import { at } from '../core';
import * as stall from '../liveStall';
import { centered, onPage, type Picture, stretched } from '../picture';

const ui = (name: string) => `activity/ui/liveStreaming_act/${name}`;

export default onPage('liveRoom', [
  stretched(ui('stall'), [64, 64, 64, 4], stall.stall),
  stretched(ui('lane'), [24, 24, 24, 24], stall.lane),
  centered(ui('tag'), 68, 40, stall.priceTag()),
  centered(ui('sold_out'), 120, 84, at(0, 0, stall.soldOut(), 0.84, -14)),
  centered(ui('cart'), 170, 130, at(-4, 12, stall.cart())),
  centered(ui('tomorrow'), 150, 120, stall.tomorrow()),
]) satisfies Picture[];
