import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { BLURRED, enter, enterAnother, game, host, playInBrowser, reload } from './play';

playInBrowser(40, BLURRED);

const [ANN, BOB, CID] = [100_001, 100_002, 100_003];
const nameOf = (id: number) => `冒险者${id}`;

async function openPets(player: GamePage): Promise<void> {
  await player.goHome();
  await player.tapText('好友');
  await player.tapText([...'我的萌宠'].join('\\n'), 'FriendView');
  await player.untilSaid('我的萌宠', 'FriendView');
}

/** Catches the first one in the list: real players come before all others. */
async function catchFirst(player: GamePage): Promise<void> {
  await player.tap('arrestBtn', 'FriendView');
  await player.tapItem(0, 'list', 'FriendPetArrestPanel', 'arrestBtn');
  await player.untilSaid('暂无主人', 'FriendPetChallengePanel');
  await player.tap('challengeBtn', 'FriendPetChallengePanel');
}

async function watchFight(player: GamePage): Promise<void> {
  await player.tap('btn_skip', 'BattleFrame');
  await player.tap('black_bg_node', 'BattleResultView');
  await player.untilGone('BattleFrame');
}

/** A sentence with those words shows, whatever colours it has. */
const untilRead = (player: GamePage, words: string, view = 'FriendView') =>
  player.page.waitForFunction(`
    UIMgr.getView(ClassUtils.getClass('${view}'))?.root.getComponentsInChildren(ClassUtils.getClass('RichText'))
      .some(({ string, node }) => node.activeInHierarchy && string.replace(/<[^>]*>/g, '').includes('${words}'))`);

async function takeReward(player: GamePage): Promise<void> {
  await player.tap('sure_btn', 'CommonRewardView');
  await player.untilGone('CommonRewardView');
}

async function play(player: GamePage, what: string): Promise<void> {
  await player.tapText(what, 'FriendPetInteractPanel');
  await player.tap('interactBtn', 'FriendPetInteractPanel');
  await player.tap('btn_close', 'FriendPetInteractDetailPanel');
  await takeReward(player);
}

async function takePay(player: GamePage): Promise<void> {
  await player.tap('getRewardBtn', 'FriendPetGetWorkRewardPanel');
  await takeReward(player);
  await player.untilGone('FriendPetGetWorkRewardPanel');
}

test('a player catches another one, both play tricks, and a friend takes him home', async () => {
  await enter();
  host.command(ANN, 'UpHeroMax');
  const bob = await enterAnother();
  for (const player of [game, bob]) await openPets(player);

  await catchFirst(game);
  await bob.untilSaid(nameOf(ANN), 'FriendView');
  await watchFight(game);
  await game.celebrate('FriendPetArrestSuccPanel');
  await game.untilSaid(nameOf(BOB), 'FriendView');
  await game.picture('pets-at-work');

  await game.tap('interactBtn', 'FriendView');
  await play(game, '请吃蛋糕');
  await bob.tap('rebelBtn', 'FriendView');
  await bob.tap('interactBtn', 'FriendPetRebalPanel');
  await play(bob, '抹面粉');
  await untilRead(game, '把面粉抹在了你的鼻尖上');

  await bob.tap('challengeBtn', 'FriendPetRebalPanel');
  await watchFight(bob);
  await untilRead(game, '被你的点心留住了');
  await bob.tap('recordBtn', 'FriendView');
  await untilRead(bob, '切了一大块蛋糕给你', 'FriendPetRecordPanel');
  await bob.picture('pets-records');
  await bob.tap('closeBtn', 'FriendPetRecordPanel');

  const cid = await enterAnother();
  await cid.page.close();
  host.command(CID, 'UpHeroMax');
  host.command(CID, 'allNStartHero', 5);
  host.command(BOB, 'addFriend', CID);
  await bob.tap('rebelBtn', 'FriendView');
  await bob.tap('askHelpBtn', 'FriendPetRebalPanel');
  await bob.tapItem(0, 'list', 'FriendPetAskHelpPanel', 'askHelpBtn');
  await watchFight(bob);
  for (const player of [game, bob]) await takePay(player);

  // He has a larger cake by now.
  host.command(BOB, 'UpHeroMax');
  host.command(BOB, 'allNStartHero', 5);
  await openPets(bob);
  await game.loseLine();
  await catchFirst(bob);
  await watchFight(bob);
  await bob.celebrate('FriendPetArrestSuccPanel');
  await game.findLine();
  await game.untilSaid(nameOf(BOB), 'FriendView');
  await reload();
  await openPets(game);
  expect(await game.textOf('masterName', 'FriendView')).toBe(nameOf(BOB));
  expect(await bob.textOf('curPetName', 'FriendView')).toBe(nameOf(ANN));
  expect(bob.errors).toEqual([]);
});
