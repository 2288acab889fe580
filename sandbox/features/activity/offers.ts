import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { calendarEntryOf } from '#rules/activities/calendar';
import { countPurchases, type Offer, type Order, sell } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { registerPaidOffers } from '../payment/registerPaidOffers';
import { type Activity, findActivity, type RequestArgs } from './registerActivity';
import { requireRun, runOf } from './runs';

/** Something that an activity sells, exchanges or gives away. Clients refer to the offer by its `key`. */
export interface ActivityOffer extends Omit<Offer, 'id' | 'costs'> {
  readonly key: number;
  /** Id of the same offer in another feature, if both share one purchase limit. */
  readonly id?: string;
  readonly costs?: Offer['costs'];
  /** Maximum number that a player can buy. If it is missing, there is no limit. */
  readonly most?: number;
  /** Period after which the player can buy `most` again. If it is missing, the limit applies to the whole run. */
  readonly period?: Period;
}

export function toOffer(
  code: Code,
  startDt: number,
  { key, costs = [], most, period, ...entry }: ActivityOffer,
): Offer {
  const limit = most === undefined ? undefined : { most, ...(period ? { period } : { since: startDt }) };
  return { id: `activity${code}/${key}`, name: calendarEntryOf(code)?.name, limit, ...entry, costs };
}

/**
 * Returns how often the player has bought each offer of the activity in this run. Offers that were never bought are
 * left out.
 */
export function getPurchaseCounts(player: Player, code: Code): { code: number; times: number }[] {
  const run = runOf(player, code);
  const entries = (run && findActivity(code)?.offers?.(player, run)) ?? [];
  return entries
    .map((entry) => ({ code: entry.key, times: countPurchases(player, toOffer(code, run!.startDt, entry)) }))
    .filter(({ times }) => times > 0);
}

export function findOffer(player: Player, code: Code, key: unknown): Offer | undefined {
  const { activity, run } = requireRun(player, code);
  const entry = activity.offers?.(player, run).find((each) => each.key === key);
  return entry && toOffer(code, run.startDt, entry);
}

/**
 * Buys an offer. The request contains the offer's key as `id`, the number to buy as `num`, and the number that the
 * player had already bought as `done`.
 */
export function sellEntry(player: Player, { code }: Activity, { id, ...order }: RequestArgs) {
  const offer = findOffer(player, code, id);
  if (!offer) throw new RequestError(ActivityError.NoSuchEntry);
  return sell(player, offer, { num: 1, ...(order as Order) });
}

registerPaidOffers(({ player, activityType, key }) =>
  activityType === undefined ? undefined : findOffer(player, activityType, Number(key)),
);
