import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { eachSecond } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type Guild, getGuildForUpdate, guildMembership, memberIdsOf } from './guilds';

type RobotAction = (guild: Guild, member: Player, time: number) => void;

const robotActions: RobotAction[] = [];
const resultPushers: ((world: World, guild: Guild) => void)[] = [];

/**
 * Registers an action that every robot in a guild does `timesPerDay` times a day. `pushResult` sends the results to the
 * guild's members.
 */
export function addDailyRobotAction(
  timesPerDay: number,
  action: RobotAction,
  pushResult: (typeof resultPushers)[number],
): void {
  robotActions.push(...Array<RobotAction>(timesPerDay).fill(action));
  resultPushers.push(pushResult);
}

/** Maximum number of past days for which missed actions of robots are carried out. */
const MAX_MISSED_DAYS = 30;
const MINUTE = 60;

interface PlannedAction {
  readonly id: number;
  readonly time: number;
  /** Index of the action in `robotActions`. */
  readonly index: number;
}

/** Returns the actions that robots have planned for a day and not done yet. */
function plannedActionsOf(guild: Guild, day: number): PlannedAction[] {
  const midnight = nextDay(0) + (day - 1) * DAY;
  return memberIdsOf(guild)
    .filter(isRobot)
    .flatMap((id) => {
      const random = seededRandom(id, day, 'guildDay');
      const timesOfDay = robotActions.map(() => random.nextInt(DAY)).sort((a, b) => a - b);
      const doneCount = day === guild.madeDay ? (guild.madeDeeds[id] ?? 0) : 0;
      return timesOfDay.map((timeOfDay, index) => ({ id, time: midnight + timeOfDay, index })).slice(doneCount);
    });
}

/** Carries out planned actions of robots. The result is pushed to the members once, even after many actions. */
function runActions(world: World, guild: Guild, plannedActions: readonly PlannedAction[]): void {
  for (const { id, time, index } of plannedActions) {
    if (dayOf(time) === guild.madeDay) guild.madeDeeds[id] = index + 1;
    // The robot may have been removed from the guild since it planned the action.
    if (guild.members[id]) robotActions[index](guild, world.findPlayer(id), time);
  }
  if (plannedActions.length) for (const pushResult of resultPushers) pushResult(world, guild);
}

/**
 * Carries out all actions of robots whose planned time has passed. Called before a player gets data of the guild, so
 * that the data is up to date.
 */
export function runMissedRobotActions(world: World, guild: Guild): void {
  const { now } = world;
  const today = dayOf(now);
  const missedDays = Math.min(today - guild.madeDay, MAX_MISSED_DAYS);
  const plannedActions = Array.from({ length: missedDays + 1 }, (_, i) =>
    plannedActionsOf(guild, today - missedDays + i),
  ).flat();
  if (guild.madeDay !== today) Object.assign(guild, { madeDay: today, madeDeeds: {} });
  const dueActions = plannedActions.filter(({ time }) => time <= now).sort((a, b) => a.time - b.time);
  runActions(world, guild, dueActions);
}

/**
 * Lets one robot act every minute in each guild with players online, even before the planned time of its action. So
 * players always see some activity.
 */
eachSecond((world, elapsedSeconds) => {
  const { now } = world;
  if (Math.floor(now / MINUTE) === Math.floor((now - elapsedSeconds) / MINUTE)) return;
  const guildIds = new Set(world.onlinePlayers.map((player) => guildMembership(player).guildId));
  guildIds.delete(0);
  for (const id of guildIds) {
    const guild = getGuildForUpdate(world, id);
    runMissedRobotActions(world, guild);
    const [nextAction] = plannedActionsOf(guild, guild.madeDay).sort((a, b) => a.time - b.time);
    if (nextAction) runActions(world, guild, [{ ...nextAction, time: now }]);
  }
});
