import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { MAX_ROUTE_MEMBERS, ROUTES } from '#rules/guildWar/routes';
import { getRoundAt, phaseStartOf } from '#rules/guildWar/schedule';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type Guild, memberIdsOf } from '../guild/guilds';
import { getCycleAt } from './calendar';
import { hasRealMembers } from './leagueState';
import type { Enrolment, Round } from './rounds';

/** Part of the enrolment time, from 0 to 1, after which all robots have enrolled. */
const ALL_ENROLLED_AT = 0.6;

export const countOnRoute = (entries: readonly Enrolment[], route: number): number =>
  entries.filter((entry) => entry.route === route).length;

/** The route with the fewest members; undefined if all routes are full. */
export function findEmptiestRoute(entries: readonly Enrolment[]): number | undefined {
  const [route] = [...ROUTES].sort((a, b) => countOnRoute(entries, a) - countOnRoute(entries, b));
  return countOnRoute(entries, route) < MAX_ROUTE_MEMBERS ? route : undefined;
}

export const isRouteFull = (entries: readonly Enrolment[], route: number): boolean =>
  countOnRoute(entries, route) >= MAX_ROUTE_MEMBERS;

/**
 * Sorts the fighters on a route by the order in which they fight: first those whom a leader has moved to the front,
 * then the others from weak to strong.
 */
export const sortByFightOrder = <T extends Pick<Enrolment, 'movedDt'>>(
  fighters: readonly T[],
  strengthOf: (fighter: T) => number,
): T[] => [...fighters].sort((a, b) => (b.movedDt ?? 0) - (a.movedDt ?? 0) || strengthOf(a) - strengthOf(b));

/** Elapsed part of the enrolment time, from 0 to 1. */
export function enrolmentProgressOf(world: World): number {
  const round = getRoundAt(getCycleAt(world, world.now), world.now)!;
  const [phaseStart, phaseEnd] = [Status.Adjust, Status.LockTeam].map((phase) => phaseStartOf(round, phase));
  return (world.now - phaseStart) / (phaseEnd - phaseStart);
}

/** Current enrolments of a guild. In guilds with real players, robots enrol one by one over time. */
export function enrolmentsOf(world: World, round: Round, guild: Guild): Enrolment[] {
  round.entries[guild.id] ??= [];
  const entries = round.entries[guild.id];
  if (!hasRealMembers(guild)) return entries;
  const progress = enrolmentProgressOf(world);
  for (const id of memberIdsOf(guild).filter(isRobot)) {
    if (entries.some((entry) => entry.id === id)) continue;
    const route = findEmptiestRoute(entries);
    const enrolsAt = ALL_ENROLLED_AT * seededRandom(id, round.startDt, 'guildWarEnrol').next();
    if (route && enrolsAt <= progress) entries.push({ id, route });
  }
  return entries;
}

/**
 * Number of fighters that a robot guild sends to each route. The distribution is uneven, so that scouting is useful,
 * and it is fixed from the start of the round.
 */
export function countRobotsPerRoute({ startDt }: Round, { id }: Guild, num: number): number[] {
  const random = seededRandom(id, startDt, 'guildWarShares');
  const weights = [0.5, 0.3, 0.2].map((weight) => ({ weight, order: random.next() })).sort((a, b) => a.order - b.order);
  const counts = weights.map(({ weight }) => Math.min(MAX_ROUTE_MEMBERS, Math.floor(weight * num)));
  for (let remaining = num - counts.reduce((sum, each) => sum + each, 0); remaining > 0; remaining--) {
    const freeRoutes = ROUTES.map((route) => route - 1).filter((i) => counts[i] < MAX_ROUTE_MEMBERS);
    if (!freeRoutes.length) break;
    counts[freeRoutes.reduce((best, i) => (weights[i].weight > weights[best].weight ? i : best))]++;
  }
  return counts;
}
