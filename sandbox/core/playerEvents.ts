import { dayOf, nextDay } from '#define/days';
import { OnNewDayP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { recurringJob } from './JobScheduler';
import type { Player } from './Player';
import { playerState } from './State';

type Hook = (player: Player) => void;

const hooks = {
  /**
   * Functions that are called first on each sign-in. They grant what the player has missed because of an update, or
   * because something ended during the player's absence.
   */
  catchUp: [] as Hook[],
  /**
   * Functions that are called once a day: at midnight for online players, and at the first sign-in of the day for
   * others. They reset everything that is counted per day.
   */
  dayReset: [] as Hook[],
  /**
   * Functions that are called once a day, after those of `dayReset`. They count events for the new day, such as the
   * sign-in itself.
   */
  dayStart: [] as Hook[],
  /** Functions that are called last on each sign-in. They handle what happened during the player's absence. */
  signIn: [] as Hook[],
  signOut: [] as Hook[],
};

/** Registers a function for a player's sign-in, sign-out or new day: `onPlayerEvent('dayReset', (player) => …)`. */
export const onPlayerEvent = (event: keyof typeof hooks, hook: Hook): void => void hooks[event].push(hook);

/**
 * Calls the hooks for a sign-in. A new day begins before the absence is handled, so that progress made during the
 * absence counts for the new day.
 */
export function handleSignIn(player: Player): void {
  runHooks(player, 'catchUp');
  startNewDay(player);
  runHooks(player, 'signIn');
}

export const handleSignOut = (player: Player): void => runHooks(player, 'signOut');

const visitState = playerState('visits', () => ({ lastDay: 0 }));

function startNewDay(player: Player): void {
  const today = dayOf(player.now);
  if (visitState(player).lastDay === today) return;
  visitState(player).lastDay = today;
  runHooks(player, 'dayReset');
  runHooks(player, 'dayStart');
}

function runHooks(player: Player, event: keyof typeof hooks): void {
  for (const hook of hooks[event]) hook(player);
}

recurringJob('newDay', nextDay, ({ playerQueue }) => {
  playerQueue.add('newDay', startNewDay);
  playerQueue.add('push of the new day', (player) => player.push(OnNewDayP_PlayerInfo_S2C, {}));
});
