/*
 * Plays the torch feature through its window: the tests tap nodes by name, then check texts, item
 * counts and the state of HangUpModule. Each test gets a new game with three small torches and one
 * of another kind, and starts once a fight is running. Burning time passes by moving the game's
 * clock, not by waiting. The network can be stalled or cut to test taps that come before an
 * answer, or answers that never arrive.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import type { BattleActionVo } from '#proxy/BattleDefProto';
import { grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../../bag/BagModule';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule } from '../../battle/BattleModule';
import { HangupCacheVo } from '../campaignCaches';
import { HangUpModule } from '../HangUpModule';

const BAMBOO_TORCH = 30000131;
const BLAZE_TORCH = 30000132;
const HOUR = 3600;

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 9;
    // Gives the player another kind of torch. New players already have three small torches.
    grant(player, [[3, BLAZE_TORCH, 1]]);
  });
  Object.assign(HangupCacheVo.load(), { hasHeardStory: true }).save();
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  // An open view isn't enough, because the first test reads the rounds of the fight that is
  // running when it starts.
  await game.waitUntil('a fight plays', () => Boolean(getCurrentFight()?.rounds.length));
});
afterEach(() => game.end());

/**
 * Looks the fight up again on each call, so a test can tell whether the same fight is still
 * running.
 */
const getCurrentFight = () => BattleModule.Ins.getBattleByUUID(HangUpModule.Ins.idleFight.battleData.uuid);
const getOwnedCount = (code: number) => BagModule.Ins.getItemNumByID(code);
const textOf = (parent: string, name: string) => game.find(parent).find(name)!.getComponent(Label)!.string;
const getBubbleTexts = () => ['lb_name', 'lb_rate', 'lb_time'].map((name) => textOf('food_pop_btn', name));
/** Seconds until the torch goes out. */
const getSecondsLeft = () => HangUpModule.Ins.torchState.endTime - Math.floor(game.clock.now() / 1000);
const getButtonText = () => textOf('btnUse', 'text');

/** Advances the time of server and client. The client updates the torch once per second. */
function passTime(seconds: number): void {
  // The clock takes milliseconds, but game.step takes seconds. A step of 1.1 seconds is long
  // enough for the client's update, which comes once per second, to run after the jump.
  game.clock.step(seconds * 1000);
  game.step(1.1);
}

async function openTorches(): Promise<void> {
  await game.tapAndWait('food_pop_btn');
  expect(game.isOpen('HangupTorchView')).toBe(true);
}

async function chooseTorch(name: string): Promise<void> {
  // Inactive children are left out because the list's hidden template is a torch node too.
  const torchNodes = game.find('ScrollView').children.filter(({ active }) => active);
  await game.tapAndWait(torchNodes.find((torch) => torch.find('lb_name')!.getComponent(Label)!.string === name)!);
}

test('a torch that is lit during a fight takes part at once, and goes out when its time is over', async () => {
  // Kept to show below that lighting a torch leaves the same fight running. Its rounds are read
  // only after the torch has had time to act.
  const before = getCurrentFight()!;
  expect(getBubbleTexts()).toEqual(['有火把啦', '点我点燃', '']);
  await openTorches();
  game.tap('btnUse');
  game.step(0.2);
  expect(getCurrentFight()).toBe(before);
  expect(getBubbleTexts().slice(0, 2)).toEqual(['竹火把', '速度110%']);
  game.step(1.5);
  const skills = [...before.rounds]
    .flatMap(({ actions }) => [...actions])
    .map(({ skillId }: BattleActionVo) => skillId);
  expect(skills).toContain(1101);

  expect(game.find('bg_bottom').active).toBe(true);
  passTime(HOUR);
  expect(game.find('bg_bottom').active).toBe(false);
  expect(getBubbleTexts()[0]).toBe('有火把啦');
});

test('lighting a second torch of the same kind extends the burning time; before a torch of another kind replaces the first, the player is asked', async () => {
  await openTorches();
  await game.tapAndWait('btnUse');
  await game.tapAndWait('btnUse');
  // Two torches burn for 2 × 3600 = 7200 seconds. The slack of 10 covers the time that passes
  // during the taps, so more than 7190 must be left.
  expect(getSecondsLeft()).toBeGreaterThan(2 * HOUR - 10);
  expect(getOwnedCount(BAMBOO_TORCH)).toBe(1);

  await chooseTorch('烈焰火把');
  await game.tapAndWait('btnUse');
  await game.tapAndWait('btn_cancle');
  // After the player cancels, the blaze torch is still in the bag and the first kind still burns.
  expect([getOwnedCount(BLAZE_TORCH), HangUpModule.Ins.torochEnableCode]).toEqual([1, 1]);
  await game.tapAndWait('btnUse');
  await game.tapAndWait('btn_confirm');
  expect([getOwnedCount(BLAZE_TORCH), HangUpModule.Ins.torochEnableCode]).toEqual([0, 2]);
  // Almost two hours were left on the first kind. At most 3600 seconds now remain, so the old time
  // isn't carried over.
  expect(getSecondsLeft()).toBeLessThanOrEqual(HOUR);

  // The player has no torch of this kind left, and the shop isn't open yet. The button therefore opens the details of
  // the item.
  expect(getButtonText()).toBe('获 取');
  await game.tapAndWait('btnUse');
  expect(game.isOpen('ItemDetailView')).toBe(true);
  expect(game.errors).toEqual([]);
});

test('two taps light one torch, and after a lost answer the player can try again', async () => {
  await openTorches();
  // No answer can arrive while the network is stalled, so the second tap comes while the first
  // request is still open. Only one of the three torches may be used up.
  game.network.isStalled = true;
  game.tap('btnUse');
  game.tap('btnUse');
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect(getOwnedCount(BAMBOO_TORCH)).toBe(2);

  game.network.isStalled = true;
  game.tap('btnUse');
  // The connection breaks while the request is still waiting, so its answer is lost. The count
  // later goes from 2 to 1, which shows that the new tap works and that the lost request used up
  // no torch.
  game.network.breakConnections();
  game.network.isStalled = false;
  game.connect();
  await game.waitUntilIdle();
  await game.tapAndWait('btnUse');
  expect(getOwnedCount(BAMBOO_TORCH)).toBe(1);
});
