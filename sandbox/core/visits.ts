import { dayOf, nextDay } from '#define/days';
import { OnNewDayP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { schedule } from './moments';
import type { Player } from './Player';
import { statePart } from './State';

type Step = (player: Player) => void;

const steps = {
  /**
   * On each sign-in, before all others: grants what the player is owed, because of an update or because something ended
   * during the absence.
   */
  arrears: [] as Step[],
  /** Once a day, at the first sign-in, or at midnight for online players: resets everything that is counted per day. */
  newDay: [] as Step[],
  /** Once a day, after the daily reset: for events that count on the new day, such as the sign-in itself. */
  today: [] as Step[],
  /** On each sign-in: handles what happened during the player's absence. */
  coming: [] as Step[],
  leaving: [] as Step[],
};

/** Registers a function for a player's sign-in, sign-out or new day: `onPlayerEvent('dayReset', (player) => …)`. */
export const onVisit = (step: keyof typeof steps, run: Step): void => void steps[step].push(run);

/**
 * Calls the hooks for a sign-in. A new day begins before the absence is handled, so that progress made during the
 * absence counts for the new day.
 */
export function come(player: Player): void {
  take(player, 'arrears');
  beginDay(player);
  take(player, 'coming');
}

export const leave = (player: Player): void => take(player, 'leaving');

const visits = statePart('visits', () => ({ lastDay: 0 }));

function beginDay(player: Player): void {
  const today = dayOf(player.now);
  if (visits(player).lastDay === today) return;
  visits(player).lastDay = today;
  take(player, 'newDay');
  take(player, 'today');
}

function take(player: Player, step: keyof typeof steps): void {
  for (const run of steps[step]) run(player);
}

schedule('newDay', nextDay, ({ turns }) => {
  turns.add('newDay', beginDay);
  turns.add('Telling of the day', (player) => player.tell(OnNewDayP_PlayerInfo_S2C, {}));
});
