import {
  EBattleType_Battle_Enum as Battle,
  EBattleResult_Battle_Enum as Result,
  EBattleSide_Battle_Enum as Side,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { SUMMONER_SLOT } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { RouteDuels } from '#rules/guildWar/RouteDuels';
import { ROUTES } from '#rules/guildWar/routes';
import { getRoundAt, phaseStartOf } from '#rules/guildWar/schedule';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { registerReplaySource, simulateFightWithId } from '../battle/fights';
import { moveToSide, type Team, teamWithLeader } from '../battle/teams';
import { findGuild, type Guild, memberIdsOf } from '../guild/guilds';
import { mainTeamOf, strengthOfTeam } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { getCycleAt } from './calendar';
import { countRobotsPerRoute, enrolmentsOf, sortByFightOrder } from './enrolments';
import { hasRealMembers } from './leagueState';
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

const matchKeyOf = (startDt: number, left: number) => `${startDt}-${left}`;

export const matchesOf = (world: World, { startDt, pairs }: Round): Match[] =>
  pairs.flatMap(([left]) => matches.find(world, matchKeyOf(startDt, left)) ?? []);

export const matchOf = (world: World, round: Round, guildId: number): Match | undefined =>
  matchesOf(world, round).find(({ left, right }) => left === guildId || right === guildId);

export const deleteMatches = (world: World): void => {
  for (const { startDt, left } of matches.all(world)) matches.remove(world, matchKeyOf(startDt, left));
};

interface Fighter {
  readonly id: number;
  readonly team: Team;
  readonly movedDt?: number;
}

const strengthOfFighter = ({ team }: Fighter): number => team.baseInfo?.fightCap ?? 0;

const toFighter = (player: Player): Fighter => ({ id: player.id, team: teamWithLeader(player, Module.GuildWar) });

/** Returns the enrolled fighters of a guild by route. Members who have left the guild after enrolling are omitted. */
function getEnrolledFighters(world: World, round: Round, guild: Guild): Fighter[][] {
  const entries = enrolmentsOf(world, round, guild).filter(({ id }) => guild.members[id]);
  return ROUTES.map((route) =>
    entries
      .filter((entry) => entry.route === route)
      .map(({ id, movedDt }) => ({ ...toFighter(world.findPlayer(id)), movedDt })),
  );
}

/** All members of a guild without real players, spread evenly over the routes. */
function spreadMembersOverRoutes(world: World, guild: Guild): Fighter[][] {
  const members = memberIdsOf(guild).map((id) => toFighter(world.findPlayer(id)));
  return ROUTES.map((route) => members.filter((_, i) => i % ROUTES.length === route - 1));
}

/**
 * Creates fighters for `guild`, a guild of robots that fights real players. Each fighter is about as strong as one of
 * `opponents`.
 */
function createEqualOpponents(world: World, round: Round, guild: Guild, opponents: readonly Fighter[]): Fighter[][] {
  const random = seededRandom(guild.id, round.startDt, 'guildWarEquals');
  const robots = robotIds
    .map((id) => world.findPlayer(id))
    .map((player) => [player, strengthOfTeam(mainTeamOf(player))] as const);
  const members = memberIdsOf(guild).slice(0, opponents.length);
  const fighters = members.map((id, i) => {
    const targetStrength = strengthOfFighter(opponents[i]) * (0.85 + 0.3 * random.next());
    const [closestRobot] = robots.reduce((best, each) =>
      Math.abs(each[1] - targetStrength) < Math.abs(best[1] - targetStrength) ? each : best,
    );
    const { team } = toFighter(closestRobot);
    const baseInfo = { ...baseInfoOf(world.findPlayer(id)), fightCap: team.baseInfo?.fightCap };
    return { id, team: { ...team, baseInfo } };
  });
  return countRobotsPerRoute(round, guild, fighters.length).map((num) => fighters.splice(0, num));
}

function fightersByRouteOf(world: World, round: Round, guild: Guild, other: Guild | undefined): Fighter[][] {
  if (hasRealMembers(guild)) return getEnrolledFighters(world, round, guild);
  if (other && hasRealMembers(other))
    return createEqualOpponents(world, round, guild, getEnrolledFighters(world, round, other).flat());
  return spreadMembersOverRoutes(world, guild);
}

/** Saves the teams and routes of a match. Later changes by players don't affect them. */
export function lockTeams(world: World, round: Round, [left, right]: Round['pairs'][number]): Match {
  const guilds = [left, right].map((id) => findGuild(world, id));
  const sides = guilds.map((guild, i) =>
    guild
      ? fightersByRouteOf(world, round, guild, guilds[1 - i]).map((line) => sortByFightOrder(line, strengthOfFighter))
      : [[], [], []],
  );
  const teams = Object.fromEntries(sides.flat(2).map(({ id, team }) => [id, team]));
  const lines = sides.map((routes) => routes.map((line) => line.map(({ id }) => id)));
  return matches.put(world, matchKeyOf(round.startDt, left), {
    startDt: round.startDt,
    left,
    right,
    lines: lines as unknown as Match['lines'],
    teams,
    isDecided: !right,
  });
}

/** Result of a route for the left guild. */
export const routeResultOf = ({ lines, duels }: Match, route: number): Result =>
  toRouteDuels(lines, duels[route - 1], route).result;

function toRouteDuels([left, right]: Match['lines'], duels: readonly Duel[], route: number): RouteDuels {
  const routeDuels = new RouteDuels([left[route - 1].length, right[route - 1].length]);
  for (const { result } of duels) routeDuels.addResult(result);
  return routeDuels;
}

/** Decides duels of a match, up to the given number. Returns how many were decided. */
export function decideDuels(world: World, match: Match, maxDuels: number): number {
  let num = 0;
  for (const route of ROUTES) {
    const duels = match.duels[route - 1];
    for (const routeDuels = toRouteDuels(match.lines, duels, route); !routeDuels.isOver; num++) {
      if (num === maxDuels) return num;
      const [challenger, beChallenger] = routeDuels.fighters.map((index, side) => match.lines[side][route - 1][index]);
      const battleUuid = `war/${matchKeyOf(match.startDt, match.left)}/${route}/${duels.length}`;
      const result = fightDuel(match, battleUuid, challenger, beChallenger).result ?? Result.EBattleResultDraw;
      duels.push({ battleDt: 0, challenger, beChallenger, result, battleUuid });
      routeDuels.addResult(result);
    }
  }
  scheduleDuels(world, match);
  match.isDecided = true;
  return num;
}

/**
 * Fights a duel. It is a draw if both sides still have heroes after the last round of the fight. Leaders don't count as
 * heroes, because they can't be hit.
 */
function fightDuel({ teams }: Match, uuid: string, challenger: number, beChallenger: number) {
  const sides = [
    moveToSide(teams[challenger], Side.EBattleSideAttack),
    moveToSide(teams[beChallenger], Side.EBattleSideDefence),
  ];
  const record = simulateFightWithId(uuid, Battle.EBattleTypeGuildWar, sides as [Team, Team]);
  const survivingSides = new Set(
    Array.from(record.entityResults ?? [])
      .filter(({ entityId = 0, life = 0 }) => life > 0 && BattleUtils.getPosTagByID(entityId) !== SUMMONER_SLOT)
      .map(({ entityId = 0 }) => BattleUtils.GetCampByID(entityId)),
  );
  return survivingSides.size > 1 ? { ...record, result: Result.EBattleResultDraw } : record;
}

/** Seconds from the start of the battle phase to the first duel. */
const FIRST_DUEL_DELAY = 15;
/** Minimum number of seconds from the last duel to the end of the battle phase. */
const TIME_AFTER_LAST_DUEL = 20;
/** Maximum number of seconds between two duels. */
const MAX_DUEL_INTERVAL = 12;

/** Spreads the duels over the battle phase, so that viewers see them one after another. */
function scheduleDuels(world: World, { startDt, duels }: Match): void {
  const round = getRoundAt(getCycleAt(world, startDt), startDt)!;
  const [battleStart, battleEnd] = [Status.Battle, Status.Account].map((phase) => phaseStartOf(round, phase));
  for (const route of duels) {
    const interval = Math.min(
      MAX_DUEL_INTERVAL,
      (battleEnd - battleStart - FIRST_DUEL_DELAY - TIME_AFTER_LAST_DUEL) / Math.max(1, route.length - 1),
    );
    for (const [i, duel] of route.entries()) duel.battleDt = battleStart + FIRST_DUEL_DELAY + Math.floor(i * interval);
  }
}

/** Time of the last duel. The result can be shown from then on. */
export const lastDuelTimeOf = ({ duels }: Match): number =>
  Math.max(0, ...duels.map((route) => route.at(-1)?.battleDt ?? 0));

registerReplaySource((world, uuid) => {
  const [kind, key] = uuid.split('/');
  const match = kind === 'war' ? matches.find(world, key) : undefined;
  const duel = match?.duels.flat().find(({ battleUuid, battleDt }) => battleUuid === uuid && battleDt <= world.now);
  return match && duel && fightDuel(match, uuid, duel.challenger, duel.beChallenger);
});
