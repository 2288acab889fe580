import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { eachSecond } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type Guild, guildForUpdate, guildMembership, memberIds } from './guilds';

type Deed = (guild: Guild, member: Player, time: number) => void;

const deeds: Deed[] = [];
const tellers: ((world: World, guild: Guild) => void)[] = [];

/**
 * Registers an action that each robot member does a number of times a day, and a function that pushes its results to
 * the members.
 */
export function onMadeDay(times: number, deed: Deed, tell: (typeof tellers)[number]): void {
  deeds.push(...Array<Deed>(times).fill(deed));
  tellers.push(tell);
}

/** Maximum number of past days for which the actions of robots are carried out later. */
const MOST_DAYS = 30;
const MINUTE = 60;

interface Due {
  readonly id: number;
  readonly time: number;
  /** Index of the action on its day. */
  readonly place: number;
}

/** Returns the actions that robots have planned for a day and not done yet. */
function planOf(guild: Guild, day: number): Due[] {
  const midnight = nextDay(0) + (day - 1) * DAY;
  return memberIds(guild)
    .filter(isRobot)
    .flatMap((id) => {
      const luck = seededRandom(id, day, 'guildDay');
      const hours = deeds.map(() => luck.below(DAY)).sort((a, b) => a - b);
      const done = day === guild.madeDay ? (guild.madeDeeds[id] ?? 0) : 0;
      return hours.map((hour, place) => ({ id, time: midnight + hour, place })).slice(done);
    });
}

/** Carries out planned actions of robots. The result is pushed to the members once, even after many actions. */
function run(world: World, guild: Guild, due: readonly Due[]): void {
  for (const { id, time, place } of due) {
    if (dayOf(time) === guild.madeDay) guild.madeDeeds[id] = place + 1;
    // The robot may have been removed from the guild since it planned the action.
    if (guild.members[id]) deeds[place](guild, world.findPlayer(id), time);
  }
  if (due.length) for (const tell of tellers) tell(world, guild);
}

/** Carries out the actions that robots have planned until now. Called before a player gets data of the guild. */
export function catchUp(world: World, guild: Guild): void {
  const { now } = world;
  const today = dayOf(now);
  const days = Math.min(today - guild.madeDay, MOST_DAYS);
  const due = Array.from({ length: days + 1 }, (_, i) => planOf(guild, today - days + i)).flat();
  if (guild.madeDay !== today) Object.assign(guild, { madeDay: today, madeDeeds: {} });
  const past = due.filter(({ time }) => time <= now).sort((a, b) => a.time - b.time);
  run(world, guild, past);
}

/**
 * In each guild with players online, one robot acts every minute, even before its planned time. So players always see
 * some activity.
 */
eachSecond((world, passed) => {
  const { now } = world;
  if (Math.floor(now / MINUTE) === Math.floor((now - passed) / MINUTE)) return;
  const ids = new Set(world.onlinePlayers.map((player) => guildMembership(player).guildId));
  ids.delete(0);
  for (const id of ids) {
    const guild = guildForUpdate(world, id);
    catchUp(world, guild);
    const [next] = planOf(guild, guild.madeDay).sort((a, b) => a.time - b.time);
    if (next) run(world, guild, [{ ...next, time: now }]);
  }
});
