/*
 * Tests the canyon through the requests of a simulated client, on a clock that the tests move
 * forward. The helpers win or lose waves by setting hero levels, and the tests then compare the
 * answers, the pushes and the stored state. Some tests also write to the state directly, to reach
 * a situation without playing up to it. Since the canyon follows the week, each test starts on a
 * Monday.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { CanyonBuffPoolLO, CanyonLO } from '#config/tables/challenge';
import { diamonds, item } from '#content/tables/items';
import { nextDay, weekdayOf } from '#define/days';
import { DAY } from '#define/Time';
import { Json } from '#extension/collection/Json';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as Proto from '#proxy/CanyonProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { NewMailP_Mail_S2C } from '#proxy/MailProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { errorNames } from '#sandbox/core/RequestError';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { heroesOf } from '../heroes/rosterOf';
import { toRankingList } from '../ranking/rankings';
import { canyonState } from './run';

const { CanyonStatusType_Canyon_Enum: Status, CanyonRewardType_Canyon_Enum: RewardType } = Proto;
const [MONDAY, SATURDAY, SUNDAY] = [1, 6, 7];

let game: FeatureHarness;
let client: ProtocolClient;

beforeEach(() => {
  // Prepares players with campaign progress and diamonds; the diamonds are there for buying an
  // entry.
  game = createFeatureHarness((_, player) => {
    advanceToStage(player, 60);
    grant(player, [diamonds(1000)]);
  });
  // Has to be set before `waitFor`, which reads the time from this client's player.
  client = game.otherClient;
  waitFor(MONDAY);
});
afterEach(() => game.end());

/**
 * A triple holds type, code and amount, so index 1 is the code.
 */
const BOX_CODE = item('relicBox')[1];
const itemCount = (code: number) => amountOf(client.player, Entity.EEntityTypeItem, code);

interface Answer {
  readonly err?: number;
  readonly canyonInfo?: Proto.CanyonInfo_Canyon_S2C;
  readonly clientReward?: SClientReward_GameDef_S2C;
}

const ask = <C extends MessageClass>(request: C, message: MessageOut<C>) => client.ask(request, message) as Answer;
/**
 * An answer without `err` is looked up as code 0.
 */
const errorNameOf = <C extends MessageClass>(request: C, message: MessageOut<C>) =>
  errorNames[ask(request, message).err ?? 0];
const requestStageInfo = () => ask(Proto.GetCanyonInfo_Canyon_C2S, {}).canyonInfo!.stageInfo!;
const state = () => canyonState(client.player);
const createSlots = () =>
  heroesOf(client.player)
    .slice(0, 3)
    .map(({ uuid }, i) => ({ pos: i + 1, uuid }));
/**
 * Writes the levels straight into the heroes, without paying for upgrades. This decides how the
 * next fights end.
 */
const setHeroLevels = (level: number) => {
  for (const hero of heroesOf(client.player)) hero.level = level;
};

/** Waits until one minute after the start of a weekday. */
function waitFor(weekday: number): void {
  // Steps at least one day, even if the weekday is already right: called on a Monday, it stops on
  // the Monday after. The clock takes milliseconds, the player's time is in seconds.
  do game.clock.step((nextDay(client.player.now) - client.player.now + 60) * 1000);
  while (weekdayOf(client.player.now) !== weekday);
}

/** Wins the given number of waves, and always chooses the first talent. */
function winWaves(waves: number): void {
  setHeroLevels(300);
  for (let i = 0; i < waves; i++) {
    ask(Proto.Challenge_Canyon_C2S, {});
    ask(Proto.DealBattleResult_Canyon_C2S, {});
    // The offer is empty after most waves. When there is one, it has to be answered, because an
    // open choice blocks the next `Challenge`.
    const [talent] = state().run.offer.ids;
    if (talent) ask(Proto.ChooseBuff_Canyon_C2S, { id: talent });
  }
}

/** Loses the next wave, because the heroes are too weak. */
function lose(): void {
  setHeroLevels(1);
  ask(Proto.Challenge_Canyon_C2S, {});
  ask(Proto.DealBattleResult_Canyon_C2S, {});
}

