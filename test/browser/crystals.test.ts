import { expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './playInBrowser';

const [GREEN_CRYSTAL, BLUE_CRYSTAL] = [30000141, 30000142];
const TOWER_VIEW = 'CrystalTowerMainView';

playInBrowser(24);

const readCount = (nodeName: string) =>
  game.page.evaluate<string>(`UIMgr.getView(ClassUtils.getClass('${TOWER_VIEW}')).root.find('${nodeName}').find('num_lb')
    .getComponent(ClassUtils.getClass('Label')).string`);

test('a player breaks and exchanges crystals of two colours, and looks at their odds', async () => {
  await enterWithItems([3, GREEN_CRYSTAL, 300], [3, BLUE_CRYSTAL, 2]);
  await game.tapText('水晶塔');
  await game.waitUntilOpen(TOWER_VIEW);
  const [greenCount, blueCount] = await Promise.all([readCount('item_1'), readCount('item_2')]);
  await game.tap('item_2', TOWER_VIEW);
  for (let i = 0; i < 3; i++) await game.tap('open_btn', TOWER_VIEW);
  await expect.poll(() => readCount('item_2')).toBe(`${Number(blueCount) - 1}`);
  await game.takeScreenshot('crystal');
  // Waits until the current crystal has broken, because the player can choose the next one only after that.
  await game.page.waitForFunction(`!UIMgr.getView(ClassUtils.getClass('${TOWER_VIEW}')).isBreaking`);
  await game.tap('item_1', TOWER_VIEW);
  await game.tap('hundred_btn', TOWER_VIEW);
  await game.closeRewardPanel();
  await expect.poll(() => readCount('item_1')).toBe(`${Number(greenCount) - 100}`);
  await game.tap('exchange_btn', TOWER_VIEW);
  await game.tap('btn_ope', 'ItemBuyView');
  await game.closeRewardPanel();
  await expect.poll(() => readCount('item_2')).toBe(blueCount);
  await game.tap('odds_btn', TOWER_VIEW);
  await game.waitUntilOpen('CrystalTowerOddsPanel');
  await game.takeScreenshot('crystal_odds');

  await reload();
  await game.tapText('水晶塔');
  await game.waitUntilOpen(TOWER_VIEW);
  expect([await readCount('item_1'), await readCount('item_2')]).toEqual([`${Number(greenCount) - 105}`, blueCount]);
  expect(game.errors).toEqual([]);
});
