/*
 * Tests the pet game from the client's side against a sandbox server with two players. Actions go
 * through FriendPetModule, FriendPetProxy or taps, the other player acts through otherClient, and
 * the checks read the module's state, red dots, open views and shown messages. Much of it concerns
 * timing: changes won in a fight are held back until its result is closed. Requests are
 * asynchronous, so a test must wait for the harness to be idle before it checks their effect.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FriendPetRecordLO } from '#config/tables/friend';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { HOUR } from '#define/Time';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { stripMarkup } from '#engine/text/markup';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import * as Proto from '#proxy/FriendPetProto';
import { FriendPetRecordType_Friend_Enum as Kind, FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { MAX_DAILY_TIMES } from '#rules/friend/petCount';
import type { Player } from '#sandbox/core/Player';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { befriend } from '#sandbox/features/friends/friendships';
import { robotsByStageDistance } from '#sandbox/features/friends/robotsByStageDistance';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { assignPet } from '#sandbox/features/pets/masters';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../../battle/BattleMgr';
import { HomeNotifications } from '../../common/HomeNotifications';
import { PlayerHooks } from '../../player/PlayerHooks';
import { FriendViewType } from '../friend/FriendViewType';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { FriendPetUtil, SENTENCE_STYLES } from './FriendPetUtil';

let harness: FeatureHarness;

const setHeroLevels = (player: Player, level: number) => {
  for (const hero of formationOf(player)) hero.level = level;
};

beforeEach(async () => {
  // Both players get the same campaign progress, but only the player's heroes are raised to level
  // 80, so that he wins his fights. Tests that need the other side to win raise its heroes to 99.
  harness = createFeatureHarness((player, other) => {
    for (const each of [player, other]) campaignState(each).sectionId = 40;
    setHeroLevels(player, 80);
  });
  BattleMgr.Ins.init(engine.root);
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const petModule = () => FriendPetModule.Ins;
/**
 * Gives undefined when there is no pet or master.
 */
const idOf = (pet: Proto.PetInfo_FriendPet_S2C | undefined) => pet?.baseInfo?.playerId;
const waitForResult = async () => {
  await harness.waitUntil('the fight result is shown', () => harness.isOpen('BattleResultView'));
  await harness.waitForLoading();
};
/**
 * Closing the result releases the changes that were held back, so checks before and after this
 * call see different states.
 */
const closeResult = async () => {
  UIMgr.Ins.close('BattleResultView');
  await harness.waitUntilIdle();
};

test('pets change after the fight result was seen, and finished work is paid once', async () => {
  const { otherPlayer, otherClient } = harness;
  expect([NoticeMgr.Ins.hasRedDot(NoticeType.FriendPetArrest), NoticeMgr.Ins.hasRedDot(NoticeType.Friend)]).toEqual([
    true,
    true,
  ]);
  // The fight is won, yet the pet stays out of petInfos while the result is open. The attempt is
  // already spent at that point, which leaves 4.
  petModule().catchPet(otherPlayer.id, 0);
  await waitForResult();
  expect([petModule().petInfos.length, petModule().blockRewardShow, petModule().curArrestTimes]).toEqual([0, true, 4]);
  await closeResult();
  expect([petModule().petInfos.map(idOf), petModule().identity, petModule().blockRewardShow]).toEqual([
    [otherPlayer.id],
    Role.Master,
    false,
  ]);
  // The single pet takes up the available room, so a second capture is refused.
  expect(petModule().arrestObstacle).toBe('NoKennel');
  expect(petModule().getPetEffect(petModule().petInfos.get(0)!)).toMatch(/^friendPet\/ui\/spine\/qingjing_/);

  // The pet acts on his sleeping master here, so the message addresses the player and names the
  // other one.
  otherClient.ask(Proto.Interact_FriendPet_C2S, { playerId: harness.player.id, id: 5 });
  await harness.waitUntilIdle();
  expect(harness.shownMessages.at(-1)).toBe(`你睡着的时候，冒险者${otherPlayer.id}把面粉抹在了你的鼻尖上`);
  expect(petModule().petInfos.get(0)?.petRecords?.length).toBe(2);

  // The earnings must be read before the release, because the pet then leaves petInfos and its pay
  // moves to endWorkList.
  harness.clock.step(HOUR * 1000);
  const earned = petModule().getEarningsOf(petModule().petInfos.get(0)!);
  FriendPetProxy.Ins.ReleasePetRequest({ playerId: otherPlayer.id });
  await harness.waitUntilIdle();
  expect([petModule().petInfos.length, petModule().endWorkList.length]).toEqual([0, 1]);
  const [{ uuid = '', rewards }] = petModule().endWorkList;
  expect(rewards?.get(0)?.num).toBe(earned);
  // The repeated call uses a uuid that has just been collected and must do no harm. The list is
  // checked before any waiting, so the entry has to disappear at once.
  petModule().collectWork(uuid);
  petModule().collectWork(uuid);
  expect(petModule().endWorkList.length).toBe(0);
  await harness.waitUntilIdle();
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.FriendPetWorkReward)).toBe(false);
});

