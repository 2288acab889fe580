import { expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import { enterAsNewPlayer, game, host, playInBrowser, reload } from './playInBrowser';

playInBrowser();

test('the campaign progresses by itself, and pays rewards for the time in which the player was away', async () => {
  await enterAsNewPlayer();
  await game.waitUntilOpen('HangUpView');
  const progress = async () => `${await game.textOf('lb_wave_name')} ${await game.textOf('lb_wave')}`;
  const before = await progress();
  await expect.poll(progress, { timeout: 180_000 }).not.toBe(before);
  host.advanceClock(8 * HOUR);
  await reload();
  await game.waitUntilOpen('HangupBattleOfflineRewardView');
  expect(game.errors).toEqual([]);
});
