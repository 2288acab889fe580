import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import type { GamePage } from './GamePage';
import { enterAsSecondPlayer, enterWithItems, game, playInBrowser, reload } from './playInBrowser';

playInBrowser(21);

const GUILD_NAME = '啃骨头小队';
const expectText = (player: GamePage, name: string, view: string) => expect.poll(() => player.textOf(name, view));

/** Code for the text on the guild's sign-in progress bar. */
const PROGRESS_TEXT_CODE = `UIMgr.getView(ClassUtils.getClass('GuildManagerCenterView')).root
  .find('contributionProgressBar').find('text').getComponent(ClassUtils.getClass('Label')).string`;

test('two members of a guild see what the other one does, until one of them leaves', async () => {
  await enterWithItems(diamonds(1000));
  const bob = await enterAsSecondPlayer();
  await game.tap('Guild', 'HangUpView');
  await game.tap('createBtn', 'GuildApplicationView');
  await game.waitUntilOpen('GuildCreationView');
  await game.page.evaluate(`
    UIMgr.getView(ClassUtils.getClass('GuildCreationView')).component('nameEdt', ClassUtils.getClass('EditBox')).string = '${GUILD_NAME}'`);
  await game.tap('createBtn', 'GuildCreationView');
  await game.waitUntilOpen('GuildMainView');

  await bob.page.evaluate('UIMgr.closeAllViewAndPanel()');
  await bob.tap('Guild', 'HangUpView');
  await bob.tap('searchContentBox', 'GuildApplicationView');
  await bob.page.keyboard.type(GUILD_NAME);
  await bob.page.keyboard.press('Enter');
  await bob.tap('searchBtn', 'GuildApplicationView');
  await expectText(bob, 'guildNameLb', 'GuildApplicationView').toBe(GUILD_NAME);
  await bob.tap('list_content applyBtn', 'GuildApplicationView');
  await game.tap('build_kxzx', 'GuildMainView');
  await game.tap('applicationBtn', 'GuildManagerCenterView');
  await game.tap('list_content acceptBtn', 'GuildApplicantListView');
  await bob.waitUntilOpen('GuildMainView');
  await expectText(game, 'applyNumLb', 'GuildApplicantListView').toBe('收到请求：0');
  await game.tap('btn_close', 'GuildApplicantListView');

  // Each sign-in fills the progress bar that both players see.
  await bob.tap('build_kxzx', 'GuildMainView');
  await bob.tap('signInBtn', 'GuildManagerCenterView');
  await expect.poll(() => game.page.evaluate(PROGRESS_TEXT_CODE)).toBe('50/1000');
  await bob.closeRewardPanel();

  await game.tapText('操作', 'GuildManagerCenterView');
  await game.tapText('转让盟主', 'GuildManagerCenterView');
  await game.tap('confirmBtn', 'GuildTransferringView');
  await game.waitUntilClosed('GuildTransferringView');
  await bob.tap('applicationBtn', 'GuildManagerCenterView');
  await bob.waitUntilOpen('GuildApplicantListView');

  await game.tap('quitBtn', 'GuildManagerCenterView');
  await game.tap('confirmBtn', 'GuildLeaveView');
  await game.waitUntilClosed('GuildMainView');
  await expectText(bob, 'guild_player_count_lb', 'GuildManagerCenterView').toBe('1/20');
  await reload();
  await game.tap('Guild', 'HangUpView');
  await game.waitUntilOpen('GuildApplicationView');
  expect([game.errors, bob.errors]).toEqual([[], []]);
});
