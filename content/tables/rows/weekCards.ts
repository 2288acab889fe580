import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, item } from '../items';

export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.WeekCard, [
      0,
      [
        [1, [diamonds(60), item('yarn', 10)]],
        [2, [item('goldCoin', 2)]],
        [3, [item('runeBag', 4)]],
        [4, [diamonds(60), item('hourglass', 2)]],
        [5, [item('relicBox', 2)]],
        [6, [item('heartOfFire', 8)]],
        [7, [diamonds(60), item('legendShard')]],
      ],
      getGiftProductId(18),
    ]),
    activityRows(Code.HalloweenWeekCard, [
      0,
      [
        [1, [diamonds(60), item('lantern')]],
        [2, [item('medal', 5)]],
        [3, [item('scroll', 4)]],
        [4, [diamonds(60), item('lantern')]],
        [5, [item('runeBag', 4)]],
        [6, [item('relicBox', 2)]],
        [7, [diamonds(60), item('lantern')]],
      ],
      getGiftProductId(18),
    ]),
    activityRows(Code.WeekGift, [
      [1, 0, [diamonds(30), item('torch')]],
      [2, getGiftProductId(1), [item('torch', 3)]],
      [3, getGiftProductId(3), [item('hourglass', 2)]],
      [4, getGiftProductId(6), [item('runeBag', 4), item('coin', 3)]],
      [5, getGiftProductId(6), [item('medal', 5), item('scroll', 4)]],
      [6, getGiftProductId(12), [item('heartOfFire', 12), item('goldCoin')]],
      [7, getGiftProductId(18), [item('relicBox', 2), item('legendShard')]],
    ]),
  ]),
];