test('uses up an entry to the canyon when a run ends, pays each wave once, and starts again on Monday', () => {
  expect(requestStageInfo()).toMatchObject({ isNewRound: true, hasMoppedUp: true, cTimes: 1, status: Status.Over });
  ask(Proto.EnterInto_Canyon_C2S, { slots: createSlots() });
  winWaves(12);
  expect(state()).toMatchObject({ stageId: 13, passed: 12, paid: 12 });
  // One talent for three waves makes 4 after 12 waves. The second value is the amount in the first
  // special reward, a single box.
  expect([state().run.talents.length, state().run.specialRewards[0][2]]).toEqual([4, 1]);
  expect(requestStageInfo().cTimes, 'the entry is still in use').toBe(1);
  lose();
  expect(requestStageInfo()).toMatchObject({ status: Status.Over, cTimes: 0, stageId: 13, hasMoppedUp: false });
  expect(itemCount(BOX_CODE), 'uncollected rewards are paid').toBe(1);
  // The lost run has used the only entry, so the next step would be to buy one.
  expect(errorNameOf(Proto.Sweep_Canyon_C2S, {})).toBe('NoEntry');

  ask(Proto.BuyCount_Canyon_C2S, { num: 1 });
  // After the first purchase an entry is available, so buying is no longer the current action.
  expect(errorNameOf(Proto.BuyCount_Canyon_C2S, { num: 1 }), 'tapped twice').toBe('NotNow');
  expect(requestStageInfo()).toMatchObject({ cTimes: 1, purchaseNum: 1 });
  ask(Proto.Sweep_Canyon_C2S, {});
  expect(errorNameOf(Proto.Sweep_Canyon_C2S, {}), 'tapped twice').toBe('NotNow');
  expect(itemCount(BOX_CODE), 'nothing is paid again').toBe(1);
  // Stage 8 is next, so 7 waves were swept. At three waves for a talent, that leaves 2 choices
  // owed and one wave over.
  expect(state()).toMatchObject({ stageId: 8, run: { status: Status.SweepTalents, owed: 2 } });
  ask(Proto.ChooseBuffByOneKey_Canyon_C2S, {});
  expect(state().run).toMatchObject({ status: Status.LineUp, owed: 0 });
  expect(state().run.talents).toHaveLength(2);

  waitFor(MONDAY);
  // The best wave of 12 outlasts the week, while entries and purchases start again.
  expect(requestStageInfo()).toMatchObject({
    isNewRound: true,
    hStageId: 12,
    hasMoppedUp: false,
    cTimes: 1,
    purchaseNum: 0,
  });
  // Sets the record directly instead of winning 27 waves. The sweep then stops before stage 23,
  // and its 22 waves add two boxes to the one already owned.
  state().passed = 27;
  ask(Proto.Sweep_Canyon_C2S, {});
  expect([itemCount(BOX_CODE), state().stageId, requestStageInfo().isNewRound]).toEqual([3, 23, false]);
});

test('ends each run at the end of Saturday: the open fight counts, and unclaimed rewards are mailed, even if the server was off', () => {
  waitFor(SATURDAY);
  ask(Proto.EnterInto_Canyon_C2S, { slots: createSlots() });
  winWaves(3);
  ask(Proto.Challenge_Canyon_C2S, {});
  // Adds up the first reward of four waves: the three that were won, and the one whose fight is
  // still open when the run ends.
  const food = CanyonLO.store
    .getValues()
    .slice(0, 4)
    .reduce((sum, { rewards }) => sum + Json.parse(rewards)![0][2], 0);
  // Leads from Saturday past the end of the run to the Sunday of the following week, without any
  // request in between.
  game.clock.step(8 * DAY * 1000);
  expect(requestStageInfo()).toMatchObject({ status: Status.Over, stageId: 5, isNewRound: true });
  // Attachments arrive as JSON text; a mail without any counts as an empty list.
  const mailedRewards = client.receivedPushes(NewMailP_Mail_S2C).map(({ mail }) => JSON.parse(mail?.attachs || '[]'));
  expect(mailedRewards).toContainEqual([[Entity.EEntityTypeMoney, Money.EPropertyTypeGold, food]]);
  // The fight has been settled already, so the handler changes nothing and reports the state.
  expect(
    ask(Proto.DealBattleResult_Canyon_C2S, {}).canyonInfo?.stageInfo?.stageId,
    'a late client still gets the result',
  ).toBe(5);
  waitFor(SUNDAY);
  expect(errorNameOf(Proto.EnterInto_Canyon_C2S, { slots: createSlots() })).toBe('Closed');
});

