/*
 * Plays guild war rounds on an in-memory server and checks what the clients are told about them.
 * All tests share one fake clock, `now`, in seconds, which is reset before each test and
 * afterwards moves only through `passTime`. The order of calls matters: players join a guild
 * first, then `playRound` enrols them and stops in the battle phase, and a further jump in time
 * brings the result mails. Most checks go through client requests; mails, guild members and the
 * league's zones are read or changed directly in the server's world.
 */
import { beforeEach, expect, test } from 'vitest';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { DAY, HOUR, MINUTE } from '#define/Time';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarRiseType_Guild_Enum as Move } from '#proxy/GuildProto';
import * as War from '#proxy/GuildWarProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import {
  GetCommonRank_Ranking_C2S,
  type GetCommonRankR_Ranking_S2C,
  RankingType_Ranking_Enum as Ranking,
} from '#proxy/RankingProto';
import { invertResult } from '#rules/guildWar/RouteDuels';
import { MemoryStore } from '#sandbox/core/Store';
import { WarError } from '#sandbox/errors/guildWar';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { getGuildForUpdate } from '../guild/guilds';
import { joinGuild } from '../guild/membership';
import { putIntoFreeSlots, summonerOf } from '../heroes/leader';
import { formationOf } from '../heroes/rosterOf';
import { openAccount } from '../login/login';
import { mailsOf } from '../mail';
import { raiseToLevel } from '../player/toPlayerInfo';
import { leagueState } from './leagueState';

let now: number;
let server: GameServer;
let players: ProtocolClient[];

beforeEach(() => {
  // Tuesday, 00:00 in the server's time zone.
  now = Date.UTC(2026, 0, 5, 16) / 1000;
  // The clock is a closure over `now`, so the server sees each change of the variable at once. It
  // expects milliseconds, hence the factor.
  server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: (line) => console.log(line) });
  players = ['ann', 'bob'].map((name) => createFighter(name, 60));
});

/** Creates a player with all that a guild war needs: heroes, and a leader with skills. */
function createFighter(name: string, level: number): ProtocolClient {
  const player = openAccount(server.world, 1, name);
  server.world.transact(() => {
    advanceToStage(player, 60);
    raiseToLevel(player, 20);
    for (const hero of formationOf(player)) hero.level = level;
    putIntoFreeSlots(summonerOf(player).battleSkills, SummonerUtils.getLearntSkills({ destiny: 5 }));
  });
  return new ProtocolClient(server, player);
}

/**
 * Moves the clock in one jump and ticks once at the end. Whatever needs several ticks in between
 * doesn't happen, so long jumps leave rounds unplayed.
 */
const passTime = (seconds: number) => {
  now += seconds;
  server.tick();
};
const ask = <C extends MessageClass>(client: ProtocolClient, request: C, message: MessageOut<C>) =>
  client.ask(request, message) as Record<string, unknown> & { err?: number };

/**
 * The routes are undefined before the battle phase, because the server then answers with an empty
 * object.
 */
const getBattleRoutes = (client: ProtocolClient) =>
  (ask(client, War.GetBattleRecord_GuildWar_C2S, {}) as War.GetBattleRecordR_GuildWar_S2C).routes;
/**
 * Lists the duels route by route, so their times start again from the beginning of the battle at
 * each new route.
 */
const duelsOf = (client: ProtocolClient) =>
  [...getBattleRoutes(client)!].flatMap((route) => [...(route.records ?? [])]);
const countMails = (client: ProtocolClient, ...keys: Mail[]) =>
  mailsOf(client.player).filter(({ key }) => keys.includes(key)).length;
const { EMailTypeGuildWarWin: Win, EMailTypeGuildWarLose: Lose, EMailTypeGuildWarDraw: Draw } = Mail;

const joinGuildAs = (client: ProtocolClient, guildId: number) =>
  server.world.transact(() => joinGuild(client.player, getGuildForUpdate(server.world, guildId)));

