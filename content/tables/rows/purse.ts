import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { FOLLOWER_GIFT_CODE } from '#rules/activities/redeem';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, item } from '../items';
import { COMMUNITY_GIFTS } from './community';

/** Gift code that the announcement tells the players. */
export const GREETING_CODE = 'WANGWANG666';

/** Rows for activities with payments. The goods that players can buy there are defined elsewhere. */
export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.HangUpGain, undefined, {
      content: [
        [1, getGiftProductId(12), 0, HOUR],
        [2, getGiftProductId(18), 0, HOUR],
        [3, getGiftProductId(30), 0, 2 * HOUR],
      ],
    }),
    activityRows(Code.Redeem, [
      [GREETING_CODE, [diamonds(200), item('call', 3), item('hourglass', 2)]],
      [FOLLOWER_GIFT_CODE, COMMUNITY_GIFTS.account],
    ]),
    activityRows(Code.UserNameRecharge, [diamonds(200), item('call', 5), item('goldFrame')], { content: [[1, 100]] }),
  ]),
];
