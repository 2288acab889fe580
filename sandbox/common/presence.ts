import { HOUR } from '#define/Time';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';

const ROBOT_SHIFT_DURATION = 2 * HOUR;
/** Share of all robots that are online at the same time, from 0 to 1. */
const ONLINE_ROBOT_RATIO = 0.3;

const shiftOf = (now: number): number => Math.floor(now / ROBOT_SHIFT_DURATION);
const isRobotOnline = (robotId: number, shift: number): boolean =>
  seededRandom(robotId, shift, 'online').nextBoolean(ONLINE_ROBOT_RATIO);

/** Whether the player is online. Robots take turns being online. */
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

/** Returns the time at which the next group of robots comes online, in epoch seconds. */
export const getNextShiftStart = (now: number): number => (shiftOf(now) + 1) * ROBOT_SHIFT_DURATION;

/**
 * Returns the next time at which a robot is online, in epoch seconds. This is the current time if the robot is online
 * now.
 */
export function getNextOnlineTime(player: Player): number {
  let { now } = player;
  while (!isRobotOnline(player.id, shiftOf(now))) now = getNextShiftStart(now);
  return now;
}