/** Enrols the players and passes time until the battle phase, when all duels are decided. */
function playRound(...fighters: ProtocolClient[]): void {
  // Each call must start at midnight. The steps then lead to 01:00, when enrolment is open, to
  // 20:52, when the duels get decided, and to 20:56:30, within the battle phase.
  passTime(HOUR);
  // A successful enrolment is answered without `err`, which counts as 0 here.
  for (const client of fighters) expect(ask(client, War.Enroll_GuildWar_C2S, {}).err ?? 0).toBe(0);
  passTime(20 * HOUR - 8 * MINUTE);
  // The server decides only a few duels per second, so it needs several ticks.
  for (let second = 0; second < 30; second++) passTime(1);
  passTime(4 * MINUTE);
}

test('matches two guilds of real players, and shows both the same duels from their own side', () => {
  const [ann, bob] = players;
  joinGuildAs(ann, 8);
  joinGuildAs(bob, 9);
  // It is still midnight, so the preparation phase hasn't begun. The guild has to be joined
  // before, or the request would fail for lack of a guild.
  expect(ask(ann, War.Enroll_GuildWar_C2S, {}).err).toBe(WarError.NotNow);
  playRound(ann, bob);
  const [ownRoutes, otherRoutes] = [ann, bob].map(getBattleRoutes);
  expect(otherRoutes).toHaveLength(3);
  for (const [i, route] of ownRoutes!.entries()) {
    const duels = [...(route.records ?? [])];
    // Swaps the two fighters and inverts the result, as the server does for the guild on the
    // right. Time and id of the duel stay as they are and must be equal for both guilds.
    const mirroredDuels = [...(otherRoutes![i].records ?? [])].map(({ challenger, beChallenger, result, ...duel }) => ({
      ...duel,
      challenger: beChallenger,
      beChallenger: challenger,
      result: invertResult(result!),
    }));
    expect(mirroredDuels).toEqual(duels.map((duel) => ({ ...duel })));
    expect([route.result, duels.length]).toEqual([invertResult(otherRoutes![i].result!), expect.any(Number)]);
    const times = duels.map(({ battleDt = 0 }) => battleDt);
    // `times.slice(1)` shifts the index by one, so `times[n]` is the duel before `time`. Starts at
    // 15, 27 and 39 seconds, for example, give gaps of 12. A route with fewer than two duels
    // passes.
    expect(times.slice(1).every((time, n) => time - times[n] >= 8)).toBe(true);
  }
  // The duels are already decided at this point, but the mails must not reveal the result while
  // the battle is being shown.
  expect(countMails(ann, Win, Lose, Draw)).toBe(0);
  passTime(5 * MINUTE);
  // Who wins is left open. The three kinds are counted together, so each player must have exactly
  // one mail about the result.
  expect([countMails(ann, Win, Lose, Draw), countMails(bob, Win, Lose, Draw)]).toEqual([1, 1]);

  // Skips a week. The rewards for the cycle are mailed on Monday, and only once, even if the server was off all week.
  passTime(7 * DAY);
  expect([countMails(ann, Mail.EMailTypeGuildWarRank), countMails(bob, Mail.EMailTypeGuildWarRank)]).toEqual([1, 1]);
  // The rounds that were skipped during the week must not add mails about results.
  expect(countMails(ann, Win, Lose, Draw)).toBe(1);
});

test('the stronger guild wins its routes, and its best player is a member who won three duels', () => {
  const [strongGuild, weakGuild] = [8, 9].map((guildId, side) => {
    // Removes the robots from the guild, so that only real players fight. On each route, two players of the strong
    // guild meet three players of the weak guild.
    server.world.transact(() => Object.assign(getGuildForUpdate(server.world, guildId), { members: {} }));
    // Guild 8 gets six players of level 60 and guild 9 gets nine of level 20. Enrolment picks the
    // emptiest route each time, which makes two and three per route.
    const members = Array.from({ length: side ? 9 : 6 }, (_, i) => createFighter(`${guildId}-${i}`, side ? 20 : 60));
    for (const member of members) joinGuildAs(member, guildId);
    return members;
  });
  playRound(...strongGuild, ...weakGuild);
  // The best player is sent only once the match is over, so the last duel must have been shown
  // before the list is requested.
  passTime(5 * MINUTE);
  const { EBattleResultWin, EBattleResultDraw } = Result;
  const results = [...getBattleRoutes(strongGuild[0])!].map(({ result }) => result);
  expect(results).toEqual([EBattleResultWin, EBattleResultWin, EBattleResultWin]);
  const duels = duelsOf(strongGuild[0]);
  // Strict limit: of 12 duels, at most 2 may be draws.
  expect(duels.filter(({ result }) => result === EBattleResultDraw).length).toBeLessThan(duels.length / 4);
  const { matches } = ask(strongGuild[0], War.GetBattleList_GuildWar_C2S, {}) as War.GetBattleListR_GuildWar_S2C;
  const matchSides = [...matches!].flatMap(({ left, right }) => [left, right]);
  // A side is missing if a guild has no opponent, hence the optional access. Without a best player
  // this is undefined, and the check below fails.
  const bestPlayerId = matchSides.find((side) => side?.guildId === 8)?.mvp?.playerId;
  expect(strongGuild.map(({ player }) => player.id)).toContain(bestPlayerId);
});

