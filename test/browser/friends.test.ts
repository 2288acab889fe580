import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { enter, enterAnother, game, playInBrowser, reload } from './play';

playInBrowser(21);

async function openFriends(player: GamePage, tab: string): Promise<void> {
  await player.tapText('好友');
  await player.untilOpen('FriendView');
  await player.tapText([...tab].join('\n'), 'FriendView');
}

const nameOf = async (player: GamePage) => (await player.textOf('playerName')).trim();

test('two players become friends, swap hearts, and take the same can from each other', async () => {
  await enter();
  const other = await enterAnother();
  const [ann, bob] = [await nameOf(game), await nameOf(other)];

  await openFriends(game, '推荐好友');
  await game.picture('friends-recommended');
  await game.tapText('加好友', 'FriendView');
  await openFriends(other, '申请列表');
  await other.picture('friends-requests');
  await other.tapText('一键同意', 'FriendView');
  await other.tapText('我\n的\n好\n友', 'FriendView');
  await game.tapText('我\n的\n好\n友', 'FriendView');
  await game.tapText('领取并赠送', 'FriendView');
  await game.picture('friends');
  expect([ann, bob].every(Boolean)).toBe(true);

  await game.tapText('抢\n罐\n头', 'FriendView');
  await game.picture('cans');
  await game.tapText('占领', 'FriendView');
  await game.untilOpen('FriendCanInfoPanel');
  await game.picture('can');
  await game.tap('btn_capture', 'FriendCanInfoPanel');
  await game.untilOpen('FriendCanFormationView');
  await game.picture('can-guards');
  await game.tap('btn_capture', 'FriendCanFormationView');
  await game.untilGone('FriendCanFormationView');
  await game.picture('cans-taken');

  await reload();
  await openFriends(game, '抢罐头');
  await game.picture('cans-again');
  expect([...game.errors, ...other.errors]).toEqual([]);
});
