/*
 * Plays the friends feature from the client's proxies and views through to the sandbox server and
 * back, with a second player who acts through `otherClient`. Each test creates its own harness,
 * sends requests from one or both sides, and waits until the harness is idle before it reads
 * `FriendModule`, the red dots or the shown messages. Without that wait, answers and pushes might
 * not have reached the client yet. Steps within a test build on each other, so moving one changes
 * the counts that later checks expect.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { noHost } from '#core/sdk/PlatformHost';
import { engine } from '#engine/frame/Engine';
import { List } from '#extension/collection/List';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import * as Proto from '#proxy/FriendProto';
import { JoinMailBlackList_Mail_C2S, TickOutMailBlackList_Mail_C2S } from '#proxy/MailProto';
import type { Player } from '#sandbox/core/Player';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { formationOf, heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { setSwitches } from '#test/harness/setSwitches';
import { BattleMgr } from '../../battle/BattleMgr';
import { PlayerHooks } from '../../player/PlayerHooks';
import { MailProxy } from '../mail/MailProxy';
import { FriendCanRecordPanel } from './cans/FriendCanRecordPanel';
import type { FriendEntry } from './FriendEventType';
import { FriendModule } from './FriendModule';
import { FriendProxy } from './FriendProxy';
import { FriendView } from './FriendView';
import { FriendViewType } from './FriendViewType';
import { rowsOfCans } from './friendRows';

/**
 * Shared by the tests and by the cleanup below. A test assigns it first, because `end()` is called
 * on whatever harness is stored here.
 */
let harness: FeatureHarness;
afterEach(() => harness.end());

/**
 * Returns a setup function instead of running at once, so it can be passed to the harness directly
 * or be called inside a longer setup, as the test about cans does.
 */
const startAtStage = (stage: number) => (player: Player, other: Player) => {
  for (const each of [player, other]) campaignState(each).sectionId = stage;
};

/**
 * Entries without a name stay in the result as `undefined`, so the result is as long as the list.
 */
const names = (list: readonly { baseInfo?: { name?: string } }[]) => list.map(({ baseInfo }) => baseInfo?.name);

test('two new players become friends, exchange hearts once a day, and block each other', async () => {
  harness = createFeatureHarness(startAtStage(15));
  const { player, otherPlayer, otherClient } = harness;
  const module = FriendModule.Ins;
  await harness.waitUntilIdle();
  expect(module.requestList).toHaveLength(2);
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.Friend)).toBe(true);

  // Adds a request that no longer exists on the server. Accepting all requests stops at this one, and the next tap
  // accepts the rest.
  const [last, first] = module.requestList;
  // The stale request goes between the two real ones, so that one real request is handled before
  // the failure and one is left after it.
  module.replaceList('requestList', new List<FriendEntry>(last, { baseInfo: { playerId: otherPlayer.id } }, first));
  const results: unknown[] = [];
  for (let tap = 0; tap < 2; tap++) {
    // The callback adds two values and the loop adds the number of open requests, so each tap
    // leaves three results.
    module.answerAll(true, (failure) => results.push(failure, module.friendList.length));
    await harness.waitUntilIdle();
    results.push(module.requestList.length);
  }
  // The first tap is refused after one new friend and leaves one of the three requests, so the
  // stale one is dropped too. The second tap has no failure, makes two friends and empties the
  // list.
  expect(results).toEqual([RequestFailure.Refused, 1, 1, undefined, 2, 0]);

  // Both players ask for each other. The second request completes the friendship, so nobody has to
  // accept anything.
  PlayerHooks.Ins.addFriend?.(otherPlayer.id);
  otherClient.ask(Proto.AddFriend_Friend_C2S, { friendId: player.id });
  await harness.waitUntilIdle();
  expect(names(module.friendList)).toContain(`冒险者${otherPlayer.id}`);
  expect(otherClient.receivedPushes(Proto.AgreeRequestP_Friend_S2C)).toHaveLength(1);

  // The robot friends have already sent a heart.
  const exchangeHearts = () => FriendProxy.Ins.OperateFriendGoodsRequest({ friendId: 0, giveType: 1 });
  // The second exchange is meant to find nothing left to send or collect, which the last of the
  // two messages confirms.
  exchangeHearts();
  exchangeHearts();
  await harness.waitUntilIdle();
  // Hearts go out to three friends, the two robots and the other player, but only the robots' two
  // hearts can be collected.
  expect([module.power, harness.shownMessages.slice(-2)]).toEqual([
    7,
    ['收到2点体力，送出3份饼干', '今天的体力饼干都送完收完了'],
  ]);
  // This heart arrives after the player's exchange, so it is still waiting when the friendship
  // ends below.
  otherClient.ask(Proto.OperateFriendGoods_Friend_C2S, { friendId: player.id });
  await harness.waitUntilIdle();
  expect(module.canGetGift(otherPlayer.id, 1)).toBe(true);

  // Blocking a player ends the friendship, and the blocked player can't send requests.
  otherClient.ask(JoinMailBlackList_Mail_C2S, { playerId: player.id });
  // `ask` returns the answer directly, so the block list can be read before the harness is idle.
  // The cast is needed to reach `players`.
  const { players } = otherClient.ask(Proto.GetBlackList_Friend_C2S, {}) as Proto.GetBlackListR_Friend_S2C;
  expect(names([...players!])).toEqual([`冒险者${player.id}`]);
  await harness.waitUntilIdle();
  expect(
    [module.getFriend(otherPlayer.id), module.canGetGift(otherPlayer.id, 1)],
    'the heart from the former friend is gone',
  ).toEqual([undefined, false]);
  // Here the blocked player asks the one who blocked them, and the refusal appears as a message.
  PlayerHooks.Ins.addFriend?.(otherPlayer.id);
  await harness.waitUntilIdle();
  expect(harness.shownMessages.at(-1)).toBe('对方不想被打扰');
  // The block has to be lifted first. Then the new request gives the player an entry that their
  // own block can remove.
  otherClient.ask(TickOutMailBlackList_Mail_C2S, { playerId: player.id });
  otherClient.ask(Proto.AddFriend_Friend_C2S, { friendId: player.id });
  await harness.waitUntilIdle();
  // The count is stored now, because blocking the sender must take the request away: 1 before, 0
  // after.
  const requestCounts = [module.requestList.length];
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: otherPlayer.id });
  await harness.waitUntilIdle();
  expect([...requestCounts, module.requestList.length]).toEqual([1, 0]);
});

