import { afterEach, expect, test } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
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
import { progress } from '#sandbox/features/campaign/progress';
import { robotsNear } from '#sandbox/features/friends/robotsNear';
import { assignPet, sendHome } from '#sandbox/features/pets/masters';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { FriendViewType } from '../friend/FriendViewType';
import { FriendPetArrestSuccPanel } from './capture/FriendPetArrestSuccPanel';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { idOf } from './PetState';
import { FriendPetBroadcastRecordPanel } from './play/FriendPetBroadcastRecordPanel';
import { FriendPetGetWorkRewardPanel } from './play/FriendPetGetWorkRewardPanel';

let play: FeatureHarness;
afterEach(() => play.end());

/** Gives the player two pets: the other test player and a robot. */
const twoPets = (player: Player, other: Player) => {
  for (const each of [player, other]) progress(each).sectionId = 130;
  for (const pet of [other, robotsNear(player)[0]]) assignPet(player, pet);
};

async function openPets(): Promise<void> {
  JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
  await play.waitUntilIdle();
}

const isOn = (name: string) => play.find(name).activeInHierarchy;
const petIds = () => FriendPetModule.Ins.petInfos.map(idOf);
const goesHome = async (pet: Player) => {
  play.network.server.world.transact(() => sendHome(pet, Reason.Rebel));
  await play.waitUntilIdle();
};

test('the pets page covers the tabs until it is closed, and a locked tab shows when it unlocks', async () => {
  play = createFeatureHarness((player) => {
    progress(player).sectionId = 20;
  });
  await openPets();
  expect([isOn('tabs_place'), isOn('list'), play.shownMessages.at(-1)]).toEqual([
    true,
    true,
    expect.stringContaining('36'),
  ]);
  play.end();

  play = createFeatureHarness(twoPets);
  await openPets();
  expect([isOn('tabs_place'), isOn('curPetName')]).toEqual([false, true]);
  await play.tapAndWait('closeBtn');
  expect([play.isOpen('FriendView'), isOn('tabs_place'), isOn('list')]).toEqual([true, true, true]);
});

test('the dialog releases only the pet that it names, even if the pets have changed meanwhile', async () => {
  play = createFeatureHarness(twoPets);
  await openPets();
  const [first, second] = petIds();
  await play.tapAndWait('releaseBtn');
  await goesHome(play.other);
  await play.tapAndWait('btn_confirm');
  expect(petIds()).toEqual([second]);

  await play.tapAndWait('getRewardBtn');
  expect(first).toBe(play.other.id);
});

test('master and pet can interact, and a double tap releases only one pet', async () => {
  play = createFeatureHarness(twoPets);
  await openPets();
  const [first, second] = petIds();
  const [treat, prank] = [1, 5];
  FriendPetProxy.Ins.InteractRequest({ playerId: first, id: treat });
  play.otherClient.ask(Interact_FriendPet_C2S, { playerId: play.player.id, id: prank });
  await play.waitUntilIdle();
  expect(play.find('interactCountDownTxt').getComponent(Label)!.string).toMatch(/^00:(30:00|29:5\d)$/);
  const records = play.find('workRecordList').getComponentsInChildren(RichText);
  expect(records.some(({ string }) => string.includes('鼻尖'))).toBe(true);

  await play.tapAndWait('recordBtn');
  expect(play.find('recordList').getComponentsInChildren(RichText)).toHaveLength(3);
  await play.tapAndWait(play.find('window').find('closeBtn')!);

  await play.tapAndWait('releaseBtn');
  play.tapTwice('btn_confirm');
  await play.waitUntilIdle();
  expect([petIds(), play.isOpen('CommonTipsDialog')]).toEqual([[second], false]);
});

test('the capture panel closes even if its animation never plays', async () => {
  play = createFeatureHarness(twoPets);
  await play.waitUntilIdle();
  UIMgr.Ins.open(FriendPetArrestSuccPanel, UILayerType.View, { playerName: '可可' });
  await play.waitForLoading();
  play.find('bgEffect').getComponent(GameSpine)!.paused = true;
  play.step(5);
  expect(isOn('name_plate')).toBe(true);
  play.step(5);
  expect(play.isOpen('FriendPetArrestSuccPanel')).toBe(false);
});

test('work without an end reason is shown as normally finished', async () => {
  play = createFeatureHarness(twoPets);
  await play.waitUntilIdle();
  const work = { uuid: '1', identity: Identity.Master, baseInfo: { name: '可可' }, startDt: 0, endDt: 60 };
  const texts = [];
  for (const reason of [Reason.WorkEnd, 0, undefined]) {
    UIMgr.Ins.open(FriendPetGetWorkRewardPanel, UILayerType.View, { workInfo: { ...work, reason } });
    await play.waitUntilIdle();
    texts.push(play.find('workTips').getComponent(RichText)!.string);
  }
  expect(texts).toEqual(Array(3).fill(expect.stringContaining('可可')));
  expect(new Set(texts).size).toBe(1);
});

test('a like updates its row, and the list keeps its scroll position', async () => {
  play = createFeatureHarness(twoPets);
  await play.waitUntilIdle();
  const records = Array.from({ length: 20 }, (_, i) => ({ uuid: String(i), id: 1, dt: 1000 - i, likeNum: 3 }));
  UIMgr.Ins.open(FriendPetBroadcastRecordPanel, UILayerType.View);
  await play.waitUntilIdle();
  const module = FriendPetModule.Ins;
  module.setBroadcastRecords(toList(records));
  await play.waitUntilIdle();
  const view = play.find('recordList').getComponent(ScrollView)!;
  view.scrollToOffset(0, 600);
  await play.waitUntilIdle();
  const look = () => [
    view.getScrollOffset().y,
    play
      .find('recordList')
      .getComponentsInChildren(Label)
      .filter(({ string }) => string === '4').length,
  ];
  const [place] = look();
  module.updateBroadcastRecord({ ...records[4], likeNum: 4, isLiked: true });
  module.setLikeCountInfo({ likeRewardCount: 1 });
  await play.waitUntilIdle();
  expect(look()).toEqual([place, 1]);
});