// Takes the route through the interface, from the pet view over an empty slot to the list of
// players.
test('a free pet slot leads to players who can be captured, and a won fight adds the pet at once', async () => {
  const { otherPlayer } = harness;
  JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
  await harness.waitUntilIdle();
  await harness.tapAndWait('petsBtn');
  await harness.tapAndWait('gp_noPet');
  await harness.waitUntilOpen('FriendPetFetchPanel');
  // Searching inside the list finds the button of a row. The test relies on the first row being
  // otherPlayer.
  const rows = UIMgr.Ins.getView('FriendPetFetchPanel')!.node('list');
  await harness.tapAndWait(rows.find('btn_conquer')!);
  await waitForResult();
  await closeResult();
  await harness.waitUntilOpen('FriendPetArrestSuccPanel');
  expect([petModule().petInfos.map(idOf), petModule().curArrestTimes]).toEqual([[otherPlayer.id], 4]);
  // The list panel has stayed open underneath and must show the new pet without being reopened.
  const names = UIMgr.Ins.getView('FriendPetListPanel')!.root!.getComponentsInChildren(Label);
  expect(names.map(({ string }) => string)).toContain(`冒险者${otherPlayer.id}`);
});

test('a pet that has already escaped is not celebrated, and a refused capture changes nothing', async () => {
  const { otherPlayer, otherClient } = harness;
  petModule().catchPet(otherPlayer.id, 0);
  await waitForResult();
  // Raised only after the player's win and while its result is still open, so the rebellion
  // succeeds before the capture is shown.
  setHeroLevels(otherPlayer, 99);
  otherClient.ask(Proto.Rebel_FriendPet_C2S, {});
  await harness.waitUntilIdle();
  await closeResult();
  expect([petModule().petInfos.length, harness.isOpen('FriendPetArrestSuccPanel')]).toEqual([0, false]);

  const failures: unknown[] = [];
  // The pet has just been freed, so the server refuses. The callback must run once, and
  // blockRewardShow must not stay set, since no fight result will come to clear it.
  petModule().catchPet(otherPlayer.id, 0, (failure) => failures.push(failure));
  await harness.waitUntilIdle();
  expect([failures, petModule().blockRewardShow, harness.shownMessages.at(-1)]).toEqual([
    [1],
    false,
    'TA刚刚下班，让TA休息一会儿吧',
  ]);
});

test('a captured player is notified at once, and learns after a reconnect what happened meanwhile', async () => {
  const { player, otherPlayer, otherClient } = harness;
  setHeroLevels(otherPlayer, 99);
  // Level 99 against 80 lets the other player win. Nothing is requested by the player's client, so
  // the new master must reach it as a push.
  otherClient.ask(Proto.CatchPet_FriendPet_C2S, { playerId: player.id });
  await harness.waitUntilIdle();
  expect([idOf(petModule().master), PlayerHooks.Ins.masterId(), petModule().identity]).toEqual([
    otherPlayer.id,
    otherPlayer.id,
    Role.Pet,
  ]);
  expect(harness.shownMessages.at(-1)).toContain('你跟着回了家');
  expect(petModule().isPetCanInteract(petModule().master)).toBe(true);

  // Runs queued notifications immediately, so the test needn't bring up the home screen.
  vi.spyOn(HomeNotifications.Ins, 'enqueue').mockImplementation((_order, showNow) => void showNow());
  // Both actions happen while the client is cut off. After the reconnect it has to learn from
  // fetched data that the master is gone and what he did before.
  harness.network.breakConnections();
  otherClient.ask(Proto.Interact_FriendPet_C2S, { playerId: player.id, id: 1 });
  otherClient.ask(Proto.ReleasePet_FriendPet_C2S, { playerId: player.id });
  harness.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await harness.waitUntilIdle();
  expect([petModule().master, harness.shownMessages.at(-1)]).toEqual([
    undefined,
    `冒险者${otherPlayer.id}切了一大块蛋糕给你，奶油沾了一脸`,
  ]);

  // The module is a singleton, so leaving the game must reset it, or the next login would start
  // with old data.
  ModuleMgr.Ins.exitGame();
  expect([petModule().timesInfo, petModule().endWorkList.length, petModule().identity]).toEqual([
    undefined,
    0,
    Role.Tourist,
  ]);
});

test('after a won rebellion, the master stays until the fight result was seen', async () => {
  const { player, otherPlayer } = harness;
  // The master is the first argument and the pet the second. The world is changed directly, so the
  // client has to request the info afterwards.
  player.world.transact(() => assignPet(otherPlayer, player));
  FriendPetProxy.Ins.GetFriendPetInfoRequest();
  await harness.waitUntilIdle();
  harness.clock.step(HOUR * 1000);
  FriendPetProxy.Ins.RebelRequest();
  await waitForResult();
  // The rebellion is already won, but the old master and the unfinished work remain until the
  // result is closed.
  expect([idOf(petModule().master), petModule().endWorkList.length]).toEqual([otherPlayer.id, 0]);
  await closeResult();
  expect([petModule().master, petModule().endWorkList.length, petModule().curRebelTimes]).toEqual([
    undefined,
    1,
    MAX_DAILY_TIMES.rebelTimes - 1,
  ]);
});

