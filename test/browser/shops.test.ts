import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { enterWithItems, game, host, playInBrowser, reload } from './playInBrowser';

const DIAMOND = 1;
const BONE = 30000101;

playInBrowser(241);

const MARKET_VIEW = 'ShopRefreshView';
const readPaidRefreshes = () => game.textOf('lb_refresh_left', MARKET_VIEW);
const readFreeRefreshes = () => game.page.evaluate("ClassUtils.getClass('ShopModule').Ins.curShopInfo.count");

async function buyGoods(goods: string, view = MARKET_VIEW): Promise<void> {
  await game.tapText(goods, view);
  await game.tap('btn_buy', 'ShopBuyNumView');
  await game.closeRewardPanel();
}

test('a player buys, refreshes the goods and exchanges materials, and the shops are the same after a reload', async () => {
  await enterWithItems([1, DIAMOND, 5000], [3, BONE, 500]);
  await game.tapText('黑市');
  await game.waitUntilOpen(MARKET_VIEW);
  await game.takeScreenshot('market');
  await buyGoods('招募令');
  for (const left of [2, 1, 0]) {
    await game.tap('btn_refresh', MARKET_VIEW);
    await expect.poll(readFreeRefreshes).toBe(left);
    // Waits, because the game ignores a second tap that follows too quickly.
    await game.page.waitForTimeout(400);
  }
  expect(await readPaidRefreshes()).toBe('5次');
  await game.tap('btn_refresh', MARKET_VIEW);
  await game.tap('btn_confirm', 'CommonTipsDialog');
  await expect.poll(readPaidRefreshes).toBe('4次');
  await game.takeScreenshot('market_later');
  await game.tapText('分解商店', MARKET_VIEW);
  await game.waitUntilOpen('ShopUI');
  await game.takeScreenshot('swaps');
  await buyGoods('将军牛排', 'ShopUI');

  await reload();
  await game.tapText('黑市');
  await game.waitUntilOpen(MARKET_VIEW);
  expect(await readPaidRefreshes()).toBe('4次');
  await game.tapText('已售罄', MARKET_VIEW);
  await game.tapText('将军牛排', MARKET_VIEW);
  await game.waitUntilOpen('ShopBuyNumView');
  host.advanceClock(DAY);
  await expect.poll(readPaidRefreshes).toBe('5次');
  expect(game.errors).toEqual([]);
});
