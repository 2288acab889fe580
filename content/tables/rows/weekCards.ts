import { rows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, thing } from '../things';

export default [
  rows(ActivityRowsLO, [
    activityRows(Code.WeekCard, [
      0,
      [
        [1, [diamonds(100), thing('torch', 2)]],
        [2, [thing('goldCoin', 2)]],
        [3, [thing('runeBag', 5)]],
        [4, [diamonds(100), thing('hourglass', 2)]],
        [5, [thing('treasureBox', 3)]],
        [6, [thing('heartOfFire', 8)]],
        [7, [diamonds(100), thing('legendShard', 2)]],
      ],
      giftOf(18),
    ]),
    activityRows(Code.HalloweenWeekCard, [
      0,
      [
        [1, [diamonds(100), thing('lantern', 3)]],
        [2, [thing('medal', 8)]],
        [3, [thing('scroll', 6)]],
        [4, [diamonds(100), thing('lantern', 3)]],
        [5, [thing('runeBag', 6)]],
        [6, [thing('treasureBox', 3)]],
        [7, [diamonds(100), thing('lantern', 4)]],
      ],
      giftOf(18),
    ]),
    activityRows(Code.WeekGift, [
      [1, 0, [diamonds(30), thing('torch')]],
      [2, giftOf(1), [thing('torch', 3)]],
      [3, giftOf(3), [thing('hourglass', 2)]],
      [4, giftOf(6), [thing('runeBag', 6), thing('coin', 3)]],
      [5, giftOf(6), [thing('medal', 8), thing('scroll', 5)]],
      [6, giftOf(12), [thing('heartOfFire', 12), thing('goldCoin')]],
      [7, giftOf(18), [thing('treasureBox', 5), thing('legendShard')]],
    ]),
  ]),
];