test('the client itself updates data that the answers of the server leave out', async () => {
  const { player, otherPlayer } = harness;
  // The player stands in the middle of a chain: one robot is his master and the other his pet.
  const [master, pet] = robotsByStageDistance(player);
  player.world.transact(() => {
    befriend(player, otherPlayer);
    assignPet(master, player);
    assignPet(player, pet);
  });
  FriendPetProxy.Ins.GetFriendPetInfoRequest();
  await harness.waitUntilIdle();
  harness.clock.step(HOUR * 1000);

  // Removes stage from a copy of the pet. The earnings must come out the same, so a missing stage
  // may not change the calculation.
  const [{ stage, ...petWithoutStage }] = petModule().petInfos;
  const earned = petModule().getEarningsOf({ ...petWithoutStage, stage });
  expect([earned > 0, petModule().getEarningsOf(petWithoutStage)]).toEqual([true, earned]);
  // No request is sent here; the module itself has to restart the earnings from 0.
  petModule().onPayCollected([pet.id]);
  expect(petModule().getEarningsOf(petModule().getPet(pet.id)!)).toBe(0);

  const treatId = 1;
  const times = petModule().curInteractTimes;
  FriendPetProxy.Ins.InteractRequest({ playerId: pet.id, id: treatId });
  FriendPetProxy.Ins.AskForHelpRequest({ playerId: otherPlayer.id });
  await harness.waitUntilIdle();
  // One treat blocks further interaction with this pet for now and uses up one of the daily times.
  expect([petModule().isPetCanInteract(petModule().getPet(pet.id)), petModule().curInteractTimes]).toEqual([
    false,
    times - 1,
  ]);
  expect(petModule().canAskHelp(otherPlayer.id)).toBe(false);

  // The red dot is read inside the loop because the next call changes the counts. Empty counts
  // mean that likes are still rewarded, while a reached maximum or canLike = false turns the dot
  // off.
  const canLike = [{}, { likeRewardCount: petModule().maxLikeRewardTimes }, { canLike: false }].map((counts) => {
    petModule().setLikeCountInfo(counts);
    return NoticeMgr.Ins.hasRedDot(NoticeType.FriendPetBroadcastReward);
  });
  expect(canLike).toEqual([true, false, false]);
});

test('master, pet and uninvolved readers get different texts for every record', () => {
  const baseInfoOf = (playerId: number, name: string) => ({ playerId, name });
  const ids = [harness.player.id, 2, 3];
  const texts = [...FriendPetRecordLO.store.getValues()].flatMap(({ type, result }) =>
    ids.map((_, reader) => {
      // Rotates the ids so that the player's own id lands at position reader. For reader 1 the
      // master is ids[2], the pet ids[0] and the other ids[1]. Adding 3 keeps the index from
      // becoming negative, as 0 - 2 would.
      const [master, pet, other] = ids.map((_id, i) => ids[(i - reader + 3) % 3]);
      const record = {
        type,
        result,
        master: baseInfoOf(master, '<b>A'),
        pet: baseInfoOf(pet, 'B'),
        other: baseInfoOf(other, 'C'),
      };
      const viewer = FriendPetUtil.getRecordIdentity(record);
      // The identity is therefore 0 for the master, 1 for the pet and 2 for the uninvolved reader.
      expect(viewer).toBe(reader);
      return stripMarkup(FriendPetUtil.getRecordSentence(record, SENTENCE_STYLES.record, viewer));
    }),
  );
  // Eight configured records times three readers. A new record in the table changes this number.
  expect(texts).toHaveLength(24);
  expect(new Set(texts).size).toBe(24);
  for (const text of texts) expect(text).not.toMatch(/[{}]/);
  expect(texts[0]).toBe('你用一块蛋糕请来了B');
  // The name must be escaped before it enters the markup; otherwise stripMarkup would remove its
  // <b>.
  expect(texts.some((text) => text.includes('<b>A'))).toBe(true);

  const wonRebellion = {
    type: Kind.Rebel,
    result: Result.EBattleResultWin,
    master: baseInfoOf(ids[0], 'A'),
    pet: baseInfoOf(2, 'B'),
  };
  // The reader is the master here. He gets the former pet as target after losing it, and no target
  // if the rebellion failed.
  expect(FriendPetUtil.getRecordTarget(wonRebellion)?.playerId).toBe(2);
  expect(FriendPetUtil.getRecordTarget({ ...wonRebellion, result: Result.EBattleResultLose })).toBeUndefined();
  // Tags take no space and an entity counts as one character, so two per line give 一二, <三 and 四.
  expect(FriendPetUtil.richTxtChangeLine('<c>一二&lt;三</c>四', 2)).toBe('<c>一二<br/>&lt;三</c><br/>四');
  // A fourth character would split TA, so the break comes before it and the first line has just
  // three.
  expect(FriendPetUtil.richTxtChangeLine('一二三TA四', 4)).toBe('一二三<br/>TA四');
});
