/*
 * Registers the gift pack activities, so that each one shows and sells the gifts that are
 * currently offered to the player. Both dataOf and the sales list start from homeOffersOf, which
 * keeps what the client sees in line with what can be bought. The activity table supplies the
 * goods and rewards of an offered gift, and the offer supplies its end and its quiet flag.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type AnyPackData, PACK_ACTIVITIES, type PackCode } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { endActivityRun } from '#sandbox/features/activity/runs';
import { homeOffersOf } from './homeOffers';

/** Returns the data of an activity's gifts for the client. The format depends on the activity. */
function dataOf(player: Player, code: PackCode): AnyPackData {
  const gifts = homeOffersOf(player, code);
  const commonData = {
    targeted: getPurchaseCounts(player, code).map((gift) => gift.code),
    extra: { quiet: gifts.filter(({ isQuiet }) => isQuiet).map((gift) => gift.code) },
  };
  if (code === Code.CareerGift) return commonData;
  // Turns the list into an object with the gift code as key, so gifts 1 and 2 become two entries
  // that each hold their own end.
  if (code === Code.PassGift)
    return { ...commonData, timeLimit: Object.fromEntries(gifts.map(({ code: key, endDt }) => [key, { endDt }])) };
  if (code === Code.NewRole || code === Code.NewRole1016)
    return { ...commonData, giftL: gifts.map((gift) => [gift.code, gift.endDt] as const) };
  if (code === Code.NoRechargeGift) return { ...commonData, giftL: gifts.map(({ endDt: dt }) => ({ dt })) };
  return { ...commonData, giftL: gifts.map(({ code: key, endDt: dt, hero = 0 }) => ({ code: key, dt, hero })) };
}

for (const code of PACK_ACTIVITIES) {
  registerActivity({
    code,
    dataOf: (player) => dataOf(player, code),
    // The offers are looked up on each call, so a gift that is no longer offered also disappears
    // from sale.
    offers: (player) => {
      const offeredCodes = new Set(homeOffersOf(player, code).map((gift) => gift.code));
      return rowsOf(code)
        .filter(([key]) => offeredCodes.has(key))
        .map(([key, goods, , rewards]) => ({
          key,
          goods,
          rewards,
          most: 1,
          // Each player can buy the career gift only once.
          ...(code === Code.CareerGift && { sold: (buyer: Player) => endActivityRun(buyer, code) }),
        }));
    },
  });
}
