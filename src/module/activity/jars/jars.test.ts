/*
 * Plays the jar-breaking activity through its real view in a sandbox game and compares what the
 * view shows with the state that the sandbox holds for the run. Each test starts with a fresh
 * game, open on `ActView340`, in the module variable `game`, which the helpers read. The helpers
 * take the broken jars and the floor from the sandbox state, and the shown rewards from the list
 * items. A test taps, waits until the search and its requests have ended, closes the reward
 * windows and only then compares.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { changeOwnPushes, OwnPushes } from '#test/harness/ownPushes';
import { ActivityModule } from '../common/ActivityModule';
import type { ActView340 } from './ActView340';
import { ActView340Item } from './ActView340Item';

let game: FeatureHarness;
/**
 * Every activity is opened and the player gets stage 70, level 20 and `num` mallets before the
 * view opens. Returns only when the game is idle, so a test can tap at once.
 */
async function startGame(num = 60): Promise<void> {
  game = createFeatureHarness((player) => {
    openAllActivities(player.world);
    advanceToStage(player, 70);
    raiseToLevel(player, 20);
    grant(player, [item('mallet', num)]);
  });
  await game.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(Code.NanGuaDeng);
  await game.waitUntilOpen('ActView340');
  await game.waitUntilIdle();
}
// The arrow function keeps Vitest from passing its test context as `num`.
beforeEach(() => startGame());
afterEach(() => game.end());

const view = () => UIMgr.Ins.getView('ActView340') as ActView340;
const floorState = () =>
  runOf(game.player, Code.NanGuaDeng)!.state as { zMap: number[]; isFound: boolean; layerNum: number };
/**
 * An entry of `zMap` is 0 until its jar is broken, then it holds a reward code above 0.
 */
const brokenJarCount = (): number => floorState().zMap.filter((code) => code > 0).length;
const shownRewardCodes = () =>
  view()
    .node('list')
    .getComponentsInChildren(ActView340Item)
    .map(({ data }) => data?.rewardCode);
const hammerCount = (): number => amountOf(game.player, item('mallet')[0], item('mallet')[1]);
const untilIdle = () => game.waitUntil('no request or animation is running', () => !view().isBusy);

async function collectRewards(): Promise<void> {
  await untilIdle();
  await game.waitUntilIdle();
  // Several reward windows can follow each other, so this repeats until none is open.
  while (game.isOpen('CommonRewardView')) await game.tapAndWait('sure_btn');
}

/**
 * Restarts the automatic search until the treasure turns up. The player needs enough mallets for
 * that, since a search without any breaks nothing.
 */
async function findTreasure(): Promise<void> {
  while (!floorState().isFound) {
    game.tap('btn_one_tap');
    await game.waitUntil('the automatic search has stopped', () => !view().node('pauseNode').active);
    await collectRewards();
  }
}

test('the automatic search breaks jars until the player taps or the treasure is found', async () => {
  game.tap('btn_one_tap');
  // The treasure can be in one of the first jars, which ends the search early, so that also
  // counts.
  await game.waitUntil('several jars are broken', () => brokenJarCount() > 2 || floorState().isFound);
  if (!floorState().isFound) game.tap('pauseNode');
  await collectRewards();
  const broken = brokenJarCount();
  game.step(2);
  // Each jar costs one mallet: with 5 broken jars, 55 of the 60 are left.
  expect([brokenJarCount(), hammerCount()]).toEqual([broken, 60 - broken]);
  await findTreasure();
  expect(shownRewardCodes()).toEqual(floorState().zMap);
  expect(game.errors).toEqual([]);
});

test('the automatic search continues when the floor data arrives after the answer', async () => {
  changeOwnPushes(OwnPushes.Late);
  game.tap('btn_one_tap');
  await game.waitUntil('several jars are broken', () => brokenJarCount() > 2 || floorState().isFound);
  expect(game.errors).toEqual([]);
});

test('the automatic search stops when no hammers are left', async () => {
  // `beforeEach` has already started a game with 60 mallets, so that one ends before `game` is
  // replaced.
  game.end();
  await startGame(3);
  game.tap('btn_one_tap');
  await game.waitUntil('the automatic search has stopped', () => !view().node('pauseNode').active);
  await collectRewards();
  // If the treasure is in the second jar, 2 jars are broken and 1 mallet is left.
  expect(brokenJarCount()).toBe(3 - hammerCount());
  expect(hammerCount() === 0 || floorState().isFound).toBe(true);
});

test('the automatic search stops when the connection is lost', async () => {
  game.tap('btn_one_tap');
  game.step(0.1);
  game.network.breakConnections();
  await game.waitUntil('the automatic search has stopped', () => !view().node('pauseNode').active);
  const broken = brokenJarCount();
  game.step(3);
  expect(brokenJarCount()).toBe(broken);
});

test('shows the next floor only after scrolling down to it', async () => {
  await findTreasure();
  const before = shownRewardCodes();
  expect(view().node('next_group').active).toBe(true);
  // A double tap must advance one floor only, so `layerNum` is 2 below and not 3.
  game.tapTwice('btn_next');
  game.step(0.5);
  // During the scroll the state is already on floor 2, while the list still shows the old rewards
  // and `blockNode` is active.
  expect([floorState().layerNum, shownRewardCodes(), view().node('blockNode').active]).toEqual([2, before, true]);
  await collectRewards();
  expect([shownRewardCodes(), view().label('lb_layer').string]).toEqual([Array(36).fill(0), '2层']);
  expect([view().node('blockNode').active, game.errors]).toEqual([false, []]);
});

test('the player can change the treasure of a floor until it is found', async () => {
  const chosen = () => ActivityModule.Ins.getData(Code.NanGuaDeng)?.bigReward.code;
  const first = chosen();
  await game.tapAndWait('btn_choose');
  await game.waitUntilOpen('ActView340Chose');
  const rows = UIMgr.Ins.getView('ActView340Chose')!.node('list');
  await game.tapAndWait(rows.children[0].children[1]);
  await game.tapAndWait('btn_sure');
  // The second option of the first row has the code after the one chosen at the start.
  expect([game.isOpen('ActView340Chose'), chosen()]).toEqual([false, first! + 1]);
  await findTreasure();
  await game.tapAndWait('btn_choose');
  expect([game.isOpen('ActView340Chose'), game.shownMessages.at(-1)]).toEqual([
    false,
    '终极奖励已获得，进入下一层后可更换',
  ]);
});
