import { expect, test } from 'vitest';
import { enter, game, playInBrowser } from './play';

playInBrowser();

test('the pack fights its way on while the player looks at something else', async () => {
  await enter();
  await game.untilOpen('HangUpView');
  const progress = async () => `${await game.textOf('lb_wave_name')} ${await game.textOf('lb_wave')}`;
  const before = await progress();
  await expect.poll(progress, { timeout: 60_000 }).not.toBe(before);
  expect(game.errors).toEqual([]);
});
