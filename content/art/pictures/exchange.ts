import { characterOf } from '../../characters/roster';
import { at } from '../core';
import * as exchange from '../exchange';
import { cheering } from '../heads';
import { centered, type Picture, picture } from '../picture';

const uiPath = (name: string) => `touchGold/ui/${name}`;

/** Exchange of diamonds for food. */
export default [
  picture(uiPath('land'), 636, 692, exchange.land()),
  centered(uiPath('pan'), 470, 260, at(0, 60, exchange.pan())),
  centered(uiPath('sitter'), 300, 380, at(14, 160, exchange.corgiOnScale(false), 1.16)),
  centered(uiPath('scale'), 610, 330, at(0, 17, exchange.scale())),
  centered(uiPath('needle'), 50, 200, exchange.needle()),
  centered(uiPath('axle'), 56, 56, exchange.axle()),
  centered(uiPath('luck'), 70, 70, at(0, 10, exchange.corgiHead(), 0.38)),
  centered(uiPath('buyer'), 200, 200, at(0, 90, cheering(characterOf('husky_frost'), exchange.gem()), 0.64)),
  centered(uiPath('eater'), 200, 200, at(0, 90, cheering(characterOf('poodle_sweet'), exchange.meal()), [-0.64, 0.64])),
  centered(uiPath('full'), 500, 400, at(0, 145, exchange.leftovers())),
] satisfies Picture[];
