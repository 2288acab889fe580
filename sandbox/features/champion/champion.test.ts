import { afterEach, expect, test } from 'vitest';
import { lastFloor } from '#config/towers';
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
import { formation } from '../heroes/roster';
import { recordPass } from './passRecords';
import { moveToFloor } from './tower';

type Info = MessageIn<typeof ChampionProto.ChampionInfo_Champion_S2C>;
type Records = MessageIn<typeof ChampionProto.GetPassRecordsR_Champion_S2C>;
type Battle = MessageIn<typeof ChampionProto.GetPassBattleR_Champion_S2C>;

let game: FeatureHarness;
let bob: ProtocolClient;
afterEach(() => game.end());

/** Starts a game with a player who has passed `floors` floors. `level` is the level of the heroes. */
function climb(floors: number, level = 1, stage = 17): void {
  game = createFeatureHarness((_, player) => {
    advanceToStage(player, stage);
    moveToFloor(player, floors + 1);
    for (const hero of formation(player)) hero.level = level;
    grant(player, [diamonds(1000)]);
  });
  bob = game.otherClient;
}

const info = () => (bob.ask(ChampionProto.GetChampionInfo_Champion_C2S, {}) as { info: Info }).info;
const challenge = (id: number) => bob.ask(ChampionProto.ChampionChallenge_Champion_C2S, { id });
const open = (id: number) => bob.ask(ChampionProto.ChampionAchievement_Champion_C2S, { id });
const fights = () => bob.heard(SBattleInfoP_Battle_S2C).map(({ result }) => result);
const coins = () => amountOf(bob.player, ...(item('goldCoin').slice(0, 2) as [Entity, number]));

test('uses up a challenge only after a defeat, and gives one back each hour', () => {
  climb(199);
  for (let i = 0; i < MAX_CHALLENGES; i++) challenge(200);
  expect(fights()).toEqual(Array(MAX_CHALLENGES).fill(Result.EBattleResultLose));
  expect(challenge(200)).toMatchObject({ err: TowerError.NoChallenge });
  game.clock.step(2.5 * HOUR * 1000);
  expect(info().challengeInfo?.count).toBe(2);
  challenge(200);
  game.clock.step(0.5 * HOUR * 1000);
  expect(info().challengeInfo?.count).toBe(2);
  game.clock.step(DAY * 1000);
  expect(info().challengeInfo).toMatchObject({ count: MAX_CHALLENGES });
});

test('pays a won floor and unlocks the next one; opens the chest on top only once', () => {
  climb(8, 250);
  expect(open(10)).toMatchObject({ err: TowerError.ChestShut });
  challenge(9);
  expect(challenge(9)).toMatchObject({ err: TowerError.OtherFloor });
  challenge(10);
  expect(fights()).toEqual([Result.EBattleResultWin, Result.EBattleResultWin]);
  expect(bob.heard(SBattleInfoP_Battle_S2C)[1].clientReward?.money?.length).toBe(1);
  expect(info()).toMatchObject({ id: 11, challengeInfo: { count: MAX_CHALLENGES } });
  const before = coins();
  expect(open(20)).toMatchObject({ err: TowerError.ChestShut });
  open(10);
  expect(open(10)).toMatchObject({ err: TowerError.ChestOpened });
  expect(coins() - before).toBe(1);
});

test('refuses challenges after the last floor, but still opens its chest', () => {
  climb(lastFloor());
  expect(challenge(lastFloor() + 1)).toMatchObject({ err: TowerError.OtherFloor });
  open(lastFloor());
  expect(info().rewardedId).toBe(lastFloor());
});

test('is locked until the player has reached the required stage', () => {
  climb(0, 100, 16);
  expect(challenge(1)).toMatchObject({ err: TowerError.Locked });
});

test('sells challenges up to a limit, and charges a repeated purchase only once', () => {
  climb(0);
  const buy = (num: number, buyTimes: number) => bob.ask(ChampionProto.BuyChallenges_Champion_C2S, { num, buyTimes });
  const purse = () => amountOf(bob.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
  const before = purse();
  buy(2, 0);
  buy(2, 0);
  expect([before - purse(), info().challengeInfo]).toMatchObject([150, { count: MAX_CHALLENGES + 2, buyTimes: 2 }]);
  expect(buy(MAX_CHALLENGES_BOUGHT, 2)).toMatchObject({ err: ShopError.NoMoreToday });
  buy(1, 2);
  expect(before - purse()).toBe(300);
  game.clock.step(DAY * 1000);
  expect(info().challengeInfo?.buyTimes ?? 0).toBe(0);
});

test('lists the three weakest players who have passed a floor, with their fights', () => {
  climb(50);
  const records = () => {
    const { records = [] } = bob.ask(ChampionProto.GetPassRecords_Champion_C2S, { id: 50 }) as Records;
    return [...records];
  };
  const made = records();
  const strengths = made.map(({ baseInfo }) => baseInfo?.fightCap ?? 0);
  expect(strengths).toEqual([...strengths].sort((a, b) => a - b));
  expect(made).toHaveLength(3);
  for (const { uuid } of made) {
    const { battle } = bob.ask(ChampionProto.GetPassBattle_Champion_C2S, { uuid }) as Battle;
    expect([battle?.result, (battle?.rounds?.length ?? 0) > 0]).toEqual([Result.EBattleResultWin, true]);
  }
  const dropped = made[2].uuid ?? '';
  recordPass(bob.player, 50, { uuid: 'lucky', teams: [{ baseInfo: { fightCap: 1 } }] });
  expect(records().map(({ uuid }) => uuid)).toEqual(['lucky', made[0].uuid, made[1].uuid]);
  expect(bob.ask(ChampionProto.GetPassBattle_Champion_C2S, { uuid: dropped })).toMatchObject({
    err: ErrorCode.NoSuchFight,
  });
});
