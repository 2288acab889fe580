import { expect, test } from 'vitest';
import { dayOf } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { SERVER_START } from './GameHost';
import { enterWithItems, game, HALF_RESOLUTION, host, openActivity, playInBrowser } from './playInBrowser';

const DAILY_TASKS_VIEW = 'ActView20';
const FOOD_EXCHANGE_TASK = 2006;

playInBrowser(61, HALF_RESOLUTION);

const readTaskCodes = () =>
  game.page.evaluate<number[]>(
    "ClassUtils.getClass('ActivityModule').Ins.getData(20).tasks.map(({ code }) => Number(code))",
  );

test('a player follows a daily task to its view, does it and claims the reward, and the next day has other tasks', async () => {
  // Moves the clock to a day with the task to exchange food. This task comes every third day.
  host.advanceClock(((4 - (dayOf(SERVER_START) % 3)) % 3) * DAY);
  await enterWithItems();
  await openActivity(Code.DailyCommonTask);
  await game.waitUntilOpen(DAILY_TASKS_VIEW);
  const todaysTasks = await readTaskCodes();
  await game.tapItem(todaysTasks.indexOf(FOOD_EXCHANGE_TASK), 'list', DAILY_TASKS_VIEW, 'ColorBtn');
  await game.tap('freeBtn', 'TouchGoldView');
  await game.waitUntilOpen('TouchGoldRewardView');
  await game.page.evaluate("UIMgr.close(ClassUtils.getClass('TouchGoldRewardView'))");
  await game.tap('btn_close', 'TouchGoldView');
  await game.takeScreenshot('activities-done');
  await game.tapText('领取', DAILY_TASKS_VIEW);
  await game.closeRewardPanel();

  host.advanceClock(DAY);
  await expect.poll(async () => (await readTaskCodes()).filter((code) => !todaysTasks.includes(code)).length).toBe(3);
  expect(game.errors).toEqual([]);
});
