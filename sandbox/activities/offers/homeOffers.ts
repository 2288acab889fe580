import { dayOf } from '#define/days';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Pack } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

/** Gift offered on the player's home screen. */
interface HomeOffer extends Pack {
  /**
   * Whether the offer waits for a tap instead of opening by itself, because another one has already opened that day.
   */
  readonly isQuiet: boolean;
}

const homeOfferState = playerState('homeOffers', () => ({
  /** Count and time of the last offer for each occasion, by the occasion's name. */
  had: {} as Record<string, { count: number; dt: number }>,
  /** Gifts by activity code. */
  gifts: {} as Record<number, readonly HomeOffer[]>,
  /** Last day on which an offer opened by itself. */
  loudDay: 0,
}));

export const lastOfferOf = (player: Player, name: string) => homeOfferState(player).had[name] ?? { count: 0, dt: 0 };

/** Gifts that an activity offers the player now. */
export const homeOffersOf = (player: Player, code: Code): readonly HomeOffer[] =>
  (homeOfferState(player).gifts[code] ?? []).filter(({ endDt }) => endDt > player.now);

/** Records that an occasion was used, and adds its gifts if there are any. */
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
