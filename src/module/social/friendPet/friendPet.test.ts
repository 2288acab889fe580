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
import { plainText } from '#engine/text/markup';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import * as Proto from '#proxy/FriendPetProto';
import { FriendPetRecordType_Friend_Enum as Kind, FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { DAILY_TIMES } from '#rules/friend/pets';
import type { Player } from '#sandbox/core/Player';
import { progress } from '#sandbox/features/campaign/progress';
import { befriend } from '#sandbox/features/friends/friendships';
import { robotsNear } from '#sandbox/features/friends/robotsNear';
import { formation } from '#sandbox/features/heroes/roster';
import { assignPet } from '#sandbox/features/pets/masters';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../../battle/BattleMgr';
import { HomeNotifications } from '../../common/HomeNotifications';
import { PlayerHooks } from '../../player/PlayerHooks';
import { FriendViewType } from '../friend/FriendViewType';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { FriendPetUtil, SENTENCE_STYLES } from './FriendPetUtil';

let play: FeatureHarness;

const grow = (player: Player, level: number) => {
  for (const hero of formation(player)) hero.level = level;
};

beforeEach(async () => {
  play = createFeatureHarness((player, other) => {
    for (const each of [player, other]) progress(each).sectionId = 40;
    grow(player, 80);
  });
  BattleMgr.Ins.init(engine.root);
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const pets = () => FriendPetModule.Ins;
const idOf = (pet: Proto.PetInfo_FriendPet_S2C | undefined) => pet?.baseInfo?.playerId;
const seen = async () => {
  await play.until('the fight result is shown', () => play.isOpen('BattleResultView'));
  await play.waitForLoading();
};
const close = async () => {
  UIMgr.Ins.close('BattleResultView');
  await play.waitUntilIdle();
};

test('pets change after the fight result was seen, and finished work is paid once', async () => {
  const { other, otherClient } = play;
  expect([NoticeMgr.Ins.isLit(NoticeType.FriendPetArrest), NoticeMgr.Ins.isLit(NoticeType.Friend)]).toEqual([
    true,
    true,
  ]);
  pets().catchPet(other.id, 0);
  await seen();
  expect([pets().petInfos.length, pets().blockRewardShow, pets().curArrestTimes]).toEqual([0, true, 4]);
  await close();
  expect([pets().petInfos.map(idOf), pets().identity, pets().blockRewardShow]).toEqual([
    [other.id],
    Role.Master,
    false,
  ]);
  expect(pets().arrestTrouble).toBe('NoKennel');
  expect(pets().getPetEffect(pets().petInfos.get(0)!)).toMatch(/^friendPet\/ui\/spine\/qingjing_/);

  otherClient.ask(Proto.Interact_FriendPet_C2S, { playerId: play.player.id, id: 5 });
  await play.waitUntilIdle();
  expect(play.shownMessages.at(-1)).toBe(`你睡着的时候，冒险者${other.id}把面粉抹在了你的鼻尖上`);
  expect(pets().petInfos.get(0)?.petRecords?.length).toBe(2);

  play.clock.step(HOUR * 1000);
  const earned = pets().earnedBy(pets().petInfos.get(0)!);
  FriendPetProxy.Ins.ReleasePetRequest({ playerId: other.id });
  await play.waitUntilIdle();
  expect([pets().petInfos.length, pets().endWorkList.length]).toEqual([0, 1]);
  const [{ uuid = '', rewards }] = pets().endWorkList;
  expect(rewards?.get(0)?.num).toBe(earned);
  pets().collectWork(uuid);
  pets().collectWork(uuid);
  expect(pets().endWorkList.length).toBe(0);
  await play.waitUntilIdle();
  expect(NoticeMgr.Ins.isLit(NoticeType.FriendPetWorkReward)).toBe(false);
});

test('a free pet slot leads to players who can be captured, and a won fight adds the pet at once', async () => {
  const { other } = play;
  JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
  await play.waitUntilIdle();
  await play.tapAndWait('petsBtn');
  await play.tapAndWait('gp_noPet');
  await play.untilOpen('FriendPetFetchPanel');
  const rows = UIMgr.Ins.getView('FriendPetFetchPanel')!.getElm('list')!;
  await play.tapAndWait(rows.find('btn_conquer')!);
  await seen();
  await close();
  await play.untilOpen('FriendPetArrestSuccPanel');
  expect([pets().petInfos.map(idOf), pets().curArrestTimes]).toEqual([[other.id], 4]);
  const names = UIMgr.Ins.getView('FriendPetListPanel')!.root!.getComponentsInChildren(Label);
  expect(names.map(({ string }) => string)).toContain(`冒险者${other.id}`);
});

test('a pet that has already escaped is not celebrated, and a refused capture changes nothing', async () => {
  const { other, otherClient } = play;
  pets().catchPet(other.id, 0);
  await seen();
  grow(other, 99);
  otherClient.ask(Proto.Rebel_FriendPet_C2S, {});
  await play.waitUntilIdle();
  await close();
  expect([pets().petInfos.length, play.isOpen('FriendPetArrestSuccPanel')]).toEqual([0, false]);

  const failures: unknown[] = [];
  pets().catchPet(other.id, 0, (failure) => failures.push(failure));
  await play.waitUntilIdle();
  expect([failures, pets().blockRewardShow, play.shownMessages.at(-1)]).toEqual([
    [1],
    false,
    'TA刚刚下班，让TA休息一会儿吧',
  ]);
});

test('a captured player is notified at once, and learns what was missed after a reconnect', async () => {
  const { player, other, otherClient } = play;
  grow(other, 99);
  otherClient.ask(Proto.CatchPet_FriendPet_C2S, { playerId: player.id });
  await play.waitUntilIdle();
  expect([idOf(pets().master), PlayerHooks.Ins.masterId(), pets().identity]).toEqual([other.id, other.id, Role.Pet]);
  expect(play.shownMessages.at(-1)).toContain('你跟着回了家');
  expect(pets().isPetCanInteract(pets().master)).toBe(true);

  vi.spyOn(HomeNotifications.Ins, 'enqueue').mockImplementation((_order, tell) => void tell());
  play.network.cut();
  otherClient.ask(Proto.Interact_FriendPet_C2S, { playerId: player.id, id: 1 });
  otherClient.ask(Proto.ReleasePet_FriendPet_C2S, { playerId: player.id });
  play.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await play.waitUntilIdle();
  expect([pets().master, play.shownMessages.at(-1)]).toEqual([
    undefined,
    `冒险者${other.id}切了一大块蛋糕给你，奶油沾了一脸`,
  ]);

  ModuleMgr.Ins.exitGame();
  expect([pets().timesInfo, pets().endWorkList.length, pets().identity]).toEqual([undefined, 0, Role.Tourist]);
});

test('after a won rebellion, the master stays until the fight result was seen', async () => {
  const { player, other } = play;
  player.world.transact(() => assignPet(other, player));
  FriendPetProxy.Ins.GetFriendPetInfoRequest();
  await play.waitUntilIdle();
  play.clock.step(HOUR * 1000);
  FriendPetProxy.Ins.RebelRequest();
  await seen();
  expect([idOf(pets().master), pets().endWorkList.length]).toEqual([other.id, 0]);
  await close();
  expect([pets().master, pets().endWorkList.length, pets().curRebelTimes]).toEqual([
    undefined,
    1,
    DAILY_TIMES.rebelTimes - 1,
  ]);
});

test('the client updates data that the answers leave out', async () => {
  const { player, other } = play;
  const [master, pet] = robotsNear(player);
  player.world.transact(() => {
    befriend(player, other);
    assignPet(master, player);
    assignPet(player, pet);
  });
  FriendPetProxy.Ins.GetFriendPetInfoRequest();
  await play.waitUntilIdle();
  play.clock.step(HOUR * 1000);

  const [{ stage, ...lean }] = pets().petInfos;
  const earned = pets().earnedBy({ ...lean, stage });
  expect([earned > 0, pets().earnedBy(lean)]).toEqual([true, earned]);
  pets().onPayCollected([pet.id]);
  expect(pets().earnedBy(pets().getPet(pet.id)!)).toBe(0);

  const treat = 1;
  const times = pets().curInteractTimes;
  FriendPetProxy.Ins.InteractRequest({ playerId: pet.id, id: treat });
  FriendPetProxy.Ins.AskForHelpRequest({ playerId: other.id });
  await play.waitUntilIdle();
  expect([pets().isPetCanInteract(pets().getPet(pet.id)), pets().curInteractTimes]).toEqual([false, times - 1]);
  expect(pets().canAskHelp(other.id)).toBe(false);

  const canLike = [{}, { likeRewardCount: pets().maxLikeRewardTimes }, { canLike: false }].map((counts) => {
    pets().setLikeCountInfo(counts);
    return NoticeMgr.Ins.isLit(NoticeType.FriendPetBroadcastReward);
  });
  expect(canLike).toEqual([true, false, false]);
});

test('master, pet and uninvolved readers get different texts for every record', () => {
  const named = (playerId: number, name: string) => ({ playerId, name });
  const ids = [play.player.id, 2, 3];
  const texts = [...FriendPetRecordLO.store.getValues()].flatMap(({ type, result }) =>
    ids.map((_, reader) => {
      const [master, pet, other] = ids.map((_id, i) => ids[(i - reader + 3) % 3]);
      const record = { type, result, master: named(master, '<b>A'), pet: named(pet, 'B'), other: named(other, 'C') };
      const viewer = FriendPetUtil.getRecordIdentity(record);
      expect(viewer).toBe(reader);
      return plainText(FriendPetUtil.getRecordSentence(record, SENTENCE_STYLES.record, viewer));
    }),
  );
  expect(texts).toHaveLength(24);
  expect(new Set(texts).size).toBe(24);
  for (const text of texts) expect(text).not.toMatch(/[{}]/);
  expect(texts[0]).toBe('你用一块蛋糕请来了B');
  expect(texts.some((text) => text.includes('<b>A'))).toBe(true);

  const won = { type: Kind.Rebel, result: Result.EBattleResultWin, master: named(ids[0], 'A'), pet: named(2, 'B') };
  expect(FriendPetUtil.getRecordTarget(won)?.playerId).toBe(2);
  expect(FriendPetUtil.getRecordTarget({ ...won, result: Result.EBattleResultLose })).toBeUndefined();
  expect(FriendPetUtil.richTxtChangeLine('<c>一二&lt;三</c>四', 2)).toBe('<c>一二<br/>&lt;三</c><br/>四');
  expect(FriendPetUtil.richTxtChangeLine('一二三TA四', 4)).toBe('一二三<br/>TA四');
});
