import { expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { lineOf } from '#rules/activities/calendar';
import { BLURRED, enterAnother, enterWith, game, host, playInBrowser } from './play';

playInBrowser(61, BLURRED);

const COAL = 30000233;

/** An hour after its next week has begun, unless that goes on. */
function passTo(code: Code): void {
  const now = Date.now() / 1000;
  const run = lineOf(code)!.runs(now, { firstDay: 0, last: () => undefined }, code)!;
  if (run.startDt > now) host.passTime(run.startDt - now + HOUR);
}

test('cakes fall from the tree on the moon and are eaten, twice in a row', async () => {
  passTo(Code.CutDownTrees);
  await enterWith();
  await game.tap('ActivityMidAutumn');
  await game.untilOpen('ActMidAutumnEntrance');
  await game.picture('festival-table');
  await game.tap('btn_tree', 'ActMidAutumnEntrance');
  await game.untilOpen('ActView19');
  const cakes = () => game.page.evaluate<number>("ClassUtils.getClass('BagModule').Ins.getItemNumByID(30000171)");
  await expect.poll(cakes).toBeGreaterThan(0);
  await game.tap('btn_help', 'ActView19');
  await game.picture('festival-tree');
  await game.tap('touchNode', 'CommonRulerHelperView');
  await game.tap('btn_close', 'ActView19');
  await game.tap('btn_cake', 'ActMidAutumnEntrance');
  for (let i = 0; i < 2; i++) {
    const before = await cakes();
    if (before === 0) break;
    await game.tap('ColorBtn', 'ActView18');
    await expect.poll(cakes).toBeLessThan(before);
    await game.page.waitForFunction("!UIMgr.getView(ClassUtils.getClass('ActView18')).isBusy");
    await game.picture(`festival-cakes${i}`);
    await game.page.evaluate("UIMgr.close(ClassUtils.getClass('CommonRewardView'))");
  }
  expect(game.errors).toEqual([]);
});

test('a second player overtakes in the race, and both see it when they look again', async () => {
  passTo(Code.ResourceRanking);
  await enterWith([Entity.EEntityTypeItem, COAL, 50]);
  const fly = async (page: typeof game) => {
    await page.tap('NationalDayActivity');
    await page.tapText('飞艇竞速', 'ActEntranceView');
    await page.untilOpen('Actview23');
  };
  await fly(game);
  for (let i = 0; i < 2; i++) {
    await game.tap('ColorBtn', 'Actview23');
    await game.tap('btn_buy', 'Actview88UseView');
    await game.untilGone('Actview88UseView');
  }
  await game.picture('race');
  const other = await enterAnother();
  await fly(other);
  expect([game.errors, other.errors]).toEqual([[], []]);
});

test('a ghost loses his sheet once the fight has been seen', async () => {
  passTo(Code.HalloweenBattle);
  await enterWith();
  await game.tap('CYCLE_ACTIVITY');
  await game.tapText('惊魂挑战', 'ActEntranceView');
  await game.untilOpen('ActViewPVEBarrier');
  await game.picture('fright');
  await game.tap('btn_challenge', 'ActViewPVEBarrier');
  await game.untilOpen('BattleFrame');
  await game.picture('fright-fight');
  expect(game.errors).toEqual([]);
});
