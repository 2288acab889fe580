/*
 * Drives the pet game's panels through a simulated client and server and checks what the player
 * would see. Each test creates a harness with its own starting state, performs taps or requests,
 * waits until the client is idle and then reads nodes or module state. The helpers share one
 * harness variable, so a test must assign it before it calls them.
 */
import { afterEach, expect, test } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { pointer } from '#engine/input/Pointer';
import { ScrollView } from '#engine/scroll/ScrollView';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { toList } from '#extension/collection/List';
import { GameSpine } from '#extension/component/GameSpine';
import { UILayerType } from '#extension/view/layers';
import { Interact_FriendPet_C2S } from '#proxy/FriendPetProto';
import {
  FriendPetIdentity_Friend_Enum as Identity,
  FriendPetWorkEndReason_Friend_Enum as Reason,
} from '#proxy/FriendProto';
import type { Player } from '#sandbox/core/Player';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { robotsByStageDistance } from '#sandbox/features/friends/robotsByStageDistance';
import { assignPet, sendHome } from '#sandbox/features/pets/masters';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { FriendViewType } from '../friend/FriendViewType';
import { FriendPetArrestSuccPanel } from './capture/FriendPetArrestSuccPanel';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { idOf } from './PetState';
import { FriendPetBroadcastRecordPanel } from './play/FriendPetBroadcastRecordPanel';
import { FriendPetGetWorkRewardPanel } from './play/FriendPetGetWorkRewardPanel';

/**
 * Holds the current harness only. A test that needs a second one must end the first itself,
 * because afterEach ends just the last one assigned.
 */
let harness: FeatureHarness;
afterEach(() => harness.end());

/** Gives the player two pets: the other test player and a robot. */
const startWithTwoPets = (player: Player, other: Player) => {
  // Both players get far enough in the campaign for the pets page to open; the first test uses
  // section 20 to see it locked.
  for (const each of [player, other]) campaignState(each).sectionId = 130;
  // The other player is assigned first, and the tests rely on that pet being first in the list.
  for (const pet of [other, robotsByStageDistance(player)[0]]) assignPet(player, pet);
};

async function openPets(): Promise<void> {
  JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
  await harness.waitUntilIdle();
}

/**
 * A node counts as visible only if its parents are active too, so hiding a whole page hides its
 * parts.
 */
const isVisible = (name: string) => harness.find(name).activeInHierarchy;
const petIds = () => FriendPetModule.Ins.petInfos.map(idOf);
/**
 * Ends the pet's service on the server, as if it had rebelled, and waits until the client has
 * processed the change. The player's own client sends no request for this.
 */
const letPetEscape = async (pet: Player) => {
  harness.network.server.world.transact(() => sendHome(pet, Reason.Rebel));
  await harness.waitUntilIdle();
};

test('the pets page covers the tabs until it is closed, and a locked tab shows when it unlocks', async () => {
  harness = createFeatureHarness((player) => {
    campaignState(player).sectionId = 20;
  });
  await openPets();
  // With the page locked, the jump still opens the friends window, but the tabs and the list stay
  // visible and a message gives the condition.
  expect([isVisible('tabs_place'), isVisible('list'), harness.shownMessages.at(-1)]).toEqual([
    true,
    true,
    expect.stringContaining('36'),
  ]);
  harness.end();

  harness = createFeatureHarness(startWithTwoPets);
  await openPets();
  // Now the page is unlocked and hides the tabs. Closing it below must bring them back without
  // closing the friends window.
  expect([isVisible('tabs_place'), isVisible('curPetName')]).toEqual([false, true]);
  await harness.tapAndWait('closeBtn');
  expect([harness.isOpen('FriendView'), isVisible('tabs_place'), isVisible('list')]).toEqual([true, true, true]);
});

test('the dialog releases only the pet that it names, even if the pets have changed meanwhile', async () => {
  harness = createFeatureHarness(startWithTwoPets);
  await openPets();
  const [first, second] = petIds();
  await harness.tapAndWait('releaseBtn');
  // The named pet leaves while the dialog is open, so the second pet moves to the front. A dialog
  // that released whichever pet is current would now release the wrong one.
  await letPetEscape(harness.otherPlayer);
  await harness.tapAndWait('btn_confirm');
  expect(petIds()).toEqual([second]);

  await harness.tapAndWait('getRewardBtn');
  // Confirms that the pet named by the dialog was the one that escaped; otherwise the check above
  // would prove nothing.
  expect(first).toBe(harness.otherPlayer.id);
});

