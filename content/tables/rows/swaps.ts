import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { activityRows } from '../activityRows';
import { toysOfQuality } from '../gear';
import { diamonds, item } from '../items';

const [TEDDY_BEAR] = toysOfQuality(5);

export default [
  tableRows(ActivityRowsLO, [
    // Gifts that players can buy every week with diamonds.
    activityRows(Code.DiamondGifts, [
      [1, [item('coin', 5), item('yarn', 5)], [diamonds(150)], 2, '玩具礼包'],
      // This pack contains no hourglass. Players can buy two of these packs, and two hourglasses would give new players
      // four hours of idle rewards.
      [2, [item('torch', 4), item('bigTorch', 2)], [diamonds(150)], 2, '出征礼包'],
      [3, [item('runeBag', 8)], [diamonds(240)], 1, '符文礼包'],
      [4, [item('relicBox', 3)], [diamonds(300)], 1, '神器礼包'],
    ]),
    // Exchanges that players pay for with candy.
    activityRows(Code.ExchangeShop, [
      [1, [item('steak', 5)], [item('candy')], 4],
      [2, [item('redShard', 5)], [item('candy', 2)], 3],
      [3, [item('goldCoin')], [item('candy', 2)], 3],
      [4, [item('dragonTorch')], [item('candy')], 3],
      [5, [TEDDY_BEAR], [item('candy', 6)], 1],
      [6, [item('roseFrame')], [item('candy', 12)], 1],
      [7, [item('dragonFace')], [item('candy', 12)], 1],
    ]),
    // Exchanges that players pay for with surplus upgrade materials.
    activityRows(Code.ExchangeShop1122, [
      [1, [item('coin')], [item('stone', 100)], 5],
      [2, [item('torch')], [item('bone', 200)], 5],
      [3, [item('yarn', 2)], [item('meat', 60)], 5],
      [4, [item('runeBag')], [item('stone', 150)], 5],
      [5, [item('relicBox')], [item('meat', 200)], 3],
    ]),
    // Exchanges that players pay for with pumpkin lanterns.
    activityRows(Code.FestivalEnvoy, [
      [1, [item('steak', 8)], [item('lantern')], 4],
      [2, [item('medal', 5)], [item('lantern')], 3],
      [3, [item('scroll', 5)], [item('lantern')], 3],
      [4, [item('heartOfFire', 5)], [item('lantern', 2)], 2],
    ]),
    activityRows(Code.HalloweenExchangeShop, [
      [1, [item('redShard', 5)], [item('lantern')], 4],
      [2, [item('yarn', 5)], [item('lantern')], 3],
      [3, [item('goldCoin')], [item('lantern', 2)], 2],
      [4, [item('legendShard')], [item('lantern', 4)], 1],
      [5, [item('phoenixFace')], [item('lantern', 6)], 1],
    ]),
    activityRows(Code.FestivalExchangeShop, [
      [1, [item('steak', 5)], [item('candy')], 4],
      [2, [item('yarn', 3)], [item('candy')], 3],
      [3, [item('runeBag', 3)], [item('candy', 2)], 3],
      [4, [item('legendShard')], [item('candy', 5)], 1],
      [5, [item('cake')], [item('candy')], 3],
    ]),
  ]),
];
