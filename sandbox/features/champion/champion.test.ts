/*
 * Tests the tower through its protocol: each test builds a fresh game with startAtFloor, sends
 * requests as a client and checks the answers, the error codes and the pushed battle results. The
 * level of the heroes steers how fights end, and the game clock is stepped forward to check
 * refills and daily resets without waiting. `game` and `client` are shared variables, so
 * startAtFloor must run before the helpers that use them.
 */
import { afterEach, expect, test } from 'vitest';
import { getLastFloor } from '#config/towers';
import { diamonds, item } from '#content/tables/items';
import { MAX_CHALLENGES, MAX_CHALLENGES_BOUGHT } from '#define/Champion';
import { DAY, HOUR } from '#define/Time';
import type { MessageIn } from '#extension/socket/ProtoModule';
import { EBattleResult_Battle_Enum as Result, SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as ChampionProto from '#proxy/ChampionProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { ErrorCode } from '#sandbox/core/RequestError';
import { TowerError } from '#sandbox/errors/champion';
import { ShopError } from '#sandbox/errors/shop';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { formationOf } from '../heroes/rosterOf';
import { recordPass } from './passRecords';
import { moveToFloor } from './savedTowerState';

type Info = MessageIn<typeof ChampionProto.ChampionInfo_Champion_S2C>;
type Records = MessageIn<typeof ChampionProto.GetPassRecordsR_Champion_S2C>;
type Battle = MessageIn<typeof ChampionProto.GetPassBattleR_Champion_S2C>;

let game: FeatureHarness;
let client: ProtocolClient;
afterEach(() => game.end());

/** Starts a game with a player who has passed `floors` floors. `level` is the level of the heroes. */
function startAtFloor(floors: number, level = 1, stage = 17): void {
  game = createFeatureHarness((_, player) => {
    advanceToStage(player, stage);
    // The saved floor is the next one to beat, hence one more than the floors passed.
    moveToFloor(player, floors + 1);
    for (const hero of formationOf(player)) hero.level = level;
    grant(player, [diamonds(1000)]);
  });
  client = game.otherClient;
}

const info = () => (client.ask(ChampionProto.GetChampionInfo_Champion_C2S, {}) as { info: Info }).info;
const challenge = (id: number) => client.ask(ChampionProto.ChampionChallenge_Champion_C2S, { id });
const openChest = (id: number) => client.ask(ChampionProto.ChampionAchievement_Champion_C2S, { id });
/**
 * Collects the results of all fights pushed so far, in order, so a refused challenge adds none.
 */
const fightResults = () => client.receivedPushes(SBattleInfoP_Battle_S2C).map(({ result }) => result);
/**
 * The first two elements of the item are its type and id; the rest is dropped.
 */
const coinCount = () => amountOf(client.player, ...(item('goldCoin').slice(0, 2) as [Entity, number]));

test('uses up a challenge only after a defeat, and gives one back each hour', () => {
  startAtFloor(199);
  for (let i = 0; i < MAX_CHALLENGES; i++) challenge(200);
  expect(fightResults()).toEqual(Array(MAX_CHALLENGES).fill(Result.EBattleResultLose));
  expect(challenge(200)).toMatchObject({ err: TowerError.NoChallenge });
  // HOUR counts seconds and the clock takes milliseconds. Two full hours give back two challenges,
  // and the half hour still counts towards the next one.
  game.clock.step(2.5 * HOUR * 1000);
  expect(info().challengeInfo?.count).toBe(2);
  challenge(200);
  // The defeat leaves 1. This half hour completes the one from before, so the count is 2 again;
  // losing the fraction would leave it at 1.
  game.clock.step(0.5 * HOUR * 1000);
  expect(info().challengeInfo?.count).toBe(2);
  game.clock.step(DAY * 1000);
  expect(info().challengeInfo).toMatchObject({ count: MAX_CHALLENGES });
});

test('pays a won floor and unlocks the next one; opens the chest on top only once', () => {
  startAtFloor(8, 250);
  expect(openChest(10)).toMatchObject({ err: TowerError.ChestShut });
  challenge(9);
  // Floor 9 is already won, so the next floor is 10 and a repeated request is refused.
  expect(challenge(9)).toMatchObject({ err: TowerError.OtherFloor });
  challenge(10);
  expect(fightResults()).toEqual([Result.EBattleResultWin, Result.EBattleResultWin]);
  expect(client.receivedPushes(SBattleInfoP_Battle_S2C)[1].clientReward?.money?.length).toBe(1);
  expect(info()).toMatchObject({ id: 11, challengeInfo: { count: MAX_CHALLENGES } });
  const before = coinCount();
  // Floor 20 is still ahead, as the player stands at 11.
  expect(openChest(20)).toMatchObject({ err: TowerError.ChestShut });
  openChest(10);
  expect(openChest(10)).toMatchObject({ err: TowerError.ChestOpened });
  expect(coinCount() - before).toBe(1);
});

test('refuses challenges after the last floor, but still opens its chest', () => {
  startAtFloor(getLastFloor());
  // The table ends at the last floor, so the id matches the player's position but no floor is
  // found.
  expect(challenge(getLastFloor() + 1)).toMatchObject({ err: TowerError.OtherFloor });
  openChest(getLastFloor());
  expect(info().rewardedId).toBe(getLastFloor());
});

test('is locked until the player has reached the required stage', () => {
  // One stage short of the default 17, with stronger heroes than the default, so that the lock is
  // what gets tested.
  startAtFloor(0, 100, 16);
  expect(challenge(1)).toMatchObject({ err: TowerError.Locked });
});

test('sells challenges up to a limit, and charges a repeated purchase only once', () => {
  startAtFloor(0);
  const buy = (num: number, buyTimes: number) =>
    client.ask(ChampionProto.BuyChallenges_Champion_C2S, { num, buyTimes });
  const diamondCount = () => amountOf(client.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
  const before = diamondCount();
  buy(2, 0);
  // Repeats the same `buyTimes` of 0 although 2 are already bought, so it counts as the purchase
  // above and costs nothing.
  buy(2, 0);
  expect([before - diamondCount(), info().challengeInfo]).toMatchObject([
    150,
    { count: MAX_CHALLENGES + 2, buyTimes: 2 },
  ]);
  expect(buy(MAX_CHALLENGES_BOUGHT, 2)).toMatchObject({ err: ShopError.NoMoreToday });
  buy(1, 2);
  // The third challenge costs as much as the first two together: 150 more.
  expect(before - diamondCount()).toBe(300);
  game.clock.step(DAY * 1000);
  expect(info().challengeInfo?.buyTimes ?? 0).toBe(0);
});

test('lists the three weakest players who have passed a floor, with their fights', () => {
  startAtFloor(50);
  const records = () => {
    const { records = [] } = client.ask(ChampionProto.GetPassRecords_Champion_C2S, { id: 50 }) as Records;
    return [...records];
  };
  const robotRecords = records();
  const strengths = robotRecords.map(({ baseInfo }) => baseInfo?.fightCap ?? 0);
  expect(strengths).toEqual([...strengths].sort((a, b) => a - b));
  expect(robotRecords).toHaveLength(3);
  for (const { uuid } of robotRecords) {
    const { battle } = client.ask(ChampionProto.GetPassBattle_Champion_C2S, { uuid }) as Battle;
    expect([battle?.result, (battle?.rounds?.length ?? 0) > 0]).toEqual([Result.EBattleResultWin, true]);
  }
  // The strongest of the three robots, who falls off the list once a weaker player joins.
  const droppedFightId = robotRecords[2].uuid ?? '';
  recordPass(client.player, 50, { uuid: 'lucky', teams: [{ baseInfo: { fightCap: 1 } }] });
  expect(records().map(({ uuid }) => uuid)).toEqual(['lucky', robotRecords[0].uuid, robotRecords[1].uuid]);
  // The fight is released together with its record, so its replay is gone.
  expect(client.ask(ChampionProto.GetPassBattle_Champion_C2S, { uuid: droppedFightId })).toMatchObject({
    err: ErrorCode.NoSuchFight,
  });
});