test('keeps the wounds of heroes, and excludes fallen heroes', () => {
  ask(Proto.EnterInto_Canyon_C2S, { slots: createSlots() });
  setHeroLevels(60);
  const [first, second] = heroesOf(client.player);
  // Lives are shares of full health by hero: one hero is at half, one has fallen, and the third
  // has no entry and is unhurt.
  state().run.lives = { [first.uuid]: 0.5, [second.uuid]: 0 };
  ask(Proto.Challenge_Canyon_C2S, {});
  const [{ teams }] = client.receivedPushes(SBattleInfoP_Battle_S2C);
  const [team] = teams!;
  // Two entities are left, because the fallen hero isn't sent into the fight.
  expect(Array.from(team.entities!, ({ life, lifeMax }) => life / lifeMax)).toEqual([expect.closeTo(0.5, 2), 1]);
  expect(errorNameOf(Proto.EnterInto_Canyon_C2S, { slots: createSlots() }), 'during a fight').toBe('FightOpen');
  ask(Proto.Challenge_Canyon_C2S, {});
  // Both pushes must show the same fight, or a player could reload until the result is a good one.
  const [firstFight, repeatedFight] = client.receivedPushes(SBattleInfoP_Battle_S2C).slice(-2);
  expect([repeatedFight.uuid, repeatedFight.result], 'after a reload it is the same fight').toEqual([
    firstFight.uuid,
    firstFight.result,
  ]);
  ask(Proto.DealBattleResult_Canyon_C2S, {});
  // A loss would have used up the entry and given `NoEntry`. `Fallen` therefore also shows that
  // the two remaining heroes won.
  expect(errorNameOf(Proto.EnterInto_Canyon_C2S, { slots: createSlots() })).toBe('Fallen');
});

test('chooses the middle talent when the time is up, and refuses talents that are not on offer', () => {
  ask(Proto.EnterInto_Canyon_C2S, { slots: createSlots() });
  setHeroLevels(300);
  // Doesn't use `winWaves`, because that would answer the offer which this test needs open.
  for (let i = 0; i < 3; i++) {
    ask(Proto.Challenge_Canyon_C2S, {});
    ask(Proto.DealBattleResult_Canyon_C2S, {});
  }
  const { ids } = state().run.offer;
  const kinds = ids.map((id) => CanyonBuffPoolLO.get(id)?.kind);
  // The three talents on offer have to be of different kinds.
  expect(new Set(kinds).size).toBe(3);
  expect(errorNameOf(Proto.ChooseBuff_Canyon_C2S, { id: 1001 })).toBe('NoSuchTalent');
  expect(errorNameOf(Proto.Challenge_Canyon_C2S, {})).toBe('NotNow');
  // Long enough for the time to choose to run out; the next request then has to show the chosen
  // talent.
  game.clock.step(11_000);
  requestStageInfo();
  // Index 1 is the middle one of three.
  expect([state().run.talents, state().run.status]).toEqual([[ids[1]], Status.NextFight]);
});

test('opens boxes when they are collected, and ranks players by their waves of this week', () => {
  ask(Proto.EnterInto_Canyon_C2S, { slots: createSlots() });
  winWaves(10);
  const { clientReward } = ask(Proto.ReceiveRewards_Canyon_C2S, { type: RewardType.Special });
  // The box was opened on collection: its content is in the answer, nothing is left to collect,
  // and no box reaches the bag.
  expect([
    clientReward?.magicals?.length,
    requestStageInfo().specialRewards?.rewards?.length ?? 0,
    itemCount(BOX_CODE),
  ]).toEqual([1, 0, 0]);
  // A function, because the ranking has to be computed again after the week changes.
  const rank = () => toRankingList(client.player, Ranking.RankingTypeCanyon, 300)!;
  expect(rank().selfRank?.key).toBe(10);
  waitFor(MONDAY);
  // Without a wave in the new week the player has no rank of their own. The length of the list
  // isn't fixed here, just that there is a list.
  expect([rank().selfRank?.key, rank().ranks.length]).toEqual([undefined, expect.any(Number)]);
});
