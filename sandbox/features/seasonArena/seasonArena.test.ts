import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { MAX_TICKETS_BOUGHT } from '#define/SeasonArena';
import { DAY, HOUR, MINUTE } from '#define/Time';
import type { MessageIn } from '#extension/socket/ProtoModule';
import { EBattleResult_Battle_Enum as Result, SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { GetMailList_Mail_C2S, type GetMailListR_Mail_S2C, EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import * as Arena from '#proxy/SeasonArenaProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { ErrorCode } from '#sandbox/core/RequestError';
import { MemoryStore } from '#sandbox/core/Store';
import { readTables } from '#sandbox/core/tables';
import { ArenaError } from '#sandbox/errors/seasonArena';
import { ShopError } from '#sandbox/errors/shop';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { campaignState } from '../campaign/campaignState';
import { formationOf } from '../heroes/rosterOf';
import { openAccount } from '../login/login';
import { computeStartingPoints, pointChangesAfter } from './points';

type ArenaInfo = MessageIn<typeof Arena.GetSeasonArenaInfoR_SeasonArena_S2C>;
type Records = MessageIn<typeof Arena.GetBattleRecordsR_SeasonArena_S2C>;

/** Friday, 09:00 in the server's time zone. */
const FRIDAY = Date.UTC(2026, 0, 9, 1) / 1000;
const TICKET = 30000124;

let now: number;
let server: GameServer;
let ann: ProtocolClient;
let bob: ProtocolClient;

beforeAll(readTables);
beforeEach(() => {
  now = FRIDAY;
  server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
  [ann, bob] = ['ann', 'bob'].map((name) => {
    const player = openAccount(server.world, 1, name);
    server.world.transact(() => {
      campaignState(player).sectionId = 60;
      for (const hero of formationOf(player)) hero.level = 60;
    });
    return new ProtocolClient(server, player);
  });
});

const passTime = (seconds: number) => {
  now += seconds;
  server.tick();
};
const getArenaInfo = (client = ann) => client.ask(Arena.GetSeasonArenaInfo_SeasonArena_C2S, {}) as ArenaInfo;
const getRivals = (client = ann) => Array.from(getArenaInfo(client).rivals ?? []);
/** Attacks the opponent at `index` in the player's list. -1 stands for the last opponent. */
const fightRival = (index = -1, client = ann) =>
  client.ask(Arena.Challenge_SeasonArena_C2S, {
    playerId: getRivals(client).at(index)?.baseInfo?.playerId,
  }) as ArenaInfo;
const ticketCount = (client = ann) => amountOf(client.player, Entity.EEntityTypeItem, TICKET);
const getBattleRecords = (client = ann) =>
  Array.from((client.ask(Arena.GetBattleRecords_SeasonArena_C2S, {}) as Records).records ?? []);
const rewardMailKeys = (client = ann) =>
  Array.from((client.ask(GetMailList_Mail_C2S, {}) as MessageIn<typeof GetMailListR_Mail_S2C>).mails ?? [])
    .map(({ key }) => key)
    .filter((key) => key === Mail.EMailTypeSeasonArenaDailyRank || key === Mail.EMailTypeSeasonArenaSeasonRank);

// biome-ignore format: one case a line
test.each<[what: string, attacker: number, defender: number, isWon: boolean, expected: [number, number]]>([
  ['a victory over an opponent with equal points', 1500, 1500, true, [20, -10]],
  ['a victory over an opponent with more points', 1500, 1580, true, [30, -15]],
  ['a victory over an opponent with fewer points', 1580, 1500, true, [10, -5]],
  ['the minimum for a victory', 3000, 100, true, [6, -3]],
  ['the maximum for a victory', 100, 3000, true, [40, -20]],
  ['a defeat costs half of what the opponent gains', 1500, 1500, false, [-10, 20]],
  ['points never fall below 1', 3, 3, true, [20, -2]],
])('points after a fight: %s', (_, attacker, defender, isWon, expected) => {
  expect(pointChangesAfter(attacker, defender, isWon)).toEqual(expected);
});

test('starting points depend only on strength', () => {
  expect([0, 2000, 100_000, 200_000].map(computeStartingPoints)).toEqual([100, 303, 1997, 2297]);
});

test("offers six opponents from strong to weak; only the first fight is free, and players who aren't offered can't be attacked", () => {
  const list = getRivals();
  const strengths = list.map(({ baseInfo }) => baseInfo?.fightCap ?? 0);
  expect([list.length, new Set(list.map(({ baseInfo }) => baseInfo?.playerId)).size]).toEqual([6, 6]);
  expect(strengths).toEqual([...strengths].sort((a, b) => b - a));
  expect([getArenaInfo().info?.rank ?? 0, ticketCount()]).toEqual([0, 5]);

  const { info } = fightRival();
  const [latestRecord] = getBattleRecords();
  const { pKey, rKey } = JSON.parse(latestRecord.attackKeyStr ?? '');
  expect([info?.grade, info?.dailyCount, ticketCount(), (info?.rank ?? 0) > 0]).toEqual([rKey, 1, 5, true]);
  expect(rKey > pKey).toBe(latestRecord.result === Result.EBattleResultWin);
  for (let i = 0; i < 5; i++) fightRival();
  expect([ticketCount(), fightRival().err]).toEqual([0, ArenaError.NoTicket]);

  for (const playerId of [ann.player.id, bob.player.id, 0, 99]) {
    expect(ann.ask(Arena.Challenge_SeasonArena_C2S, { playerId })).toMatchObject({ err: ArenaError.NotOffered });
  }
  server.world.transact(() => (campaignState(ann.player).sectionId = 52));
  expect(fightRival().err).toBe(ErrorCode.Locked);
});

test('sells tickets up to a limit, and charges a repeated purchase once', () => {
  getArenaInfo();
  server.world.transact(() => grant(ann.player, [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, 1000]]));
  const diamondCount = () => amountOf(ann.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
  const before = diamondCount();
  const buy = (num: number, buyCount: number) => ann.ask(Arena.BuyTickets_SeasonArena_C2S, { num, buyCount });
  for (let i = 0; i < 2; i++) buy(2, 0);
  expect([before - diamondCount(), ticketCount()]).toEqual([60, 7]);
  expect(buy(MAX_TICKETS_BOUGHT, 2)).toMatchObject({ err: ShopError.NoMoreToday });
});

test('pushes each attack to the defender, and adds it to the defender’s records', () => {
  for (const client of [ann, bob]) fightRival(-1, client);
  const points = () => getArenaInfo(bob).info?.grade ?? 0;
  const before = points();
  const pushCount = bob.receivedPushes(Arena.SeasonArenaInfoP_SeasonArena_S2C).length;
  let pointChange = 0;
  for (let tries = 0; tries < 2; ) {
    // Requests new opponents until ann can attack bob.
    ann.ask(Arena.RefreshRivals_SeasonArena_C2S, {});
    if (!getRivals().some(({ baseInfo }) => baseInfo?.playerId === bob.player.id)) continue;
    ann.ask(Arena.Challenge_SeasonArena_C2S, { playerId: bob.player.id });
    pointChange += ann.receivedPushes(Arena.SeasonBattleExtInfoP_SeasonArena_S2C).at(-1)?.tGrade ?? 0;
    tries++;
  }
  expect([points() - before, getArenaInfo(bob).info?.news]).toEqual([pointChange, 2]);
  expect(bob.receivedPushes(Arena.SeasonArenaInfoP_SeasonArena_S2C).length).toBe(pushCount + 2);
  expect(getBattleRecords(bob).map(({ attackBaseInfo }) => attackBaseInfo?.playerId)).toEqual([
    ...Array(2).fill(ann.player.id),
    bob.player.id,
  ]);
  expect(getArenaInfo(bob).info?.news ?? 0).toBe(0);
});

test("robots attack a player three times a day, at first ten minutes after the player's first fight", () => {
  fightRival();
  const attacks = () =>
    getBattleRecords().filter(({ defenceBaseInfo }) => defenceBaseInfo?.playerId === ann.player.id).length;
  const attackCounts = [9 * MINUTE, MINUTE, 4 * HOUR, 4 * HOUR, 4 * HOUR].map((seconds) => {
    passTime(seconds);
    return attacks();
  });
  expect(attackCounts).toEqual([0, 1, 2, 3, 3]);
  expect(ann.receivedPushes(SBattleInfoP_Battle_S2C).length).toBe(1);
});

describe('each day and each season is rewarded once', () => {
  const { EMailTypeSeasonArenaDailyRank: day, EMailTypeSeasonArenaSeasonRank: season } = Mail;
  const secondsToMidnight = 15 * HOUR;

  // biome-ignore format: one case a line
  test.each<[when: string, steps: number[], expected: Mail[]]>([
    ['no reward before midnight', [secondsToMidnight - 1], []],
    ['at midnight', [secondsToMidnight, 1], [day]],
    ['another daily reward on the next day, without new fights', [secondsToMidnight, DAY], [day, day]],
    ['season reward on Monday', [secondsToMidnight, DAY, DAY], [day, day, day, season]],
    ['all missed rewards after the server was down', [secondsToMidnight + 2 * DAY + 5 * HOUR], [day, day, day, season]],
    ["no reward for a season in which the player hasn't fought", [secondsToMidnight + 4 * DAY], [day, day, day, season]],
  ])('%s', (_, timeSteps, expected) => {
    fightRival();
    for (const seconds of timeSteps) passTime(seconds);
    expect(rewardMailKeys()).toEqual(expected);
    expect(rewardMailKeys(bob)).toEqual([]);
  });
});

test('points are reset on Monday, and rewards depend on the ranks at midnight, not on later fights', () => {
  for (let i = 0; i < 6; i++) fightRival();
  passTime(15 * HOUR - 1 + 2 * DAY);
  const lastInfo = getArenaInfo().info;
  now += 2;
  fightRival();
  const mails = Array.from((ann.ask(GetMailList_Mail_C2S, {}) as MessageIn<typeof GetMailListR_Mail_S2C>).mails ?? []);
  expect(JSON.parse(mails.find(({ key }) => key === Mail.EMailTypeSeasonArenaSeasonRank)?.propertys ?? '')).toEqual([
    lastInfo?.rank,
  ]);
  const latestRecord = getBattleRecords()[0];
  expect(JSON.parse(latestRecord.attackKeyStr ?? '').pKey).toBe(
    computeStartingPoints(getArenaInfo().info?.fightCap ?? 0),
  );
});
