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
        [1, [diamonds(60), thing('yarn', 10)]],
        [2, [thing('goldCoin', 2)]],
        [3, [thing('runeBag', 4)]],
        [4, [diamonds(60), thing('hourglass', 2)]],
        [5, [thing('treasureBox', 2)]],
        [6, [thing('heartOfFire', 8)]],
        [7, [diamonds(60), thing('legendShard')]],
      ],
      giftOf(18),
    ]),
    activityRows(Code.HalloweenWeekCard, [
      0,
      [
        [1, [diamonds(60), thing('lantern')]],
        [2, [thing('medal', 5)]],
        [3, [thing('scroll', 4)]],
        [4, [diamonds(60), thing('lantern')]],
        [5, [thing('runeBag', 4)]],
        [6, [thing('treasureBox', 2)]],
        [7, [diamonds(60), thing('lantern')]],
      ],
      giftOf(18),
    ]),
    activityRows(Code.WeekGift, [
      [1, 0, [diamonds(30), thing('torch')]],
      [2, giftOf(1), [thing('torch', 3)]],
      [3, giftOf(3), [thing('hourglass', 2)]],
      [4, giftOf(6), [thing('runeBag', 4), thing('coin', 3)]],
      [5, giftOf(6), [thing('medal', 5), thing('scroll', 4)]],
      [6, giftOf(12), [thing('heartOfFire', 12), thing('goldCoin')]],
      [7, giftOf(18), [thing('treasureBox', 2), thing('legendShard')]],
    ]),
  ]),
];
