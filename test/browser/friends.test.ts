import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { enterAsNewPlayer, enterAsSecondPlayer, game, host, playInBrowser, reload } from './playInBrowser';

playInBrowser(21);

const [ANN_ID, BOB_ID] = [100_001, 100_002];
const readFriendCount = (player: GamePage) => player.textOf('lb_friendNum', 'FriendView');
const readHolderName = (player: GamePage) => player.textOf('lb_name', 'FriendCanInfoPanel');

/** Selects the tab with this caption. Captions of tabs are vertical, with a line break after each character. */
const openTab = (player: GamePage, tab: string) => player.tapText([...tab].join('\\n'), 'FriendView');

async function openFriends(player: GamePage): Promise<void> {
  await player.tapSideButton('FRIEND');
  await player.waitUntilOpen('FriendView');
}

async function sendTeam(player: GamePage): Promise<void> {
  await player.tap('btn_capture', 'FriendCanInfoPanel');
  await player.tap('btn_capture', 'FriendCanFormationView');
  await player.waitUntilClosed('FriendCanFormationView');
}

/** Skips a fight, closes its result and returns to the can. */
async function skipFight(player: GamePage): Promise<void> {
  await player.tap('btn_skip', 'BattleFrame');
  await player.tap('black_bg_node', 'BattleResultView');
  await player.waitUntilClosed('BattleFrame');
}

test('two players become friends, and each captures a can from the other', async () => {
  await enterAsNewPlayer();
  const bob = await enterAsSecondPlayer();
  for (const player of [game, bob]) {
    await player.goHome();
    await openFriends(player);
  }
  await openTab(game, '推荐好友');
  await game.tapText('加好友', 'FriendView');
  await openTab(bob, '申请列表');
  await bob.tapText('同意', 'FriendView');
  await openTab(game, '我的好友');
  await expect.poll(() => readFriendCount(game)).toBe('1/30');
  await game.tapText('领取并赠送', 'FriendView');
  await game.takeScreenshot('friends');

  await openTab(game, '抢罐头');
  await game.tapText('占领', 'FriendView');
  await sendTeam(game);
  await expect.poll(() => readHolderName(game)).toBe(`冒险者${ANN_ID}`);
  await game.takeScreenshot('cans');
  await game.tap('btn_close', 'FriendCanInfoPanel');
  await game.tapText('战报', 'FriendView');

  host.command(BOB_ID, 'UpHeroMax');
  await openTab(bob, '抢罐头');
  await bob.tapText('抢夺', 'FriendView');
  await sendTeam(bob);
  await game.waitUntilTextShown('成功抢夺', 'FriendCanRecordPanel');
  await game.takeScreenshot('can-records');
  await skipFight(bob);
  await expect.poll(() => readHolderName(bob)).toBe(`冒险者${BOB_ID}`);

  // The second player has no connection while the can is captured, and sees the change after reconnecting.
  await bob.goOffline();
  host.command(ANN_ID, 'UpHeroMax');
  host.command(ANN_ID, 'allNStartHero', 5);
  await game.tapText('复仇', 'FriendCanRecordPanel');
  await sendTeam(game);
  await skipFight(game);
  await expect.poll(() => readHolderName(game)).toBe(`冒险者${ANN_ID}`);
  await bob.goOnline();
  await expect.poll(() => readHolderName(bob)).toBe(`冒险者${ANN_ID}`);

  await reload();
  await openFriends(game);
  await expect.poll(() => readFriendCount(game)).toBe('1/30');
  await openTab(game, '抢罐头');
  await game.waitUntilTextShown('查看', 'FriendView');
  expect(game.errors).toEqual([]);
});
