import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { getPhaseAt, getRoundAt } from '#rules/guildWar/schedule';
import { records } from '#sandbox/core/records';
import { seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type Guild, getAllGuilds } from '../guild/guilds';
import { getCycleAt } from './calendar';
import { hasRealMembers, isQualified, leagueState, pairKey } from './leagueState';

/** Enrolment of a guild member on a route. */
export interface Enrolment {
  readonly id: number;
  route: number;
  /** When a leader last moved the member to the front of the route. */
  movedDt?: number;
}

export interface Round {
  /** Number of the round within its cycle, from 1. */
  round: number;
  startDt: number;
  /** Ids of the guilds that fight each other; 0 for no opponent. */
  pairs: readonly (readonly [left: number, right: number])[];
  /** Enrolled members by guild id. */
  entries: Record<number, Enrolment[]>;
  /**
   * Results of scouting rockets, by the id of the guild that fired. `index` is the scouted route, and `num` is the
   * number of opponents on it.
   */
  lit: Record<number, { index: number; num: number }>;
}

const rounds = records('guildWarRound', (): Round => ({ round: 0, startDt: 0, pairs: [], entries: {}, lit: {} }));

/** Returns the current phase of the guild war. */
export const currentPhaseOf = (world: World): Status => getPhaseAt(getCycleAt(world, world.now), world.now).status;

/** A round of the current cycle, by its number. */
export const findRound = (world: World, round: number): Round | undefined => {
  const roundPlan = getCycleAt(world, world.now).find(({ roundNum }) => roundNum === round);
  return roundPlan && rounds.find(world, roundPlan.sInfos[0].startDt);
};

/**
 * Returns the current round, or undefined if there is none. A round is created in the matching phase. It is missing if
 * the server was off from that phase until the teams were locked.
 */
export function getCurrentRound(world: World): Round | undefined {
  const { roundNum, sInfos } = getRoundAt(getCycleAt(world, world.now), world.now)!;
  const [{ startDt }] = sInfos;
  const phase = currentPhaseOf(world);
  const existingRound = rounds.find(world, startDt);
  if (existingRound || phase < Status.GuildMatch || phase > Status.Adjust) return existingRound;
  const guilds = getAllGuilds(world).filter((guild) => isQualified(world, guild));
  return rounds.put(world, startDt, { round: roundNum, startDt, pairs: pairGuilds(world, startDt, guilds) });
}

/** Pairs all guilds that have no opponent yet, including those that don't qualify for the league. */
export function matchRemainingGuilds(world: World, round: Round): void {
  const guildsWithoutOpponent = getAllGuilds(world).filter(({ id }) => !opponentOf(round, id));
  const matchedPairs = round.pairs.filter(([, right]) => right);
  round.pairs = [...matchedPairs, ...pairGuilds(world, round.startDt, guildsWithoutOpponent)];
}

/** Finished rounds of the current cycle. */
export function getEarlierRounds(world: World): Round[] {
  const cycle = getCycleAt(world, world.now);
  return cycle
    .slice(0, cycle.indexOf(getRoundAt(cycle, world.now)!))
    .flatMap(({ roundNum }) => findRound(world, roundNum) ?? []);
}

export const deleteRounds = (world: World): void => {
  for (const { startDt } of rounds.all(world)) rounds.remove(world, startDt);
};

export const opponentOf = ({ pairs }: Round, guildId: number): number => {
  const pair = pairs.find((each) => each.includes(guildId));
  return pair?.find((id) => id !== guildId) ?? 0;
};

export const isInRound = ({ pairs }: Round, guildId: number): boolean => pairs.some((pair) => pair.includes(guildId));

/**
 * Pairs guilds at random, preferring opponents that have met least often. Guilds with real players are paired with one
 * another first.
 */
function pairGuilds(world: World, startDt: number, guilds: readonly Guild[]): Round['pairs'] {
  const { met: matchCounts } = leagueState(world);
  const random = seededRandom(0, startDt, 'guildWar');
  const unpairedGuilds = guilds
    .map((guild) => ({ guild, order: random.next() - (hasRealMembers(guild) ? 1 : 0) }))
    .sort((a, b) => a.order - b.order)
    .map(({ guild }) => guild);
  const pairs: [number, number][] = [];
  for (let left = unpairedGuilds.shift(); left; left = unpairedGuilds.shift()) {
    const { id } = left;
    const matchCountWith = (guild: Guild) => matchCounts[pairKey(id, guild.id)] ?? 0;
    const guildsWithRealPlayers = hasRealMembers(left) ? unpairedGuilds.filter(hasRealMembers) : [];
    const [right] = (guildsWithRealPlayers.length ? guildsWithRealPlayers : [...unpairedGuilds]).sort(
      (a, b) => matchCountWith(a) - matchCountWith(b),
    );
    pairs.push([id, right?.id ?? 0]);
    if (!right) continue;
    unpairedGuilds.splice(unpairedGuilds.indexOf(right), 1);
    matchCounts[pairKey(id, right.id)] = matchCountWith(right) + 1;
  }
  return pairs;
}
