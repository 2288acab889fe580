/*
 * Builds the rows for three activities that reward players for paying. The rewards are nested
 * tuples whose layout differs from one activity to the next, so the position of a value decides
 * its meaning.
 */
import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, item } from '../items';

/**
 * Both sets of `OpenServerRecharge` have the same six steps, from 0 to 198, and the same last
 * numbers; only the rewards differ. Change a step in both sets to keep them equal.
 * `RechargeTargetDay` passes its data as `content` instead of as rows. There the first number
 * counts the entries and the second is the target, and they differ from the fourth entry on, which
 * has the target 5.
 */
export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.WishGifts, [
      [
        [1, getGiftProductId(6), [item('runeBag', 4), item('steak', 10)], 2],
        [2, getGiftProductId(30), [item('heartOfFire', 20), item('relicBox', 2)], 1],
      ],
      [
        [30, [diamonds(30), item('goldCoin', 2)]],
        [98, [diamonds(60), item('medal', 10)]],
        [198, [diamonds(120), item('legendShard', 2)]],
      ],
    ]),
    // Rewards for payments. They alternate between two sets: gear for heroes, and items for their leader.
    activityRows(Code.OpenServerRecharge, [
      0,
      [
        [
          1,
          [
            [1, 0, [diamonds(20)], 1],
            [2, 6, [item('runeBag', 3)], 1],
            [3, 18, [item('coin', 5)], 1],
            [4, 45, [item('relicBox', 2)], 2],
            [5, 98, [item('runeBag', 6)], 2],
            [6, 198, [item('relicBox', 3), item('legendShard', 2)], 3],
          ],
        ],
        [
          2,
          [
            [1, 0, [diamonds(20)], 1],
            [2, 6, [item('medal', 5)], 1],
            [3, 18, [item('scroll', 5)], 1],
            [4, 45, [item('heartOfFire', 10)], 2],
            [5, 98, [item('medal', 10)], 2],
            [6, 198, [item('heartOfFire', 20), item('legendShard', 2)], 3],
          ],
        ],
      ],
    ]),
    activityRows(Code.RechargeTargetDay, undefined, {
      content: [
        0,
        [
          [1, 1, [diamonds(50)]],
          [2, 2, [item('torch', 3)]],
          [3, 3, [item('hourglass', 3)]],
          [4, 5, [item('goldCoin', 3)]],
          [5, 7, [item('legendShard')]],
        ],
      ],
    }),
  ]),
];
