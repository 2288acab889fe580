import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { DAY } from '#define/Time';
import { enterAsNewPlayer, game, host, playInBrowser, reload } from './playInBrowser';

playInBrowser(24);

const SIGN_IN_VIEW = 'ActView12';
const readDiamonds = () => game.page.evaluate<number>("ClassUtils.getClass('WalletModule').Ins.getCurrency(1)");
const [, hourglassCode] = item('hourglass');
const readHourglasses = () =>
  game.page.evaluate<number>(`ClassUtils.getClass('BagModule').Ins.getItemNumByID(${hourglassCode})`);

test('a new player claims the first day, and after midnight the open window offers the second one', async () => {
  await enterAsNewPlayer();
  await game.goHome();
  await game.tapSideButton('Activity12');
  await game.waitUntilOpen(SIGN_IN_VIEW);
  const diamondsBefore = await readDiamonds();
  await game.tap('getBtn', SIGN_IN_VIEW);
  await game.closeRewardPanel();
  await expect.poll(readDiamonds).toBeGreaterThanOrEqual(diamondsBefore + 40);
  await game.takeScreenshot('sign_in');
  await game.tapText('明天再来', SIGN_IN_VIEW);

  host.advanceClock(DAY);
  await expect.poll(() => game.textOf('text', SIGN_IN_VIEW), { timeout: 60_000 }).toBe('领 取');
  const before = await readHourglasses();
  await game.tap('getBtn', SIGN_IN_VIEW);
  await game.waitUntilOpen('CommonRewardView');
  await reload();
  await expect.poll(readHourglasses).toBe(before + 2);
  await game.tapSideButton('Activity12');
  await game.waitUntilOpen(SIGN_IN_VIEW);
  await game.takeScreenshot('sign_in_later');
  expect(await game.textOf('text', SIGN_IN_VIEW)).toBe('明天再来');
  expect(game.errors).toEqual([]);
});
