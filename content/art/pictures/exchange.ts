import { characterOf } from '../../characters/roster';
import { at } from '../core';
import * as exchange from '../exchange';
import { cheeringFigure } from '../heads';
import { centeredPicture, type Picture, picture } from '../picture';

const uiPath = (name: string) => `touchGold/ui/${name}`;

/** Pictures for the exchange of diamonds for food. */
export default [
  picture(uiPath('land'), 636, 692, exchange.scaleBackground()),
  centeredPicture(uiPath('pan'), 470, 260, at(0, 60, exchange.pan())),
  centeredPicture(uiPath('sitter'), 300, 380, at(14, 160, exchange.corgiOnScale(false), 1.16)),
  centeredPicture(uiPath('scale'), 610, 330, at(0, 17, exchange.kitchenScale())),
  centeredPicture(uiPath('needle'), 50, 200, exchange.needle()),
  centeredPicture(uiPath('axle'), 56, 56, exchange.axle()),
  centeredPicture(uiPath('luck'), 70, 70, at(0, 10, exchange.corgiHead(), 0.38)),
  centeredPicture(
    uiPath('buyer'),
    200,
    200,
    at(0, 90, cheeringFigure(characterOf('husky_frost'), exchange.diamondIcon()), 0.64),
  ),
  centeredPicture(
    uiPath('eater'),
    200,
    200,
    at(0, 90, cheeringFigure(characterOf('poodle_sweet'), exchange.foodIcon()), [-0.64, 0.64]),
  ),
  centeredPicture(uiPath('full'), 500, 400, at(0, 145, exchange.leftovers())),
] satisfies Picture[];
