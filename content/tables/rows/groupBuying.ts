import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, item } from '../items';

/**
 * Rows for group buying. The price falls with the number of buyers. Almost two hundred simulated buyers join in the
 * course of the activity.
 */
export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.GroupBuying, [
      [
        1,
        [diamonds(600)],
        [item('heartOfFire', 15), item('redShard', 15), item('relicBox', 2), item('torch', 3)],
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
        [11, getGiftProductId(3), [item('hourglass'), item('steak', 5)], 1, 50],
        [12, getGiftProductId(6), [item('runeBag', 2), item('yarn', 10)], 1, 100],
        [13, getGiftProductId(18), [item('relicBox'), item('redShard', 20)], 1, 170],
      ],
    ]),
  ]),
];
