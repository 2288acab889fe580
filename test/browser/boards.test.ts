import { expect, test } from 'vitest';
import { enterWithItems, game, HALF_RESOLUTION, playInBrowser } from './playInBrowser';

playInBrowser(61, HALF_RESOLUTION, { hasAllActivities: true });

/**
 * Data of each board activity: button on the home screen, name in the activity window, view, buttons for two rounds,
 * and help button.
 */
const BOARDS = [
  ['CYCLE_ACTIVITY', '幸运兜风', 'LuckyTableView', ['btnRun10', 'btnRun10'], 'btn_help'],
  ['CYCLE_ACTIVITY', '深海寻宝', 'ActView22', ['btnRun10', 'btnRun10'], 'btn_help'],
  ['CYCLE_ACTIVITY', '南瓜罐子', 'ActView340', ['can14', 'can21'], 'btn_help'],
] as const;
const ITEM_CODES = [30000175, 30000176, 30000178];

const isBusyCode = (view: string) => `UIMgr.getView(ClassUtils.getClass('${view}'))?.isBusy`;

const isOpen = (view: string) => game.page.evaluate<boolean>(`UIMgr.isOpen(ClassUtils.getClass('${view}'))`);

const hasBrokenCode = (jar: number) => `ClassUtils.getClass('ActivityModule').Ins.getData(340).zMap[${jar}] > 0`;

/**
 * Opens an activity in the activity window. If the window shows another activity first, scrolls to the wanted tab and
 * taps it.
 */
async function openBoard(name: string, view: string): Promise<void> {
  await game.waitUntilOpen('ActEntranceView');
  await game.page.waitForTimeout(3000);
  if (await isOpen(view)) return;
  await game.page.waitForFunction(`(() => {
    const list = UIMgr.getView(ClassUtils.getClass('ActEntranceView'))?.root.find('list_topItems')
      ?.getComponent(ClassUtils.getClass('ScrollerListComponent'));
    const place = list?.dataProvider?.findIndex(({ row }) => row.des === '${name}') ?? -1;
    if (place >= 0) list.scrollToIndex(place);
    return place >= 0;
  })()`);
  await game.tapText(name, 'ActEntranceView');
}

test('each board activity can be played twice in a row from the home screen', async () => {
  await enterWithItems(...ITEM_CODES.map((code) => [3, code, 20] as const));
  for (const [entranceButton, name, view, buttons, helpButton] of BOARDS) {
    await game.goHome();
    await game.tapSideButton(entranceButton);
    await openBoard(name, view);
    await game.waitUntilOpen(view);
    for (const button of buttons) {
      await game.tap(button, view);
      // Waits until the jar has broken. The jar activity shows a reward panel only for treasures, so the test can't
      // wait for this panel.
      if (view === 'ActView340') await game.waitFor(hasBrokenCode(Number(button.slice(3))));
      else await game.closeRewardPanel();
    }
    await game.waitFor(`!${isBusyCode(view)}`);
    await game.page.evaluate("UIMgr.close(ClassUtils.getClass('CommonRewardView'))");
    await game.takeScreenshot(`boards-${view}`);
    await game.tap(helpButton, view);
    await game.waitUntilOpen('CommonRulerHelperView');
  }
  expect(game.errors).toEqual([]);
});