test('players see the ranking of their own zone, and which guilds will move up or down', () => {
  const [ann, bob] = players;
  joinGuildAs(ann, 1);
  joinGuildAs(bob, 8);
  playRound(ann, bob);
  passTime(5 * MINUTE);
  const zoneRankings = [ann, bob].map((client) => {
    const rankType = Ranking.RankingTypeGuildWarScore;
    const { ranks } = ask(client, GetCommonRank_Ranking_C2S, { rankType }) as GetCommonRankR_Ranking_S2C;
    return Array.from(ranks ?? [], ({ guildBaseInfo, additionInfo }) => ({ id: guildBaseInfo!.id!, additionInfo }));
  });
  // Must be read before the cycle changes. The new cycle puts another array into the state, so
  // this one keeps the old zone.
  const { peak: upperZoneIds } = leagueState(server.world);
  // Guild 1 is in the upper zone and guild 8 isn't. For Bob, a single guild from outside the upper
  // zone is enough to give false.
  expect(zoneRankings.map((guilds) => guilds.every(({ id }) => upperZoneIds.includes(id)))).toEqual([true, false]);
  // The ranking carries the expected move as a string in `additionInfo`, so the enum value is
  // converted before comparing. Guilds with any other value are dropped.
  const [risingGuildIds, fallingGuildIds] = [Move.Rise, Move.Demotion].map((direction) =>
    zoneRankings.flat().flatMap(({ id, additionInfo }) => (additionInfo === String(direction) ? id : [])),
  );
  // Skips the other rounds of the cycle. These rounds have no matches, because the server doesn't run in the meantime.
  passTime(6 * DAY);
  const newUpperZoneIds = leagueState(server.world).peak;
  // Without this check the next one could pass for nothing, since `arrayContaining` accepts an
  // empty list.
  expect(risingGuildIds.length).toBeGreaterThan(0);
  expect(newUpperZoneIds).toEqual(expect.arrayContaining(risingGuildIds));
  expect(newUpperZoneIds.filter((id) => fallingGuildIds.includes(id))).toEqual([]);
});

test('a new player among robots wins at least one duel in five rounds', () => {
  const [ann] = players;
  joinGuildAs(ann, 8);
  let roundsWithVictory = 0;
  for (let day = 0; day < 5; day++) {
    playRound(ann);
    // Ann's guild is shown as the challenger in all duels, so she can only appear on that side. A
    // round counts once, however many duels she wins.
    roundsWithVictory += duelsOf(ann).some(({ challenger, result }) => challenger === ann.player.id && result === 1)
      ? 1
      : 0;
    // `playRound` takes 20:56:30 hours. This adds the remaining 3:03:30, so that the next round
    // starts at midnight again.
    passTime(3 * HOUR + 4 * MINUTE - 30);
  }
  expect(roundsWithVictory).toBeGreaterThan(0);

  const { round, matches, earlier } = ask(ann, War.GetBattleList_GuildWar_C2S, {}) as War.GetBattleListR_GuildWar_S2C;
  // The current round comes first, then the earlier ones. A match without an opponent counts as
  // complete, while a result of 0 means that it is still open.
  const rounds = [{ round, matches }, ...earlier!].map((each) => [
    each.round,
    [...each.matches!].every(({ right, result }) => !right || result),
  ]);
  // Five days after the start it is midnight again and round 7 is current, which leaves rounds 2
  // to 6 as finished.
  const finishedRounds = [2, 3, 4, 5, 6].map((each) => [each, true]);
  expect(rounds, 'all rounds except the running one have results').toEqual([[7, false], ...finishedRounds]);
});
