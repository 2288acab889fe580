import { expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GamePage } from './GamePage';
import { enter, enterAsSecondPlayer, game, HALF_RESOLUTION, host, playInBrowser, reload } from './play';

playInBrowser(40, HALF_RESOLUTION);

const [ANN, BOB] = [100_001, 100_002];
/** Id of a robot that beats everyone. */
const STRONGEST = 1300;
const WINDOW = 'FriendView';

/** Opens the pets as a link from a task or a notification does. */
async function openPets(player: GamePage): Promise<void> {
  await player.goHome();
  await player.page.evaluate(`ClassUtils.getClass('JumpMgr').Ins.jumpTo(${Module.FriendPet})`);
  await player.untilOpen(WINDOW);
}

const master = (player: GamePage) => player.textOf('masterName', WINDOW);
const pet = (player: GamePage) => player.textOf('curPetName', WINDOW);

async function watchFight(player: GamePage): Promise<void> {
  await player.tap('btn_skip', 'BattleFrame');
  await player.tap('black_bg_node', 'BattleResultView');
  await player.untilGone('BattleFrame');
}

/** Captures the other player, who is first in the list because real players come before robots. */
async function catchOther(player: GamePage): Promise<void> {
  await player.tap('arrestBtn', WINDOW);
  await player.tapItem(0, 'list', 'FriendPetArrestPanel', 'arrestBtn');
  await player.tap('challengeBtn', 'FriendPetChallengePanel');
  await watchFight(player);
  await player.closeSuccessPanel('FriendPetArrestSuccPanel');
}

/** Captures the other player through a free slot in the list of pets. */
async function conquerOther(player: GamePage): Promise<void> {
  await player.tap('petsBtn', WINDOW);
  await player.tapItem(0, 'list', 'FriendPetListPanel', 'gp_noPet');
  await player.tapItem(0, 'list', 'FriendPetFetchPanel', 'btn_conquer');
  await watchFight(player);
  await player.closeSuccessPanel('FriendPetArrestSuccPanel');
  await player.picture('pets-list');
  await player.tap('closeBtn', 'FriendPetListPanel');
}

/** Interacts with the other player and waits for the result. */
async function playWithOther(player: GamePage, deed: string): Promise<void> {
  await player.tapText(deed, 'FriendPetInteractPanel');
  await player.tap('interactBtn', 'FriendPetInteractPanel');
  await player.untilOpen('FriendPetInteractDetailPanel');
  await player.picture('pet-prank');
  await player.page.evaluate("UIMgr.close('FriendPetInteractDetailPanel')");
  await player.page.evaluate("UIMgr.close('CommonRewardView')");
}

/** Waits until a text that contains these words is visible. Its colour tags are ignored. */
const untilRead = (player: GamePage, words: string, view = WINDOW) =>
  player.page.waitForFunction(`
    UIMgr.getView(ClassUtils.getClass('${view}'))?.root.getComponentsInChildren(ClassUtils.getClass('RichText'))
      .some(({ string, node }) => node.activeInHierarchy && string.replace(/<[^>]*>/g, '').includes('${words}'))`);

async function takePay(player: GamePage): Promise<void> {
  await player.tap('getRewardBtn', 'FriendPetGetWorkRewardPanel');
  await player.untilGone('FriendPetGetWorkRewardPanel');
  await player.goHome();
}

test('two players capture each other and interact, and both get their pay', async () => {
  await enter();
  const bob = await enterAsSecondPlayer();
  host.command(ANN, 'UpHeroMax');
  host.command(BOB, 'addFriend', STRONGEST);
  await openPets(bob);
  await openPets(game);
  await game.picture('pets-empty');
  await catchOther(game);
  expect(await master(bob)).toBe(`冒险者${ANN}`);
  await expect.poll(() => pet(game)).toBe(`冒险者${BOB}`);
  await game.picture('pets');

  await game.tap('interactBtn', WINDOW);
  await playWithOther(game, '请吃蛋糕');
  await bob.tap('recordBtn', WINDOW);
  await untilRead(bob, '切了一大块蛋糕给你', 'FriendPetRecordPanel');
  await bob.tap('closeBtn', 'FriendPetRecordPanel');
  await bob.tap('rebelBtn', WINDOW);
  await bob.tap('interactBtn', 'FriendPetRebalPanel');
  await playWithOther(bob, '抹面粉');
  await untilRead(game, '把面粉抹在了你的鼻尖上');
  host.advanceClock(HOUR);

  await bob.tap('challengeBtn', 'FriendPetRebalPanel');
  await watchFight(bob);
  expect(await master(bob)).toBe(`冒险者${ANN}`);
  await bob.tap('rebelBtn', WINDOW);
  await bob.tap('askHelpBtn', 'FriendPetRebalPanel');
  await bob.tapText('求救', 'FriendPetAskHelpPanel');
  await watchFight(bob);
  await bob.picture('pet-pay');
  await takePay(game);
  await takePay(bob);

  expect([...game.errors, ...bob.errors]).toEqual([]);

  // Now the second player captures the first, who has no connection meanwhile. The first one sees this after
  // reconnecting, and again after a reload.
  host.command(BOB, 'UpHeroMax');
  host.command(BOB, 'allNStartHero', 5);
  await openPets(bob);
  await game.goOffline();
  await conquerOther(bob);
  await game.goOnline();
  await openPets(game);
  await expect.poll(() => master(game)).toBe(`冒险者${BOB}`);
  await reload();
  await openPets(game);
  await expect.poll(() => master(game)).toBe(`冒险者${BOB}`);
  expect(await pet(bob)).toBe(`冒险者${ANN}`);
}, 360_000);