test('a player who loses a can is notified at once, finds the fight in the records, and can take revenge', async () => {
  harness = createFeatureHarness((player, other) => {
    startAtStage(21)(player, other);
    // The stronger heroes let the other player win the can back below. Later the player's heroes
    // are raised to 99 to turn the result around.
    for (const hero of heroesOf(other)) hero.level = 60;
  });
  const { player, otherPlayer, otherClient } = harness;
  const module = FriendModule.Ins;
  PlayerHooks.Ins.addFriend?.(otherPlayer.id);
  otherClient.ask(Proto.AddFriend_Friend_C2S, { friendId: player.id });
  await harness.waitUntilIdle();

  // Reads the formation at the time of the call and keeps just the two fields that the capture
  // request sends for each hero.
  const slotsOf = (owner: Player) => formationOf(owner).map(({ uuid, pos }) => ({ uuid, pos }));
  // `playerId` names the owner of the can and `occupierId` its current holder, with 0 for a can
  // that nobody holds.
  FriendProxy.Ins.CaptureCanRequest({ playerId: otherPlayer.id, occupierId: 0, slots: slotsOf(player) }, []);
  await harness.waitUntilIdle();
  expect([harness.shownMessages.at(-1), module.power]).toEqual(['占领成功，5分钟后既可领取', 4]);

  // Fields that are missing in an answer don't change the known values.
  FriendProxy.Ins.GetFriendPetCanInfoRResponse({});
  expect([module.selfCans.length, module.canList.length]).toEqual([1, 2]);

  // The owner takes back their own can, so the holder to beat is now the player.
  const captureRequest = { playerId: otherPlayer.id, occupierId: player.id, slots: slotsOf(otherPlayer) };
  otherClient.ask(Proto.CaptureCan_Friend_C2S, captureRequest);
  await harness.waitUntilIdle();
  // This client has sent no request since its own capture, so the loss and the red dot must have
  // come from the server's side.
  expect([module.selfCans.length, NoticeMgr.Ins.hasRedDot(NoticeType.Friend_Record)]).toEqual([0, true]);

  // Opening the records counts as reading them and clears the red dot.
  UIMgr.Ins.open(FriendCanRecordPanel, UILayerType.View);
  await harness.waitUntilIdle();
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.Friend_Record)).toBe(false);
  await harness.tapAndWait('btn_revenge');
  await harness.waitUntilIdle();
  // Revenge replaces the list of records with the panel of the lost can.
  expect([harness.isOpen('FriendCanRecordPanel'), harness.isOpen('FriendCanInfoPanel')]).toEqual([false, true]);

  for (const hero of heroesOf(player)) hero.level = 99;
  BattleMgr.Ins.init(engine.root);
  // Emptied so that the checks below see only messages caused by this capture.
  harness.shownMessages.length = 0;
  // The owner holds the can again, so both ids are the same. Unlike the free can, this one has to
  // be won in a battle.
  FriendProxy.Ins.CaptureCanRequest(
    { playerId: otherPlayer.id, occupierId: otherPlayer.id, slots: slotsOf(player) },
    [],
  );
  await harness.waitUntil('the fight is over', () => harness.isOpen('BattleResultView'));
  // The can already belongs to the player while the result is open, but the message is held back
  // until that view closes. Otherwise it would reveal the outcome early.
  expect([module.selfCans.length, harness.shownMessages]).toEqual([1, []]);
  UIMgr.Ins.close('BattleResultView');
  await harness.waitUntilIdle();
  expect(harness.shownMessages).toEqual(['占领成功，5分钟后既可领取']);
  FriendProxy.Ins.GiveUpCanRequest({ playerId: otherPlayer.id });
  await harness.waitUntilIdle();

  // Removing an unknown player changes nothing. Removing a friend also removes their can.
  module.deleteFriend(0);
  // This also proves that the can is listed before the friendship ends. Without it, the last check
  // could pass on a list that never had the can.
  expect(module.canList.some(({ playerId }) => playerId === otherPlayer.id)).toBe(true);
  otherClient.ask(Proto.DelFriend_Friend_C2S, { friendId: player.id });
  await harness.waitUntilIdle();
  expect(module.canList.some(({ playerId }) => playerId === otherPlayer.id)).toBe(false);
});

