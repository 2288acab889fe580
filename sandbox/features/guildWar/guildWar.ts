/*
 * Answers the clients' guild war requests. Requests that only read turn rounds and saved matches
 * into records for the client, turned around where needed so that the guild in question appears as
 * the challenger. Requests that change something pass `requirePreparationPhase` first, make all
 * their checks before the first change, and then work directly on the entries of the current
 * round. Matches are stored from the view of the left guild, so everything for the right guild has
 * to be inverted on the way out.
 */
import { canManageGuild } from '#config/guild/positions';
import type { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import * as GuildWarProto from '#proxy/GuildWarProto';
import { invertResult, LIVES_PER_MEMBER } from '#rules/guildWar/RouteDuels';
import { ROUTES } from '#rules/guildWar/routes';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/errors/guild';
import { WarError } from '#sandbox/errors/guildWar';
import { findGuild, type Guild, getPositionInGuild, memberIdsOf, requireOwnGuild } from '../guild/guilds';
import { toGuildRecord } from '../guild/pushes';
import { baseInfoOf } from '../player/baseInfo';
import { requireOpen } from '../player/unlocks';
import { fightersFor } from '../teams/fighters';
import { getCycleAt } from './calendar';
import { enrolmentsOf, findEmptiestRoute, isRouteFull } from './enrolments';
import { lastDuelTimeOf, type Match, matchOf, routeResultOf } from './matches';
import { enrolledGuildIdOf, guildWarStateOf, pushGuildWarState } from './pushes';
import { fireRocket, hasRocket } from './rockets';
import { currentPhaseOf, findRound, getCurrentRound, getEarlierRounds, isInRound, type Round } from './rounds';
import { countDuelWinsIn, countRoutesWonIn, leaguePointsFor, matchResultOf } from './settlement';

/** Returns the player's guild and the current round. Throws if the guild can't prepare for a battle now. */
function requirePreparationPhase(player: Player): { guild: Guild; round: Round } {
  // The order of the checks decides which error a player gets: feature locked, no guild, wrong
  // time, and only then no match.
  requireOpen(player, Module.GuildWar);
  const guild = requireOwnGuild(player);
  const round = getCurrentRound(player.world);
  if (currentPhaseOf(player.world) !== Status.Adjust) throw new RequestError(WarError.NotNow);
  if (!round || !isInRound(round, guild.id)) throw new RequestError(WarError.NoMatch);
  return { guild, round };
}

/** Throws if the player isn't a leader of the guild. Only leaders can move other members and fire rockets. */
function requireLeader(player: Player, guild: Guild): void {
  if (!canManageGuild(getPositionInGuild(guild, player.id))) throw new RequestError(GuildError.NotAllowed);
}

/**
 * Guilds that can't be found are left out, so the result can be shorter than `guildIds`. This also
 * covers a match without an opponent.
 */
const toGuildRecords = (world: World, guildIds: readonly number[]) =>
  guildIds.flatMap((id) => {
    const guild = findGuild(world, id);
    return guild ? toGuildRecord(world, guild) : [];
  });

/**
 * Returns the duels of a match on each route, with the members of guild `guildId` as challengers. Duels after `maxTime`
 * are left out.
 */
function toRoutesSeenByGuild(match: Match, guildId: number, maxTime = Number.POSITIVE_INFINITY) {
  const isLeft = match.left === guildId;
  return ROUTES.map((index) => {
    // Routes are numbered from 1, but the lists of duels are indexed from 0.
    const duels = match.duels[index - 1].filter(({ battleDt }) => battleDt <= maxTime);
    const result = routeResultOf(match, index);
    return {
      index,
      result: isLeft ? result : invertResult(result),
      records: duels.map(({ challenger, beChallenger, ...duel }) =>
        isLeft
          ? { ...duel, challenger, beChallenger }
          : { ...duel, challenger: beChallenger, beChallenger: challenger, result: invertResult(duel.result) },
      ),
    };
  });
}

/**
 * Side 0 is the left guild and side 1 the right one. Until the match is over only the guild id is
 * sent, so that score and best player don't give the result away.
 */
function toSideRecord(match: Match, side: 0 | 1, isOver: boolean) {
  const guildId = side ? match.right : match.left;
  if (!isOver) return { guildId };
  const score = countRoutesWonIn(match)[side];
  // `matchResultOf` describes the match as the left guild sees it, so a win there becomes a defeat
  // for side 1.
  const result = side ? invertResult(matchResultOf(match)) : matchResultOf(match);
  const winsByPlayer = countDuelWinsIn(match);
  // Takes the first match in the order of routes and lines if several players have won that many
  // duels. If nobody has, the guild has no best player.
  const bestPlayerId = match.lines[side].flat().find((id) => winsByPlayer.get(id) === LIVES_PER_MEMBER);
  return {
    guildId,
    score,
    points: leaguePointsFor(result, score),
    mvp: bestPlayerId ? match.teams[bestPlayerId].baseInfo : undefined,
  };
}

/** Match data for the client. The result is included only after the last duel has been shown. */
function toMatchRecord(world: World, round: Round, [left, right]: Round['pairs'][number]) {
  // The left guild is enough to find the match, since it is always present in a pair. The right
  // one can be missing.
  const match = matchOf(world, round, left);
  // All three conditions are needed. A match without an opponent counts as decided from the moment
  // the teams are locked, and its last duel time is 0, so only the phase keeps it from being over
  // too early.
  const isOver =
    match?.isDecided === true && currentPhaseOf(world) >= Status.Battle && lastDuelTimeOf(match) <= world.now;
  // The phase belongs to the current round and says nothing about earlier ones, which are finished
  // in any case. The rounds are compared by identity, so `round` must be the very object that
  // `getCurrentRound` returns, not a copy.
  const isFinished = isOver || getCurrentRound(world) !== round;
  // There is no match until the teams are locked, and none at all for a round that was skipped.
  // The client then gets just the pairing.
  if (!match) return { left: { guildId: left }, right: right ? { guildId: right } : undefined };
  return {
    left: toSideRecord(match, 0, isFinished),
    right: right ? toSideRecord(match, 1, isFinished) : undefined,
    result: isFinished ? matchResultOf(match) : (0 as Result),
  };
}

const toRoundRecord = (world: World, round: Round) => ({
  round: round.round,
  matches: round.pairs.map((pair) => toMatchRecord(world, round, pair)),
});

// A handler refuses a request by throwing a `RequestError`, whose code reaches the client as
// `err`.
handleRequests(GuildWarProto, {
  GetGuildWarInfo: ({ player }) => ({ standing: guildWarStateOf(player) }),

  GetAllRoundStatusDt: ({ world }) => ({ rounds: getCycleAt(world, world.now) }),

  /** Returns all duels of the battle, including those at a later time. The client shows each duel at its `battleDt`. */
  GetBattleRecord({ player, world }) {
    const round = getCurrentRound(world);
    const { id } = requireOwnGuild(player);
    const match = round && matchOf(world, round, id);
    // The duels are decided before the battle phase begins. Until then the answer is empty rather
    // than an error, so that the client can't learn them early.
    return match && currentPhaseOf(world) >= Status.Battle ? { routes: toRoutesSeenByGuild(match, id) } : {};
  },

  GetBattleList({ world }) {
    const runningRound = getCurrentRound(world);
    const finishedRounds = getEarlierRounds(world);
    // A guild usually plays in several rounds, so its id occurs repeatedly here. The set below
    // makes sure that each guild is sent once.
    const guildIds = [runningRound, ...finishedRounds].flatMap((round) => round?.pairs.flat() ?? []);
    // Without a current round, spreading undefined adds nothing, and the answer holds only the
    // earlier rounds.
    return {
      ...(runningRound && toRoundRecord(world, runningRound)),
      guilds: toGuildRecords(world, [...new Set(guildIds)]),
      earlier: finishedRounds.map((round) => toRoundRecord(world, round)),
    };
  },

  GetBattleDetail({ world }, { guildId = 0, round: roundNumber = 0 }) {
    const round = findRound(world, roundNumber);
    const match = round && matchOf(world, round, guildId);
    // Earlier rounds can be viewed at any time, the current one only from the battle phase on. A
    // missing round, a missing match and a request that comes too early all give the same error.
    if (!round || !match || (round === getCurrentRound(world) && currentPhaseOf(world) < Status.Battle))
      throw new RequestError(WarError.NoRound);
    const { left, right, teams } = match;
    // The requested guild is always put on the left. For guild 9 in the pair 8 and 9, the client
    // gets 9 as left and 8 as right, with the duels turned around to fit. Duels are cut off at the
    // current time: with starts at 15, 27 and 39 seconds, a request after 30 seconds returns two.
    return {
      info: {
        leftGuildId: guildId,
        rightGuildId: left === guildId ? right : left,
        routes: toRoutesSeenByGuild(match, guildId, world.now),
        players: Object.values(teams).flatMap(({ baseInfo }) => baseInfo ?? []),
        guilds: toGuildRecords(world, [left, right]),
      },
    };
  },

  GetMembers({ world }, { guildId = 0 }) {
    const guild = findGuild(world, guildId);
    if (!guild) throw new RequestError(GuildError.NoSuchGuild);
    const members = memberIdsOf(guild).map((id) => baseInfoOf(world.findPlayer(id), Module.GuildWar));
    return { guild: toGuildRecord(world, guild), members };
  },

  Enroll({ player, world }) {
    const { guild, round } = requirePreparationPhase(player);
    const entries = enrolmentsOf(world, round, guild);
    const enrolledGuildId = enrolledGuildIdOf(round, player.id);
    // Looks through the whole round, not just this guild. Somebody who enrols and then changes
    // guilds can't enrol a second time for the new one.
    if (enrolledGuildId) throw new RequestError(enrolledGuildId === guild.id ? WarError.Enrolled : WarError.Elsewhere);
    if (!fightersFor(player, Module.GuildWar).length) throw new RequestError(WarError.NoTeam);
    const route = findEmptiestRoute(entries);
    // Route numbers start at 1, so a missing route can't be confused with a valid one.
    if (!route) throw new RequestError(WarError.RouteFull);
    // Relies on `entries` being the round's own list. With a copy, the enrolment would be lost.
    entries.push({ id: player.id, route });
    pushGuildWarState(world, guild.id);
    return {};
  },

  ChangeRoute({ player, world }, { playerId = 0, from, to = 0 }) {
    const { guild, round } = requirePreparationPhase(player);
    // Players may change their own route. Moving somebody else takes a leader.
    if (playerId !== player.id) requireLeader(player, guild);
    const entries = enrolmentsOf(world, round, guild);
    const entry = entries.find(({ id }) => id === playerId);
    // `to` comes from the client and must be one of the known routes. If it is missing, it becomes
    // 0, which is none of them.
    if (!entry || !ROUTES.some((route) => route === to)) throw new RequestError(GuildError.NoMember);
    // Protects against outdated views. If two leaders both see a player on route 1 and the first
    // moves him to 2, the second one's move from 1 to 3 is refused instead of silently undoing the
    // first.
    if (entry.route !== from) throw new RequestError(WarError.Moved);
    if (isRouteFull(entries, to)) throw new RequestError(WarError.RouteFull);
    entry.route = to;
    pushGuildWarState(world, guild.id);
    return {};
  },

  MoveUp({ player, world }, { playerId = 0 }) {
    const { guild, round } = requirePreparationPhase(player);
    requireLeader(player, guild);
    const entry = enrolmentsOf(world, round, guild).find(({ id }) => id === playerId);
    if (!entry) throw new RequestError(GuildError.NoMember);
    // Stores the time of the move instead of a position. The order is worked out from it when
    // `lockTeams` builds the lines.
    entry.movedDt = world.now;
    pushGuildWarState(world, guild.id);
    return {};
  },

  FireRocket({ player, world }, { index = 0 }) {
    const { guild, round } = requirePreparationPhase(player);
    requireLeader(player, guild);
    if (!ROUTES.some((route) => route === index)) throw new RequestError(WarError.NoRound);
    // There are two limits: a guild can light one route per round, and `hasRocket` checks whether
    // it has a rocket left. Both must hold before `fireRocket` is called.
    if (round.lit[guild.id]) throw new RequestError(WarError.Lit);
    if (!hasRocket(world, guild)) throw new RequestError(WarError.NoRocket);
    fireRocket(world, round, guild, index);
    return {};
  },
});
