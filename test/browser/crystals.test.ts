import { expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './play';

const [GREEN, BLUE] = [30000141, 30000142];
const tower = 'CrystalTowerMainView';

playInBrowser(24);

const countIn = (box: string) =>
  game.page.evaluate<string>(`UIMgr.getView(ClassUtils.getClass('${tower}')).root.find('${box}').find('num_lb')
    .getComponent(ClassUtils.getClass('Label')).string`);

test('a player breaks and exchanges crystals of two colours, and looks at their odds', async () => {
  await enterWithItems([3, GREEN, 300], [3, BLUE, 2]);
  await game.tapText('水晶塔');
  await game.untilOpen(tower);
  const [green, blue] = await Promise.all([countIn('item_1'), countIn('item_2')]);
  await game.tap('item_2', tower);
  for (let i = 0; i < 3; i++) await game.tap('open_btn', tower);
  await expect.poll(() => countIn('item_2')).toBe(`${Number(blue) - 1}`);
  await game.picture('crystal');
  // The player can choose the next crystal only after the current one has broken.
  await game.page.waitForFunction(`!UIMgr.getView(ClassUtils.getClass('${tower}')).isBreaking`);
  await game.tap('item_1', tower);
  await game.tap('hundred_btn', tower);
  await game.closeRewardPanel();
  await expect.poll(() => countIn('item_1')).toBe(`${Number(green) - 100}`);
  await game.tap('exchange_btn', tower);
  await game.tap('btn_ope', 'ItemBuyView');
  await game.closeRewardPanel();
  await expect.poll(() => countIn('item_2')).toBe(blue);
  await game.tap('odds_btn', tower);
  await game.untilOpen('CrystalTowerOddsPanel');
  await game.picture('crystal_odds');

  await reload();
  await game.tapText('水晶塔');
  await game.untilOpen(tower);
  expect([await countIn('item_1'), await countIn('item_2')]).toEqual([`${Number(green) - 105}`, blue]);
  expect(game.errors).toEqual([]);
});
