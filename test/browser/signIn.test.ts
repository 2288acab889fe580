import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { DAY } from '#define/Time';
import { enter, game, host, playInBrowser, reload } from './play';

playInBrowser(24);

const week = 'ActView12';
const diamonds = () => game.page.evaluate<number>("ClassUtils.getClass('WalletModule').Ins.getCurrency(1)");
const [, hourglass] = item('hourglass');
const hourglasses = () =>
  game.page.evaluate<number>(`ClassUtils.getClass('BagModule').Ins.getItemNumByID(${hourglass})`);

test('a new player claims the first day, and after midnight the open window offers the second one', async () => {
  await enter();
  await game.goHome();
  await game.tapEntry('Activity12');
  await game.untilOpen(week);
  const had = await diamonds();
  await game.tap('getBtn', week);
  await game.closeRewardPanel();
  await expect.poll(diamonds).toBeGreaterThanOrEqual(had + 40);
  await game.picture('sign_in');
  await game.tapText('明天再来', week);

  host.advanceClock(DAY);
  await expect.poll(() => game.textOf('text', week), { timeout: 60_000 }).toBe('领 取');
  const before = await hourglasses();
  await game.tap('getBtn', week);
  await game.untilOpen('CommonRewardView');
  await reload();
  await expect.poll(hourglasses).toBe(before + 2);
  await game.tapEntry('Activity12');
  await game.untilOpen(week);
  await game.picture('sign_in_later');
  expect(await game.textOf('text', week)).toBe('明天再来');
  expect(game.errors).toEqual([]);
});
