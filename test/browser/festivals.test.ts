import { expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { calendarEntryOf } from '#rules/activities/calendar';
import { SERVER_START } from './GameHost';
import type { GamePage } from './GamePage';
import {
  enterAsSecondPlayer,
  enterWithItems,
  game,
  HALF_RESOLUTION,
  host,
  openActivity,
  playInBrowser,
} from './playInBrowser';

playInBrowser(61, HALF_RESOLUTION);

const [COAL, CAKE] = [30000233, 30000171];

/** Moves the clock to one hour after the next run of the activity has begun. Does nothing if a run is in progress. */
function advanceTo(code: Code): void {
  const run = calendarEntryOf(code)!.schedule(SERVER_START, { firstDay: 0, lastRunOf: () => undefined }, code)!;
  if (run.startDt > SERVER_START) host.advanceClock(run.startDt - SERVER_START + HOUR);
}

/**
 * Waits until the view's animations have ended. If the test closed the view earlier, a panel with the reward would
 * open.
 */
const waitForAnimations = (view: string) =>
  game.page.waitForFunction(`!UIMgr.getView(ClassUtils.getClass('${view}')).isBusy`);

test('the moon tree drops cakes, and the player can eat them twice in a row', async () => {
  advanceTo(Code.CutDownTrees);
  await enterWithItems([Entity.EEntityTypeItem, CAKE, 20]);
  await game.tapSideButton('ActivityMidAutumn');
  await game.waitUntilOpen('ActMidAutumnEntrance');
  await game.takeScreenshot('festival-table');
  await game.tap('btn_tree', 'ActMidAutumnEntrance');
  await game.waitUntilOpen('ActView19');
  const readCakeCount = () =>
    game.page.evaluate<number>("ClassUtils.getClass('BagModule').Ins.getItemNumByID(30000171)");
  await expect.poll(readCakeCount).toBeGreaterThan(0);
  await game.tap('btn_help', 'ActView19');
  await game.takeScreenshot('festival-tree');
  // Closes the rules by code instead of a tap, because they may already have closed when another view opened.
  await game.page.evaluate("UIMgr.close(ClassUtils.getClass('CommonRulerHelperView'))");
  await waitForAnimations('ActView19');
  await game.tap('btn_close', 'ActView19');
  await game.tap('btn_cake', 'ActMidAutumnEntrance');
  for (let i = 0; i < 2; i++) {
    const before = await readCakeCount();
    if (before === 0) break;
    await game.tap('ColorBtn', 'ActView18');
    await expect.poll(readCakeCount).toBeLessThan(before);
    await waitForAnimations('ActView18');
    await game.takeScreenshot(`festival-cakes${i}`);
    await game.page.evaluate("UIMgr.close(ClassUtils.getClass('CommonRewardView'))");
  }
  expect(game.errors).toEqual([]);
});

test('a second player overtakes the first in the race, and both see it when they open the view again', async () => {
  advanceTo(Code.ResourceRanking);
  await enterWithItems([Entity.EEntityTypeItem, COAL, 50]);
  const otherClient = await enterAsSecondPlayer((id) => host.give(id, [Entity.EEntityTypeItem, COAL, 80]));

  const openRace = async (player: GamePage) => {
    await openActivity(Code.ResourceRanking, player);
    await player.waitUntilOpen('Actview23');
  };
  const burnCoal = async (player: GamePage, tens: number) => {
    await player.tap('ColorBtn', 'Actview23');
    for (let i = 0; i < tens; i++) await player.tap('btn_a10', 'Actview88UseView');
    await player.tap('btn_buy', 'Actview88UseView');
    await player.waitUntilClosed('Actview88UseView');
  };
  const reopenRace = async (player: GamePage) => {
    await player.tap('btn_close', 'Actview23');
    await player.tapText('飞艇竞速', 'ActEntranceView');
    await player.waitUntilOpen('Actview23');
  };
  const readRank = async (player: GamePage) =>
    Number(/\d+/.exec(await player.textOf('panel itemRank', 'Actview23')) ?? 1000);
  const isFirstAhead = async () => (await readRank(game)) < (await readRank(otherClient));
  await openRace(game);
  await burnCoal(game, 2);
  await openRace(otherClient);
  await reopenRace(game);
  await expect.poll(isFirstAhead).toBe(true);
  await burnCoal(otherClient, 5);
  await reopenRace(otherClient);
  await reopenRace(game);
  await expect.poll(isFirstAhead).toBe(false);
  await game.takeScreenshot('race');
  expect([game.errors, otherClient.errors]).toEqual([[], []]);
});

test('a player can start a fight of the Halloween activity', async () => {
  advanceTo(Code.HalloweenBattle);
  await enterWithItems();
  await openActivity(Code.HalloweenBattle);
  await game.waitUntilOpen('ActViewPVEBarrier');
  await game.takeScreenshot('fright');
  await game.tap('btn_challenge', 'ActViewPVEBarrier');
  await game.waitUntilOpen('BattleFrame');
  await game.takeScreenshot('fright-fight');
  expect(game.errors).toEqual([]);
});