test('master and pet can interact, and a double tap releases only one pet', async () => {
  harness = createFeatureHarness(startWithTwoPets);
  await openPets();
  const [first, second] = petIds();
  const [treat, prank] = [1, 5];
  FriendPetProxy.Ins.InteractRequest({ playerId: first, id: treat });
  // The pet acts through its own client and names the player as its partner, so both directions of
  // an interaction are covered.
  harness.otherClient.ask(Interact_FriendPet_C2S, { playerId: harness.player.id, id: prank });
  await harness.waitUntilIdle();
  // The countdown starts at 30 minutes. The pattern accepts 00:30:00 and 00:29:50 to 00:29:59, so
  // up to ten seconds may pass before the text is read.
  expect(harness.find('interactCountDownTxt').getComponent(Label)!.string).toMatch(/^00:(30:00|29:5\d)$/);
  const records = harness.find('workRecordList').getComponentsInChildren(RichText);
  expect(records.some(({ string }) => string.includes('鼻尖'))).toBe(true);

  await harness.tapAndWait('recordBtn');
  expect(harness.find('recordList').getComponentsInChildren(RichText)).toHaveLength(3);
  // The search is limited to the record window because the pets page below has a closeBtn of its
  // own.
  await harness.tapAndWait(harness.find('window').find('closeBtn')!);

  await harness.tapAndWait('releaseBtn');
  // Both taps come before the client can settle. If the second one counted, the next pet would be
  // released as well and the list would end up empty.
  harness.tapTwice('btn_confirm');
  await harness.waitUntilIdle();
  expect([petIds(), harness.isOpen('CommonTipsDialog')]).toEqual([[second], false]);
});

test('the capture panel closes even if its animation never plays, and a tap while it closes hits nothing below it', async () => {
  harness = createFeatureHarness(startWithTwoPets);
  await harness.waitUntilIdle();
  UIMgr.Ins.openByName('FriendPetListPanel', UILayerType.View);
  await harness.waitUntilIdle();
  UIMgr.Ins.open(FriendPetArrestSuccPanel, UILayerType.View, { playerName: '可可' });
  await harness.waitForLoading();
  // A paused animation never reaches its end, so the panel has to close without that signal.
  harness.find('bgEffect').getComponent(GameSpine)!.paused = true;
  harness.step(5);
  expect(isVisible('name_plate')).toBe(true);
  await harness.waitUntil('the panel has closed by itself', () => !harness.isOpen('FriendPetArrestSuccPanel'));
  const tapBesidePanels = () => {
    pointer.down(-330, -610);
    pointer.up(-330, -610);
  };
  // The panel no longer counts as open, but this tap must still not reach the list panel, which
  // would close on it.
  tapBesidePanels();
  expect(harness.isOpen('FriendPetListPanel')).toBe(true);
  // After one more step the same tap does close the list panel, which shows that the first tap was
  // held back and had not simply missed.
  harness.step(1);
  tapBesidePanels();
  expect(harness.isOpen('FriendPetListPanel')).toBe(false);
});

test('work without an end reason is shown as normally finished', async () => {
  harness = createFeatureHarness(startWithTwoPets);
  await harness.waitUntilIdle();
  const work = { uuid: '1', identity: Identity.Master, baseInfo: { name: '可可' }, startDt: 0, endDt: 60 };
  const texts = [];
  // The reason may be 0 or absent in the data. Both must give the same sentence as WorkEnd.
  for (const reason of [Reason.WorkEnd, 0, undefined]) {
    UIMgr.Ins.open(FriendPetGetWorkRewardPanel, UILayerType.View, { workInfo: { ...work, reason } });
    await harness.waitUntilIdle();
    texts.push(harness.find('workTips').getComponent(RichText)!.string);
  }
  expect(texts).toEqual(Array(3).fill(expect.stringContaining('可可')));
  // Three equal strings collapse to one set entry, so a size of 1 means that all reasons gave the
  // same text.
  expect(new Set(texts).size).toBe(1);
});

test('a like updates its row, and the list keeps its scroll position', async () => {
  harness = createFeatureHarness(startWithTwoPets);
  await harness.waitUntilIdle();
  // The times fall from 1000 to 981, so sorting newest first keeps the index order. No record
  // starts with 4 likes, which makes a later '4' unmistakable.
  const records = Array.from({ length: 20 }, (_, i) => ({ uuid: String(i), id: 1, dt: 1000 - i, likeNum: 3 }));
  UIMgr.Ins.open(FriendPetBroadcastRecordPanel, UILayerType.View);
  await harness.waitUntilIdle();
  const module = FriendPetModule.Ins;
  module.setBroadcastRecords(toList(records));
  await harness.waitUntilIdle();
  const scrollView = harness.find('recordList').getComponent(ScrollView)!;
  scrollView.scrollToOffset(0, 600);
  await harness.waitUntilIdle();
  const listState = () => [
    scrollView.getScrollOffset().y,
    harness
      .find('recordList')
      .getComponentsInChildren(Label)
      .filter(({ string }) => string === '4').length,
  ];
  const [scrollPosition] = listState();
  module.updateBroadcastRecord({ ...records[4], likeNum: 4, isLiked: true });
  // Rows redraw on the like count event, so the changed record must already be in the module when
  // this call is made.
  module.setLikeCountInfo({ likeRewardCount: 1 });
  await harness.waitUntilIdle();
  // The offset is unchanged and exactly one label reads 4: the liked row was redrawn and the list
  // was not rebuilt from the top.
  expect(listState()).toEqual([scrollPosition, 1]);
});
