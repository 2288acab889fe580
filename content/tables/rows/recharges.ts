import { rows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, thing } from '../things';

export default [
  rows(ActivityRowsLO, [
    activityRows(Code.WishGifts, [
      [
        [1, giftOf(6), [thing('runeBag', 4), thing('steak', 10)], 2],
        [2, giftOf(30), [thing('heartOfFire', 20), thing('treasureBox', 2)], 1],
      ],
      [
        [30, [diamonds(30), thing('goldCoin', 2)]],
        [98, [diamonds(60), thing('medal', 10)]],
        [198, [diamonds(120), thing('legendShard', 2)]],
      ],
    ]),
    // Two cycles alternate: gear for heroes, and items for their leader.
    activityRows(Code.OpenServerRecharge, [
      0,
      [
        [
          1,
          [
            [1, 0, [diamonds(20)], 1],
            [2, 6, [thing('runeBag', 3)], 1],
            [3, 18, [thing('coin', 5)], 1],
            [4, 45, [thing('treasureBox', 2)], 2],
            [5, 98, [thing('runeBag', 6)], 2],
            [6, 198, [thing('treasureBox', 3), thing('legendShard', 2)], 3],
          ],
        ],
        [
          2,
          [
            [1, 0, [diamonds(20)], 1],
            [2, 6, [thing('medal', 5)], 1],
            [3, 18, [thing('scroll', 5)], 1],
            [4, 45, [thing('heartOfFire', 10)], 2],
            [5, 98, [thing('medal', 10)], 2],
            [6, 198, [thing('heartOfFire', 20), thing('legendShard', 2)], 3],
          ],
        ],
      ],
    ]),
    activityRows(Code.RechargeTargetDay, undefined, {
      content: [
        0,
        [
          [1, 1, [diamonds(50)]],
          [2, 2, [thing('torch', 3)]],
          [3, 3, [thing('hourglass', 3)]],
          [4, 5, [thing('goldCoin', 3)]],
          [5, 7, [thing('legendShard')]],
        ],
      ],
    }),
  ]),
];
