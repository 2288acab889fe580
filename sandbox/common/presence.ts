import { HOUR } from '#define/Time';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';

const ROBOT_SHIFT_DURATION = 2 * HOUR;
/** Ratio of robots that are online at any time. */
const ONLINE_ROBOT_RATIO = 0.3;

const shiftOf = (now: number): number => Math.floor(now / ROBOT_SHIFT_DURATION);
const isRobotOnline = (robotId: number, shift: number): boolean =>
  seededRandom(robotId, shift, 'online').nextBoolean(ONLINE_ROBOT_RATIO);

/** Whether the player is online. Robots take turns. */
export const isOnline = (player: Player): boolean =>
  player.isRobot ? isRobotOnline(player.id, shiftOf(player.now)) : player.client !== undefined;

const presenceState = playerState('presence', (player) => ({ leftDt: player.now }));

onPlayerEvent('signOut', (player) => {
  presenceState(player).leftDt = player.now;
});

/** Time at which the player went offline, in epoch seconds, or 0 while online. */
export function offlineTime(player: Player): number {
  if (isOnline(player)) return 0;
  if (!player.isRobot) return presenceState(player).leftDt;
  let shift = shiftOf(player.now);
  while (!isRobotOnline(player.id, shift - 1)) shift--;
  return shift * ROBOT_SHIFT_DURATION;
}

/** Time at which other robots come online next, in epoch seconds. */
export const getNextShiftStart = (now: number): number => (shiftOf(now) + 1) * ROBOT_SHIFT_DURATION;

/** Time from which a robot is online, in epoch seconds. Returns the current time if it is online now. */
export function getNextOnlineTime(player: Player): number {
  let { now } = player;
  while (!isRobotOnline(player.id, shiftOf(now))) now = getNextShiftStart(now);
  return now;
}
