import { expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GamePage } from './GamePage';
import {
  enterAsNewPlayer,
  enterAsSecondPlayer,
  game,
  HALF_RESOLUTION,
  host,
  playInBrowser,
  reload,
} from './playInBrowser';

playInBrowser(40, HALF_RESOLUTION);

const [ANN_ID, BOB_ID] = [100_001, 100_002];
/** Id of the strongest robot (a player controlled by the server), which beats everyone. */
const STRONGEST_ROBOT = 1300;
const FRIEND_VIEW = 'FriendView';

/** Opens the pets as a link from a task or a notification does. */
async function openPets(player: GamePage): Promise<void> {
  await player.goHome();
  await player.page.evaluate(`ClassUtils.getClass('JumpMgr').Ins.jumpTo(${Module.FriendPet})`);
  await player.waitUntilOpen(FRIEND_VIEW);
}

const readMasterName = (player: GamePage) => player.textOf('masterName', FRIEND_VIEW);
const readPetName = (player: GamePage) => player.textOf('curPetName', FRIEND_VIEW);

async function skipFight(player: GamePage): Promise<void> {
  await player.tap('btn_skip', 'BattleFrame');
  await player.tap('black_bg_node', 'BattleResultView');
  await player.waitUntilClosed('BattleFrame');
}

/** Captures the other player, who is first in the list because real players come before robots. */
async function captureOther(player: GamePage): Promise<void> {
  await player.tap('arrestBtn', FRIEND_VIEW);
  await player.tapItem(0, 'list', 'FriendPetArrestPanel', 'arrestBtn');
  await player.tap('challengeBtn', 'FriendPetChallengePanel');
  await skipFight(player);
  await player.closeSuccessPanel('FriendPetArrestSuccPanel');
}

/** Captures the other player through a free slot in the list of pets. */
async function captureOtherFromList(player: GamePage): Promise<void> {
  await player.tap('petsBtn', FRIEND_VIEW);
  await player.tapItem(0, 'list', 'FriendPetListPanel', 'gp_noPet');
  await player.tapItem(0, 'list', 'FriendPetFetchPanel', 'btn_conquer');
  await skipFight(player);
  await player.closeSuccessPanel('FriendPetArrestSuccPanel');
  await player.takeScreenshot('pets-list');
  await player.tap('closeBtn', 'FriendPetListPanel');
}

/** Interacts with the other player and waits for the result. */
async function interactWithOther(player: GamePage, action: string): Promise<void> {
  await player.tapText(action, 'FriendPetInteractPanel');
  await player.tap('interactBtn', 'FriendPetInteractPanel');
  await player.waitUntilOpen('FriendPetInteractDetailPanel');
  await player.takeScreenshot('pet-prank');
  await player.page.evaluate("UIMgr.close('FriendPetInteractDetailPanel')");
  await player.page.evaluate("UIMgr.close('CommonRewardView')");
}

/** Waits until a text that contains these words is visible. Its colour tags are ignored. */
const waitForRichText = (player: GamePage, words: string, view = FRIEND_VIEW) =>
  player.page.waitForFunction(`
    UIMgr.getView(ClassUtils.getClass('${view}'))?.root.getComponentsInChildren(ClassUtils.getClass('RichText'))
      .some(({ string, node }) => node.activeInHierarchy && string.replace(/<[^>]*>/g, '').includes('${words}'))`);

async function claimPay(player: GamePage): Promise<void> {
  await player.tap('getRewardBtn', 'FriendPetGetWorkRewardPanel');
  await player.waitUntilClosed('FriendPetGetWorkRewardPanel');
  await player.goHome();
}

test('two players capture each other and interact, and both get their pay', async () => {
  await enterAsNewPlayer();
  const bob = await enterAsSecondPlayer();
  host.command(ANN_ID, 'UpHeroMax');
  host.command(BOB_ID, 'addFriend', STRONGEST_ROBOT);
  await openPets(bob);
  await openPets(game);
  await game.takeScreenshot('pets-empty');
  await captureOther(game);
  expect(await readMasterName(bob)).toBe(`冒险者${ANN_ID}`);
  await expect.poll(() => readPetName(game)).toBe(`冒险者${BOB_ID}`);
  await game.takeScreenshot('pets');

  await game.tap('interactBtn', FRIEND_VIEW);
  await interactWithOther(game, '请吃蛋糕');
  await bob.tap('recordBtn', FRIEND_VIEW);
  await waitForRichText(bob, '切了一大块蛋糕给你', 'FriendPetRecordPanel');
  await bob.tap('closeBtn', 'FriendPetRecordPanel');
  await bob.tap('rebelBtn', FRIEND_VIEW);
  await bob.tap('interactBtn', 'FriendPetRebalPanel');
  await interactWithOther(bob, '抹面粉');
  await waitForRichText(game, '把面粉抹在了你的鼻尖上');
  host.advanceClock(HOUR);

  await bob.tap('challengeBtn', 'FriendPetRebalPanel');
  await skipFight(bob);
  expect(await readMasterName(bob)).toBe(`冒险者${ANN_ID}`);
  await bob.tap('rebelBtn', FRIEND_VIEW);
  await bob.tap('askHelpBtn', 'FriendPetRebalPanel');
  await bob.tapText('求救', 'FriendPetAskHelpPanel');
  await skipFight(bob);
  await bob.takeScreenshot('pet-pay');
  await claimPay(game);
  await claimPay(bob);

  expect([...game.errors, ...bob.errors]).toEqual([]);

  // The second player captures the first one, who is offline meanwhile. The first player sees the capture after
  // reconnecting, and again after a reload.
  host.command(BOB_ID, 'UpHeroMax');
  host.command(BOB_ID, 'allNStartHero', 5);
  await openPets(bob);
  await game.goOffline();
  await captureOtherFromList(bob);
  await game.goOnline();
  await openPets(game);
  await expect.poll(() => readMasterName(game)).toBe(`冒险者${BOB_ID}`);
  await reload();
  await openPets(game);
  await expect.poll(() => readMasterName(game)).toBe(`冒险者${BOB_ID}`);
  expect(await readPetName(bob)).toBe(`冒险者${ANN_ID}`);
});
