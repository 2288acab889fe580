import { rows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, thing } from '../things';

/** The price falls with the number of buyers. Almost two hundred robots join in the course of the activity. */
export default [
  rows(ActivityRowsLO, [
    activityRows(Code.GroupBuying, [
      [
        1,
        [diamonds(600)],
        [thing('heartOfFire', 15), thing('redShard', 15), thing('treasureBox', 2), thing('torch', 3)],
        1,
        [
          [0, 10_000],
          [30, 9_000],
          [80, 8_000],
          [140, 7_000],
          [190, 6_000],
        ],
      ],
      [
        [11, giftOf(3), [thing('hourglass'), thing('steak', 5)], 1, 50],
        [12, giftOf(6), [thing('runeBag', 2), thing('yarn', 10)], 1, 100],
        [13, giftOf(18), [thing('treasureBox'), thing('redShard', 20)], 1, 170],
      ],
    ]),
  ]),
];
