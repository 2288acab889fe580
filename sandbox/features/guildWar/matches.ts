import {
  EBattleType_Battle_Enum as Battle,
  EBattleResult_Battle_Enum as Result,
  EBattleSide_Battle_Enum as Side,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { SUMMONER_SLOT } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { RouteDuels } from '#rules/guildWar/chain';
import { ROUTES } from '#rules/guildWar/routes';
import { roundAt, startOf } from '#rules/guildWar/schedule';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { fightWithId, onReplay } from '../battle/fights';
import { asSide, type Team, teamWithLeader } from '../battle/teams';
import { findGuild, type Guild, memberIds } from '../guild/guilds';
import { mainTeam, strengthOfTeam } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { cycleAt } from './calendar';
import { hasRealMembers } from './league';
import { entriesOf, inFightOrder, shares } from './lineUps';
import type { Round } from './rounds';

export interface Duel {
  battleDt: number;
  readonly challenger: number;
  readonly beChallenger: number;
  readonly result: Result;
  readonly battleUuid: string;
}

/** Player ids of a guild on its three routes, in the order in which they fight. */
type FightersByRoute = readonly (readonly number[])[];

export interface Match {
  startDt: number;
  left: number;
  right: number;
  lines: readonly [FightersByRoute, FightersByRoute];
  /** Teams at the time when the round was locked, by player id. */
  teams: Record<number, Team>;
  duels: Duel[][];
  isDecided: boolean;
}

const matches = records(
  'guildWarMatch',
  (): Match => ({
    startDt: 0,
    left: 0,
    right: 0,
    lines: [[], []],
    teams: {},
    duels: ROUTES.map(() => []),
    isDecided: false,
  }),
);

const keyOf = (startDt: number, left: number) => `${startDt}-${left}`;

export const matchesOf = (world: World, { startDt, pairs }: Round): Match[] =>
  pairs.flatMap(([left]) => matches.find(world, keyOf(startDt, left)) ?? []);

export const matchOf = (world: World, round: Round, guildId: number): Match | undefined =>
  matchesOf(world, round).find(({ left, right }) => left === guildId || right === guildId);

export const forgetMatches = (world: World): void => {
  for (const { startDt, left } of matches.all(world)) matches.remove(world, keyOf(startDt, left));
};

interface Fighter {
  readonly id: number;
  readonly team: Team;
  readonly movedDt?: number;
}

const strengthIn = ({ team }: Fighter): number => team.baseInfo?.fightCap ?? 0;

const fighterOf = (player: Player): Fighter => ({ id: player.id, team: teamWithLeader(player, Module.GuildWar) });

/** Enrolled members by route, without those who have left the guild since. */
function enrolled(world: World, round: Round, guild: Guild): Fighter[][] {
  const entries = entriesOf(world, round, guild).filter(({ id }) => guild.members[id]);
  return ROUTES.map((route) =>
    entries
      .filter((entry) => entry.route === route)
      .map(({ id, movedDt }) => ({ ...fighterOf(world.findPlayer(id)), movedDt })),
  );
}

/** All members of a guild without real players, spread evenly over the routes. */
function everybody(world: World, guild: Guild): Fighter[][] {
  const members = memberIds(guild).map((id) => fighterOf(world.findPlayer(id)));
  return ROUTES.map((route) => members.filter((_, i) => i % ROUTES.length === route - 1));
}

/** Opponents for a guild with real players: the same number of robots, each about as strong as one of those players. */
function equals(world: World, round: Round, guild: Guild, others: readonly Fighter[]): Fighter[][] {
  const luck = seededRandom(guild.id, round.startDt, 'guildWarEquals');
  const crowd = robotIds
    .map((id) => world.findPlayer(id))
    .map((player) => [player, strengthOfTeam(mainTeam(player))] as const);
  const members = memberIds(guild).slice(0, others.length);
  const fighters = members.map((id, i) => {
    const wanted = strengthIn(others[i]) * (0.85 + 0.3 * luck.next());
    const [twin] = crowd.reduce((best, each) =>
      Math.abs(each[1] - wanted) < Math.abs(best[1] - wanted) ? each : best,
    );
    const { team } = fighterOf(twin);
    const baseInfo = { ...baseInfoOf(world.findPlayer(id)), fightCap: team.baseInfo?.fightCap };
    return { id, team: { ...team, baseInfo } };
  });
  return shares(round, guild, fighters.length).map((num) => fighters.splice(0, num));
}

function linesFor(world: World, round: Round, guild: Guild, other: Guild | undefined): Fighter[][] {
  if (hasRealMembers(guild)) return enrolled(world, round, guild);
  if (other && hasRealMembers(other)) return equals(world, round, guild, enrolled(world, round, other).flat());
  return everybody(world, guild);
}

/** Fixes the teams and routes of a match. Later changes by players don't affect it. */
export function lock(world: World, round: Round, [left, right]: Round['pairs'][number]): Match {
  const guilds = [left, right].map((id) => findGuild(world, id));
  const sides = guilds.map((guild, i) =>
    guild ? linesFor(world, round, guild, guilds[1 - i]).map((line) => inFightOrder(line, strengthIn)) : [[], [], []],
  );
  const teams = Object.fromEntries(sides.flat(2).map(({ id, team }) => [id, team]));
  const lines = sides.map((routes) => routes.map((line) => line.map(({ id }) => id)));
  return matches.put(world, keyOf(round.startDt, left), {
    startDt: round.startDt,
    left,
    right,
    lines: lines as unknown as Match['lines'],
    teams,
    isDecided: !right,
  });
}

/** Result of a route for the left guild. */
export const resultOf = ({ lines, duels }: Match, route: number): Result =>
  chainOf(lines, duels[route - 1], route).result;

function chainOf([left, right]: Match['lines'], duels: readonly Duel[], route: number): RouteDuels {
  const chain = new RouteDuels([left[route - 1].length, right[route - 1].length]);
  for (const { result } of duels) chain.add(result);
  return chain;
}

/** Decides duels of a match, up to the given number. Returns how many were decided. */
export function decide(world: World, match: Match, most: number): number {
  let num = 0;
  for (const route of ROUTES) {
    const duels = match.duels[route - 1];
    for (const chain = chainOf(match.lines, duels, route); !chain.isOver; num++) {
      if (num === most) return num;
      const [challenger, beChallenger] = chain.fighters.map((place, side) => match.lines[side][route - 1][place]);
      const battleUuid = `war/${keyOf(match.startDt, match.left)}/${route}/${duels.length}`;
      const result = meet(match, battleUuid, challenger, beChallenger).result ?? Result.EBattleResultDraw;
      duels.push({ battleDt: 0, challenger, beChallenger, result, battleUuid });
      chain.add(result);
    }
  }
  setTimes(world, match);
  match.isDecided = true;
  return num;
}

/**
 * Fights a duel. It is a draw if both sides still have heroes after the last round. Leaders don't count, because they
 * can't be hit.
 */
function meet({ teams }: Match, uuid: string, challenger: number, beChallenger: number) {
  const sides = [
    asSide(teams[challenger], Side.EBattleSideAttack),
    asSide(teams[beChallenger], Side.EBattleSideDefence),
  ];
  const record = fightWithId(uuid, Battle.EBattleTypeGuildWar, sides as [Team, Team]);
  const standing = new Set(
    Array.from(record.entityResults ?? [])
      .filter(({ entityId = 0, life = 0 }) => life > 0 && BattleUtils.getPosTagByID(entityId) !== SUMMONER_SLOT)
      .map(({ entityId = 0 }) => BattleUtils.GetCampByID(entityId)),
  );
  return standing.size > 1 ? { ...record, result: Result.EBattleResultDraw } : record;
}

/** Seconds from the start of the battle to the first duel, from the last duel to the end, and between two duels. */
const FIRST = 15;
const LAST = 20;
const PACE = 12;

/** Spreads the duels over the battle phase, so that viewers see them one after another. */
function setTimes(world: World, { startDt, duels }: Match): void {
  const round = roundAt(cycleAt(world, startDt), startDt)!;
  const [begin, end] = [Status.Battle, Status.Account].map((phase) => startOf(round, phase));
  for (const route of duels) {
    const pace = Math.min(PACE, (end - begin - FIRST - LAST) / Math.max(1, route.length - 1));
    for (const [i, duel] of route.entries()) duel.battleDt = begin + FIRST + Math.floor(i * pace);
  }
}

/** Time of the last duel. The result can be shown from then on. */
export const endOf = ({ duels }: Match): number => Math.max(0, ...duels.map((route) => route.at(-1)?.battleDt ?? 0));

onReplay((world, uuid) => {
  const [kind, key] = uuid.split('/');
  const match = kind === 'war' ? matches.find(world, key) : undefined;
  const duel = match?.duels.flat().find(({ battleUuid, battleDt }) => battleUuid === uuid && battleDt <= world.now);
  return match && duel && meet(match, uuid, duel.challenger, duel.beChallenger);
});
