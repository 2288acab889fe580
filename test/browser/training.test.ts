import { expect, test } from 'vitest';
import { enterAsNewPlayer, game, playInBrowser, reload } from './playInBrowser';

playInBrowser(21);

const readStrength = (): Promise<number> =>
  game.page.evaluate("ClassUtils.getClass('PlayerModule').Ins.playerInfo.fightCap");

test('a new player joins a guild, learns a guild skill after signing in, and keeps its bonus after leaving', async () => {
  await enterAsNewPlayer();
  const before = await readStrength();
  await game.tap('Guild', 'HangUpView');
  await game.tap('list_content applyBtn', 'GuildApplicationView');

  await game.tap('build_kxzx', 'GuildMainView');
  await game.tap('signInBtn', 'GuildManagerCenterView');
  await game.closeRewardPanel();
  await game.tap('btn_close', 'GuildManagerCenterView');
  await game.waitUntilClosed('GuildManagerCenterView');

  await game.tap('build_xljd', 'GuildMainView');
  await game.takeScreenshot('training');
  await game.tap('upgradeBtn', 'GuildTrainingCenterView');
  await expect.poll(() => game.textOf('skillLevelLb', 'GuildTrainingCenterView')).toBe('1/5');
  await game.takeScreenshot('training-lit');
  await expect.poll(readStrength).toBeGreaterThan(before);
  const after = await readStrength();
  await game.tap('btn_close', 'GuildTrainingCenterView');

  await game.tap('build_kxzx', 'GuildMainView');
  await game.tap('quitBtn', 'GuildManagerCenterView');
  await game.tap('confirmBtn', 'GuildLeaveView');
  await game.waitUntilClosed('GuildMainView');
  await reload();
  expect(await readStrength()).toBe(after);
  expect(game.errors).toEqual([]);
});
