/*
 * Tests the festival activities on a whole game server: boss selection, the coal race with its
 * rankings and mails, and the boss fights. Time, store and player ids are shared variables that
 * openServerInWeek sets anew, so a test must call it before using them. A restart is simulated by
 * creating another server on the same store, which leaves the store as the one link between the
 * two. Clients and player objects belong to one server and have to be looked up again after a
 * restart.
 */
import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S as Operate } from '#proxy/ActivityProto';
import { SBattleInfoP_Battle_S2C as Fight, EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import {
  type GetCommonRankR_Ranking_S2C,
  GetCommonRank_Ranking_C2S as Rank,
  RankingType_Ranking_Enum as Ranking,
} from '#proxy/RankingProto';
import { getFrightBattleStages } from '#rules/activities/fright';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { readTables } from '#sandbox/core/tables';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { openAccount } from '#sandbox/features/login/login';
import { mailsOf } from '#sandbox/features/mail';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { rankOf } from '#sandbox/features/ranking/rankings';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';

readTables();

test.each([
  ['in the middle of the first forty stages', 22, [4, 8, 12, 16, 20, 24, 28, 32, 36, 40]],
  ['at the start of the campaign', 5, [4, 8, 12, 16, 20, 24, 28, 32, 36, 40]],
  ['at the end of the campaign', 400, [364, 368, 372, 376, 380, 384, 388, 392, 396, 400]],
])("chooses ten bosses for the player's stage: %s", (_, section, stages) => {
  // The stages are four apart, so ten of them span 36: the last group runs from 400 - 36 = 364 to
  // 400, and the first can't start below 4.
  expect(getFrightBattleStages(section, 10)).toEqual(stages);
});

/**
 * Time in epoch seconds. The servers' clocks read this variable on each call and convert it to
 * milliseconds, so raising it moves a running server forward too.
 */
let now: number;
let store: MemoryStore;
let playerIds: number[];

/** Starts a server that knows only what is in the store, as after a restart. */
const startServer = () => new GameServer({ store, clock: () => now * 1000, log: () => {} });

function openServerInWeek(week: number): GameServer {
  // Week 1 begins at FIRST_MONDAY, so week 3 begins 14 days later. The added hour puts the start
  // inside the week and not on its boundary.
  now = FIRST_MONDAY + 7 * (week - 1) * DAY + HOUR;
  store = new MemoryStore();
  const server = startServer();
  // Keeps the ids and not the player objects, because the ids stay valid on servers that are
  // started later from the same store.
  playerIds = server.world.transact(() =>
    ['ann', 'bob'].map((name) => {
      const player = openAccount(server.world, 1, name);
      advanceToStage(player, 70);
      raiseToLevel(player, 20);
      grant(player, [item('coal', 100)]);
      return player.id;
    }),
  );
  return server;
}

const connectPlayer = (server: GameServer, playerIndex = 0) =>
  new ProtocolClient(server, server.world.findPlayer(playerIds[playerIndex]));
const operate = (guest: ProtocolClient, code: Code, args: object = {}) =>
  guest.ask(Operate, { code, jsonArgs: JSON.stringify(args) }) as { err?: number; info?: string };

const burnCoal = (guest: ProtocolClient, num: number) => operate(guest, Code.NationalExchange, { num });

test('ranks players by burnt coal, and rewards each race once, even after a restart', () => {
  let server = openServerInWeek(3);
  const [ann, bob] = [connectPlayer(server), connectPlayer(server, 1)];
  burnCoal(ann, 10);
  const { selfRank } = ann.ask(Rank, { rankType: Ranking.RankingTypeActivity23Player }) as GetCommonRankR_Ranking_S2C;
  // With 0 digits, toBeCloseTo allows a difference below 0.5, so the key for 10 burnt coal may lie
  // between 1500 and 4500.
  expect((selfRank?.key ?? 0) / 3000).toBeCloseTo(1, 0);
  // Reads the server variable at the time of the call, so it follows a restart.
  const playerRanks = () =>
    playerIds.map((id) => rankOf(server.world.findPlayer(id), Ranking.RankingTypeActivity23Player));
  const [first, last] = playerRanks();
  // A rank of 0 means that the player isn't ranked, here because bob has burnt nothing yet.
  expect([first > 0, last]).toEqual([true, 0]);
  burnCoal(bob, 60);
  // The better place has the lower number: bob's 60 coal beats ann's 10.
  expect(playerRanks()[1]).toBeLessThan(playerRanks()[0]);
  // Ann started with 100 coal and has burnt 10, so 91 is one more than she has left. An undefined
  // number disappears in JSON.stringify, so that request arrives without num.
  for (const num of [0, -1, 1.5, 91, undefined]) expect(burnCoal(ann, num as number).err, `${num}`).toBeGreaterThan(0);

  const rankingMails = (playerIndex: number) =>
    mailsOf(server.world.findPlayer(playerIds[playerIndex])).filter(
      ({ key }) => key === Mail.EMailTypeRankingTypeActivity23Player,
    );
  for (let day = 0; day < 3; day++) {
    now += DAY;
    // A new server each day keeps nothing in memory, so a reward that was already paid can be
    // recognised just from the store. After three days there must still be one ranking mail per
    // player.
    server = startServer();
    server.tick();
  }
  expect([0, 1].map((playerIndex) => rankingMails(playerIndex).length)).toEqual([1, 1]);
  now += 7 * DAY;
  // Signing in twice a week later, on a fresh server each time, must not pay the old race again.
  for (let i = 0; i < 2; i++) {
    server = startServer();
    server.world.transact(() => handleSignIn(server.world.findPlayer(playerIds[0])));
  }
  // Selects by the title in the mail and not by its key, so a second reward sent under another key
  // would be counted too.
  const raceMails = mailsOf(server.world.findPlayer(playerIds[0])).filter(
    ({ propertys }) => propertys?.[0] === '飞艇竞速',
  );
  expect(raceMails.length).toBe(1);
});

test('rewards players and guilds for a race outside its festival, when all activities are open', () => {
  let server = openServerInWeek(1);
  openAllActivities(server.world);
  const [ann, bob] = [connectPlayer(server), connectPlayer(server, 1)];
  server.world.transact(() => {
    for (const { player } of [ann, bob]) joinGuild(player, getGuildForUpdate(server.world, 8));
  });
  burnCoal(ann, 90);
  for (let day = 0; day < 2; day++) {
    // This loop calls neither tick nor a sign-in, so the rewards have to arrive without them.
    now += DAY;
    server = startServer();
  }
  const { EMailTypeRankingTypeActivity23Player, EMailTypeRankingTypeActivity23Guild } = Mail;
  const raceMails = [EMailTypeRankingTypeActivity23Player, EMailTypeRankingTypeActivity23Guild];
  const raceMailsOf = (id: number) =>
    mailsOf(server.world.findPlayer(id)).flatMap(({ key }) => (raceMails.includes(key) ? key : []));
  // Ann gets the player mail first and the guild mail second. Bob is in the same guild but burnt
  // no coal, so he gets neither.
  expect(playerIds.map(raceMailsOf)).toEqual([raceMails, []]);
});

test('sends the reward with the record of a won fight, and keeps the bosses when the player advances', () => {
  const server = openServerInWeek(2);
  const ann = connectPlayer(server);
  const { player } = ann;
  server.world.transact(() => advanceToStage(player, 60));
  // The first operation fixes the bosses for stage 60. The list is noted before the player
  // advances to stage 90, so that the second operation can be checked against it.
  operate(ann, Code.HalloweenBattle);
  // Fetches the run again on each call, so the values are current after every operation.
  const battleState = () => runOf(player, Code.HalloweenBattle)?.state as { currentId: number; stages: number[] };
  const [stages] = [battleState().stages];
  server.world.transact(() => advanceToStage(player, 90));
  operate(ann, Code.HalloweenBattle);
  const fights = ann.receivedPushes(Fight);
  const won = fights.filter(({ result }) => result === Result.EBattleResultWin);
  // The current boss starts at 1 and moves on by one for each win, so two wins lead to 3, while a
  // lost fight leaves it in place.
  expect([battleState().stages, battleState().currentId]).toEqual([stages, 1 + won.length]);
  expect(won.every(({ clientReward }) => clientReward)).toBe(true);
});
