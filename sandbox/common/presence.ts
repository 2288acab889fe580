import { HOUR } from '#define/Time';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';

const TURN = 2 * HOUR;
/** Ratio of robots that are online at any time. */
const SHARE = 0.3;

const turnOf = (now: number): number => Math.floor(now / TURN);
const isThere = (madeId: number, turn: number): boolean => seededRandom(madeId, turn, 'online').chance(SHARE);

/** Whether the player is online. Robots take turns. */
export const isOnline = (player: Player): boolean =>
  player.isRobot ? isThere(player.id, turnOf(player.now)) : player.client !== undefined;

const state = playerState('presence', (player) => ({ leftDt: player.now }));

onPlayerEvent('signOut', (player) => {
  state(player).leftDt = player.now;
});

/** Time at which the player went offline, in epoch seconds, or 0 while online. */
export function offlineTime(player: Player): number {
  if (isOnline(player)) return 0;
  if (!player.isRobot) return state(player).leftDt;
  let turn = turnOf(player.now);
  while (!isThere(player.id, turn - 1)) turn--;
  return turn * TURN;
}

/** Time at which other robots come online next, in epoch seconds. */
export const nextRobotChange = (now: number): number => (turnOf(now) + 1) * TURN;

/** Time from which a robot is online, in epoch seconds. Returns the current time if it is online now. */
export function nextOnlineTime(player: Player): number {
  let { now } = player;
  while (!isThere(player.id, turnOf(now))) now = nextRobotChange(now);
  return now;
}
