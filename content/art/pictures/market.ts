import { gradient, ink, path } from '../core';
import * as market from '../market';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/122/${name}`;

const arrow = path('M-24 -9H4V-22L28 0L4 22V9H-24Z', gradient(['#FFE98A', '#FDB022']), ink(4));

/** Pictures of the market stalls. Each stall has an atlas page of its own, which loads with the stall's window. */
export default [
  ...Object.entries(market.STALLS).flatMap(([name, stall]) =>
    placeOnPage(`market_${name}`, [picture(uiPath(name), 700, 228, market.stall(700, 228, stall), 10)]),
  ),
  ...placeOnPage('moonlight', [tallScene('shop/ui/moonlight', 1280, market.moonlight())]),
  centeredPicture(uiPath('arrow'), 64, 54, arrow),
] satisfies Picture[];
