import { rows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { activityRows } from '../activityRows';
import { toysOf } from '../gear';
import { diamonds, thing } from '../things';

const [BEAR] = toysOf(5);

export default [
  rows(ActivityRowsLO, [
    // Weekly gifts for diamonds
    activityRows(Code.DiamondGifts, [
      [1, [thing('coin', 5), thing('yarn', 5)], [diamonds(150)], 2, '玩具礼包'],
      // Contains no hourglass: with two of these packs, new players could buy four hours of idle rewards.
      [2, [thing('torch', 4), thing('bigTorch', 2)], [diamonds(150)], 2, '出征礼包'],
      [3, [thing('runeBag', 8)], [diamonds(240)], 1, '符文礼包'],
      [4, [thing('treasureBox', 3)], [diamonds(300)], 1, '神器礼包'],
    ]),
    // Paid with candy
    activityRows(Code.ExchangeShop, [
      [1, [thing('steak', 5)], [thing('candy')], 4],
      [2, [thing('redShard', 5)], [thing('candy', 2)], 3],
      [3, [thing('goldCoin')], [thing('candy', 2)], 3],
      [4, [thing('dragonTorch')], [thing('candy')], 3],
      [5, [BEAR], [thing('candy', 6)], 1],
      [6, [thing('roseFrame')], [thing('candy', 12)], 1],
      [7, [thing('dragonFace')], [thing('candy', 12)], 1],
    ]),
    // Paid with surplus upgrade materials
    activityRows(Code.ExchangeShop1122, [
      [1, [thing('coin')], [thing('stone', 100)], 5],
      [2, [thing('torch')], [thing('bone', 200)], 5],
      [3, [thing('yarn', 2)], [thing('meat', 60)], 5],
      [4, [thing('runeBag')], [thing('stone', 150)], 5],
      [5, [thing('treasureBox')], [thing('meat', 200)], 3],
    ]),
    // Paid with pumpkin lanterns
    activityRows(Code.FestivalEnvoy, [
      [1, [thing('steak', 8)], [thing('lantern')], 4],
      [2, [thing('medal', 5)], [thing('lantern')], 3],
      [3, [thing('scroll', 5)], [thing('lantern')], 3],
      [4, [thing('heartOfFire', 5)], [thing('lantern', 2)], 2],
    ]),
    activityRows(Code.HalloweenExchangeShop, [
      [1, [thing('redShard', 5)], [thing('lantern')], 4],
      [2, [thing('yarn', 5)], [thing('lantern')], 3],
      [3, [thing('goldCoin')], [thing('lantern', 2)], 2],
      [4, [thing('legendShard')], [thing('lantern', 4)], 1],
      [5, [thing('phoenixFace')], [thing('lantern', 6)], 1],
    ]),
    activityRows(Code.FestivalExchangeShop, [
      [1, [thing('steak', 5)], [thing('candy')], 4],
      [2, [thing('yarn', 3)], [thing('candy')], 3],
      [3, [thing('runeBag', 3)], [thing('candy', 2)], 3],
      [4, [thing('legendShard')], [thing('candy', 5)], 1],
      [5, [thing('cake')], [thing('candy')], 3],
    ]),
  ]),
];
