import { dayOf } from '#define/days';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Pack } from '#rules/activities/packs';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

/** Something that was offered to the player at home. */
interface Brought extends Pack {
  /** Another offer has opened by itself that day: this one waits for a tap. */
  readonly isQuiet: boolean;
}

const parts = statePart('homeOffers', () => ({
  /** By the names of the occasions: how far the player has had each, and since when. */
  had: {} as Record<string, { count: number; dt: number }>,
  /** By activity. */
  gifts: {} as Record<number, readonly Brought[]>,
  /** The last day on which one has opened by itself. */
  loudDay: 0,
}));

export const hadOf = (player: Player, name: string) => parts(player).had[name] ?? { count: 0, dt: 0 };

/** What an activity offers the player now. */
export const broughtOf = (player: Player, code: Code): readonly Brought[] =>
  (parts(player).gifts[code] ?? []).filter(({ endDt }) => endDt > player.now);

/** Without gifts it is only noted that the occasion has come. */
export function bring(
  player: Player,
  code: Code,
  { name, due, packs }: { name: string; due: number; packs?: readonly Pack[] },
): void {
  const state = parts(player);
  state.had[name] = { count: due, dt: player.now };
  if (!packs) return;
  const today = dayOf(player.now);
  const isQuiet = state.loudDay === today;
  const others = broughtOf(player, code).filter((other) => packs.every((pack) => pack.code !== other.code));
  state.gifts[code] = [...others, ...packs.map((pack) => ({ ...pack, isQuiet }))];
  state.loudDay = today;
}
