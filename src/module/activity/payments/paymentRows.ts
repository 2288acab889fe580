import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';
import { createRechargeDayRows, createTotalRechargeRows, createWishGiftRows } from './rechargeRows';
import { createWeekCardRows, createWeekGiftRows } from './weekRows';

/** Functions that create the rows of a payment page, by activity code. */
const ROW_BUILDERS = {
  [Code.WeekCard]: () => sortRows(createWeekCardRows(Code.WeekCard)),
  [Code.HalloweenWeekCard]: () => sortRows(createWeekCardRows(Code.HalloweenWeekCard)),
  [Code.WeekGift]: () => sortRows(createWeekGiftRows()),
  [Code.WishGifts]: createWishGiftRows,
  [Code.OpenServerRecharge]: createTotalRechargeRows,
  [Code.RechargeTargetDay]: createRechargeDayRows,
} satisfies { [code in Code]?: () => ActivityRow[] };
export type PaymentCode = keyof typeof ROW_BUILDERS;

/** Returns the rows of a page, or an empty list if the page has no activity code yet. */
export const paymentRows = (code: PaymentCode): ActivityRow[] => ROW_BUILDERS[code]?.() ?? [];

export const hasClaimable = (code: PaymentCode): boolean =>
  paymentRows(code).some(({ status }) => status === REWARD_STATUS.AVAILABLE);
