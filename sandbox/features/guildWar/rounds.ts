import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { phaseAt, roundAt } from '#rules/guildWar/schedule';
import { luckOf } from '#sandbox/core/origins';
import { records } from '#sandbox/core/records';
import type { World } from '#sandbox/core/World';
import { allGuilds, type Guild } from '../guild/guilds';
import { cycleAt } from './calendar';
import { isPlayed, isQualified, league, pairKey } from './league';

/** A member on a route. */
export interface Entry {
  readonly id: number;
  route: number;
  /** When a leader last sent him to the head of his route. */
  movedDt?: number;
}

export interface Round {
  /** Its number in the cycle, and when it began. */
  round: number;
  startDt: number;
  /** Who meets whom; 0 for nobody. */
  pairs: readonly (readonly [left: number, right: number])[];
  /** Who has enrolled, by guild. */
  entries: Record<number, Entry[]>;
  /** What a guild's rocket shows. */
  lit: Record<number, { index: number; num: number }>;
}

const rounds = records('guildWarRound', (): Round => ({ round: 0, startDt: 0, pairs: [], entries: {}, lit: {} }));

/** The phase of now. */
export const phaseOf = (world: World): Status => phaseAt(cycleAt(world, world.now), world.now).status;

/** One of this cycle, by its number. */
export const findRound = (world: World, round: number): Round | undefined => {
  const planned = cycleAt(world, world.now).find(({ roundNum }) => roundNum === round);
  return planned && rounds.find(world, planned.sInfos[0].startDt);
};

/** The running round, from when guilds are matched on. There is none when the server was away until the teams were locked. */
export function currentRound(world: World): Round | undefined {
  const { roundNum, sInfos } = roundAt(cycleAt(world, world.now), world.now)!;
  const [{ startDt }] = sInfos;
  const phase = phaseOf(world);
  const known = rounds.find(world, startDt);
  if (known || phase < Status.GuildMatch || phase > Status.Adjust) return known;
  const guilds = allGuilds(world).filter((guild) => isQualified(world, guild));
  return rounds.put(world, startDt, { round: roundNum, startDt, pairs: matchGuilds(world, startDt, guilds) });
}

/** Brings in the guilds that don't take part, and whoever has no opponent gets one. */
export function matchOthers(world: World, round: Round): void {
  const alone = allGuilds(world).filter(({ id }) => !opponentOf(round, id));
  const met = round.pairs.filter(([, right]) => right);
  round.pairs = [...met, ...matchGuilds(world, round.startDt, alone)];
}

/** Those of this cycle that are over. */
export function earlierRounds(world: World): Round[] {
  const cycle = cycleAt(world, world.now);
  return cycle
    .slice(0, cycle.indexOf(roundAt(cycle, world.now)!))
    .flatMap(({ roundNum }) => findRound(world, roundNum) ?? []);
}

export const forgetRounds = (world: World): void => {
  for (const { startDt } of rounds.all(world)) rounds.remove(world, startDt);
};

export const opponentOf = ({ pairs }: Round, guildId: number): number => {
  const pair = pairs.find((each) => each.includes(guildId));
  return pair?.find((id) => id !== guildId) ?? 0;
};

export const takesPart = ({ pairs }: Round, guildId: number): boolean => pairs.some((pair) => pair.includes(guildId));

/** Those that somebody plays in come first, and meet one another; whoever is left over is none of them. */
function matchGuilds(world: World, startDt: number, guilds: readonly Guild[]): Round['pairs'] {
  const { met } = league(world);
  const luck = luckOf(0, startDt, 'guildWar');
  const open = guilds
    .map((guild) => ({ guild, order: luck.next() - (isPlayed(guild) ? 1 : 0) }))
    .sort((a, b) => a.order - b.order)
    .map(({ guild }) => guild);
  const pairs: [number, number][] = [];
  for (let left = open.shift(); left; left = open.shift()) {
    const { id } = left;
    const timesMet = (guild: Guild) => met[pairKey(id, guild.id)] ?? 0;
    const played = isPlayed(left) ? open.filter(isPlayed) : [];
    const [right] = (played.length ? played : [...open]).sort((a, b) => timesMet(a) - timesMet(b));
    pairs.push([id, right?.id ?? 0]);
    if (!right) continue;
    open.splice(open.indexOf(right), 1);
    met[pairKey(id, right.id)] = timesMet(right) + 1;
  }
  return pairs;
}
