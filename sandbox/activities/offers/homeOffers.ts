import { dayOf } from '#define/days';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Pack } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

/** Gift offered on the player's home screen. */
interface HomeOffer extends Pack {
  /** Whether the offer waits for a tap instead of opening by itself. Only the first offer of a day opens by itself. */
  readonly isQuiet: boolean;
}

const homeOfferState = playerState('homeOffers', () => ({
  /**
   * Last offer that each trigger has made, by the trigger's name. `count` is the result of `countDue` for this offer,
   * and `dt` is the time of the offer in epoch seconds.
   */
  had: {} as Record<string, { count: number; dt: number }>,
  /** Offered gifts, by activity code. */
  gifts: {} as Record<number, readonly HomeOffer[]>,
  /** Number of the last day on which an offer opened without a tap. */
  loudDay: 0,
}));

export const lastOfferOf = (player: Player, name: string) => homeOfferState(player).had[name] ?? { count: 0, dt: 0 };

/** Gifts that an activity offers the player now. */
export const homeOffersOf = (player: Player, code: Code): readonly HomeOffer[] =>
  (homeOfferState(player).gifts[code] ?? []).filter(({ endDt }) => endDt > player.now);

/** Records that a trigger has made an offer, and adds the offered gifts. */
export function recordOffer(
  player: Player,
  code: Code,
  { name, due, packs }: { name: string; due: number; packs?: readonly Pack[] },
): void {
  const state = homeOfferState(player);
  state.had[name] = { count: due, dt: player.now };
  if (!packs) return;
  const today = dayOf(player.now);
  const isQuiet = state.loudDay === today;
  const otherGifts = homeOffersOf(player, code).filter((other) => packs.every((pack) => pack.code !== other.code));
  state.gifts[code] = [...otherGifts, ...packs.map((pack) => ({ ...pack, isQuiet }))];
  state.loudDay = today;
}
