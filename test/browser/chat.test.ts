import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { enterAsNewPlayer, enterAsSecondPlayer, game, playInBrowser, reload } from './playInBrowser';

playInBrowser(15);

/** Returns the messages of real players in the open chat, oldest first. */
const readMessages = (player: GamePage) =>
  player.page.evaluate<string[]>(`
    UIMgr.getView(ClassUtils.getClass('ChatMainPanel')).component('sl_msg', ClassUtils.getClass('MixedListComponent'))
      .dataProvider.filter(({ info }) => info.fromPlayer?.playerId > 100000).map(({ info }) => info.content)`);

async function sendMessage(player: GamePage, text: string): Promise<void> {
  await player.tap('editBox_input', 'ChatMainPanel');
  await player.page.keyboard.type(text);
  await player.page.keyboard.press('Enter');
}

test('two players chat in public and in private, and see the same messages after a reload and a lost connection', async () => {
  await enterAsNewPlayer();
  const bob = await enterAsSecondPlayer();
  for (const player of [game, bob]) {
    await player.goHome();
    await player.tap('gp_chat');
    await player.waitUntilOpen('ChatMainPanel');
  }
  await sendMessage(game, '大家好');
  await game.page.keyboard.type('有人吗');
  await game.page.keyboard.press('Enter');
  await expect.poll(() => readMessages(bob)).toEqual(['大家好', '有人吗']);
  await sendMessage(bob, '我在/001');
  await expect.poll(() => readMessages(game)).toEqual(['大家好', '有人吗', '我在/001']);
  await game.takeScreenshot('chat');

  // Opens a private chat: a tap on the avatar shows the player's profile, and its button opens the chat.
  await bob.page.evaluate(`{
    const { list } = UIMgr.getView(ClassUtils.getClass('ChatMainPanel')).component('talk', ClassUtils.getClass('ChatMessageList'));
    const row = list.content.children.findLast((node) => node.name === 'gp_other');
    row.find('btn_head').name = 'last_head';
  }`);
  await bob.tap('last_head', 'ChatMainPanel');
  await bob.waitUntilOpen('OtherPlayerInfoPanel');
  await bob.takeScreenshot('chat-card');
  await bob.tap('btn_talk', 'OtherPlayerInfoPanel');
  await expect.poll(() => bob.textOf('lb_curPrivatePeople', 'ChatMainPanel')).toContain('正在与');
  await sendMessage(bob, '悄悄话');
  await game.tapText('私聊', 'ChatMainPanel');
  await expect.poll(() => readMessages(game)).toEqual(['悄悄话']);
  await sendMessage(game, '听到了');
  await expect.poll(() => readMessages(bob)).toEqual(['悄悄话', '听到了']);
  await bob.takeScreenshot('chat-private');

  await bob.goOffline();
  await reload();
  await game.tap('gp_chat');
  await game.waitUntilOpen('ChatMainPanel');
  await game.tapText('私聊', 'ChatMainPanel');
  await expect.poll(() => readMessages(game)).toEqual(['悄悄话', '听到了']);
  await sendMessage(game, '还在吗');
  await bob.goOnline();
  await expect.poll(() => readMessages(bob)).toEqual(['悄悄话', '听到了', '还在吗']);
  expect(game.errors).toEqual([]);
});
