import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { lineOf } from '#rules/activities/calendar';
import { type Offer, type Order, sell, soldTo } from '#sandbox/common/sales';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { ActivityError } from '#sandbox/refusals/activity';
import { onSale } from '../payment/onSale';
import { type Activity, type Args, findActivity } from './activity';
import { runOf, takePart } from './runs';

/** An entry of what an activity sells, swaps or gives away: the client names it by its key. */
export interface Entry extends Omit<Offer, 'id' | 'costs'> {
  readonly key: number;
  /** That of somebody else's offer, for one that both sell: it has one limit. */
  readonly id?: string;
  readonly costs?: Offer['costs'];
  /** How many a player may have in a run, or in each period of it. Without it there is no limit. */
  readonly most?: number;
  readonly period?: Period;
}

export function toOffer(code: Code, startDt: number, { key, costs = [], most, period, ...entry }: Entry): Offer {
  const limit = most === undefined ? undefined : { most, ...(period ? { period } : { since: startDt }) };
  return { id: `activity${code}/${key}`, name: lineOf(code)?.name, limit, ...entry, costs };
}

/** What the client reads of the player: how often he has had each entry. Those that he hasn't had are missing. */
export function timesOf(player: Player, code: Code): { code: number; times: number }[] {
  const run = runOf(player, code);
  const entries = (run && findActivity(code)?.offers?.(player, run)) ?? [];
  return entries
    .map((entry) => ({ code: entry.key, times: soldTo(player, toOffer(code, run!.startDt, entry)) }))
    .filter(({ times }) => times > 0);
}

export function findOffer(player: Player, code: Code, key: unknown): Offer | undefined {
  const { activity, run } = takePart(player, code);
  const entry = activity.offers?.(player, run).find((each) => each.key === key);
  return entry && toOffer(code, run.startDt, entry);
}

/** Sells, swaps or gives what a request names by `id`: `num` of them, of which the player had `done` before. */
export function sellEntry(player: Player, { code }: Activity, { id, ...order }: Args) {
  const offer = findOffer(player, code, id);
  if (!offer) throw new Refusal(ActivityError.NoSuchEntry);
  return sell(player, offer, { num: 1, ...(order as Order) });
}

onSale(({ player, activityType, key }) =>
  activityType === undefined ? undefined : findOffer(player, activityType, Number(key)),
);