test('if a list contains several cans of one owner, the last one is used', async () => {
  harness = createFeatureHarness(startAtStage(21));
  await harness.waitUntilIdle();
  // Both cans have the same owner and differ only in level, so the level tells which one was kept.
  const can = (level: number) => ({ playerId: harness.otherPlayer.id, canInfo: { level } });
  FriendModule.Ins.updateCanInfo({ friendInfos: new List(can(1), can(3)) });
  // Rows without a level are dropped by `flatMap`. A result of [3] therefore proves both that the
  // later can won and that no second row shows the first.
  expect(rowsOfCans().flatMap(({ canInfo }) => canInfo?.canInfo?.level ?? [])).toEqual([3]);
});

test('the page for friends on the host platform is shown if the publisher enables it', async () => {
  harness = createFeatureHarness(startAtStage(15));
  // The global and the switch are set before the view opens, so that they can affect which tabs it
  // creates.
  vi.stubGlobal('xyxPlatform', noHost);
  setSwitches({ OneToOneShare: 1 });
  UIMgr.Ins.open(FriendView, UILayerType.View);
  await harness.waitUntilIdle();
  const tabs = UIMgr.Ins.getView(FriendView)!.component('tabbar', TabBarComponent);
  // The label has a line break after each character but the last, because the tabs stand upright.
  expect(tabs.data.at(-1)?.text).toBe('微\n信\n好\n友');
  // The value of the page type serves as the index of its tab.
  tabs.setIndex(FriendViewType.WxGame);
  await harness.waitUntilIdle();
  // `activeInHierarchy` also requires active parents. `gp_wx` starts hidden in the layout, so the
  // page must have switched it on.
  expect(['gp_wx', 'btn_addMe'].map((name) => harness.find(name).activeInHierarchy)).toEqual([true, true]);
});

test('without friends, the friends page leads to the recommended players', async () => {
  harness = createFeatureHarness(startAtStage(15));
  const { player, otherPlayer, otherClient } = harness;
  UIMgr.Ins.openByName('FriendView', UILayerType.View);
  await harness.waitUntilIdle();
  // Checks `renderable`, not `active`: the text node may stay in the tree as long as it isn't
  // drawn.
  expect(harness.find('list_empty').renderable, 'the general text for an empty list is hidden').toBe(false);
  await harness.tapAndWait('btn_recommend');
  await harness.waitUntilIdle();
  expect([harness.find('gp_alone').active, FriendModule.Ins.recommendList.length > 0]).toEqual([false, true]);

  PlayerHooks.Ins.addFriend?.(otherPlayer.id);
  otherClient.ask(Proto.AddFriend_Friend_C2S, { friendId: player.id });
  // The view is closed and opened again, so the page starts anew with a friend instead of updating
  // the open hint.
  UIMgr.Ins.close('FriendView');
  UIMgr.Ins.openByName('FriendView', UILayerType.View);
  await harness.waitUntilIdle();
  // Waits until the photo of the new friend has been shown.
  harness.step(3);
  expect([FriendModule.Ins.friendList.length, harness.find('gp_alone').active]).toEqual([1, false]);
});
