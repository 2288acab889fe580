import { dayOf, nextDay } from '#define/days';
import { OnNewDayP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { schedule } from './moments';
import type { Player } from './Player';
import { statePart } from './State';

type Step = (player: Player) => void;

const steps = {
  /** What the player is owed from before: since an update, or by something that ended without him. */
  arrears: [] as Step[],
  /** Once a day, on the first sign-in or at midnight for whoever is online: what counts by days begins anew. */
  newDay: [] as Step[],
  /** Right after it: what happens on each day that he is here, and counts for it. */
  today: [] as Step[],
  /** On each sign-in: what happened meanwhile. */
  coming: [] as Step[],
  leaving: [] as Step[],
};

/** Features hear who comes and goes: `onVisit('newDay', (player) => …)`. */
export const onVisit = (step: keyof typeof steps, run: Step): void => void steps[step].push(run);

/** A new day begins before the absence is worked out, so that what happened meanwhile counts for it. */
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
