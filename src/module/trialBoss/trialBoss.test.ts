import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { nextDay } from '#define/days';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { guildForUpdate } from '#sandbox/features/guild/guilds';
import { enter } from '#sandbox/features/guild/membership';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { codeOf } from '#test/harness/fights';
import { BattleMgr } from '../battle/BattleMgr';
import { trialBossInfo } from '../entrance/openInfos';
import { ServerBossModule } from './ServerBossModule';
import { TrialBossMainView } from './TrialBossMainView';
import { TrialBossModule } from './TrialBossModule';
import './result/TrialBossChallSuccView';
import './result/TrialBossNewRecordView';
import './TrailBossRewardPackItem';
import './TrialBossBattleShellView';

const PACK = ['shiba_flame', 'bulldog_wall', 'collie_star', 'corgi_cannon', 'retriever_sun'];

let play: FeatureHarness;

beforeEach(() => {
  play = createFeatureHarness((player) => {
    advanceToStage(player, 140);
    grant(player, [[1, 2, 1000], ...PACK.map((id) => [4, codeOf(id) + 11, 1] as const)]);
    const pack = heroesOf(player).slice(-PACK.length);
    for (const hero of heroesOf(player)) hero.pos = pack.indexOf(hero) + 1;
    for (const hero of pack) hero.level = 250;
    enter(player, guildForUpdate(player.world, 8));
  });
  BattleMgr.Ins.init(engine.root);
});
afterEach(() => play.end());

const open = async (module: Module.TrialBoss | Module.ServerBoss) => {
  UIMgr.Ins.open(TrialBossMainView, UILayerType.FullScreen, { module });
  await play.waitForLoading();
  play.step(1);
};
const textOf = (name: string) => UIMgr.Ins.getView(TrialBossMainView)!.getElm(name)!.getComponent(Label)!.string;

async function until(isSo: () => boolean): Promise<void> {
  for (let i = 0; i < 60 && !isSo(); i++) {
    await play.waitForLoading();
    play.step(0.25);
  }
  expect(isSo()).toBe(true);
}

const hasResult = () => ['TrialBossNewRecordView', 'TrialBossChallSuccView'].some((name) => UIMgr.Ins.isOpen(name));

/** Skips the next fight and waits for its result view. */
async function seeFight(type: Battle): Promise<void> {
  const scene = BattleMgr.Ins.sceneOf(type);
  await until(() => scene.battleUUID !== '');
  await until(() => {
    scene.skip();
    return hasResult();
  });
  play.step(1.5);
}

test('shows the new damage only after the player has seen the result of the fight', async () => {
  await open(Module.TrialBoss);
  expect([textOf('damage_lb'), NoticeMgr.Ins.isLit(NoticeType.trailBoss)]).toEqual(['0', true]);
  play.tap('challenge_trial_btn');
  play.tap('challenge_trial_btn');
  await play.waitForLoading();
  expect([UIMgr.Ins.isOpen('TrialBossBattleShellView'), TrialBossModule.Ins.info?.maxHurt ?? 0]).toEqual([true, 0]);
  await seeFight(Battle.EBattleTypeTrialBoss);
  expect(UIMgr.Ins.isOpen('TrialBossNewRecordView')).toBe(true);
  play.tap('touch_layer');
  await until(() => UIMgr.Ins.isOpen('TrialBossChallSuccView'));
  play.step(5);
  const { achieveNum } = TrialBossModule.Ins;
  expect([textOf('damage_lb'), play.find('box_num_lb').getComponent(Label)!.string]).toEqual(['0', String(achieveNum)]);
  play.tap('confirm_btn');
  play.step(1);
  const got = TrialBossModule.Ins.getShowRewardList().filter(({ isReceive }) => isReceive);
  expect([got.length, achieveNum > 0]).toEqual([achieveNum, true]);
  expect([TrialBossModule.Ins.battleUuid, UIMgr.Ins.isOpen('TrialBossBattleShellView')]).toEqual(['', false]);
  expect(textOf('damage_lb')).not.toBe('0');
});

test("shows today's rank in the list of challenges", async () => {
  const rank = async () => {
    trialBossInfo();
    await play.waitForLoading();
    return trialBossInfo().tip2;
  };
  TrialBossModule.Ins.challenge(() => {});
  await play.waitForLoading();
  expect(await rank()).toMatch(/^排名：\d+$/);
  play.clock.step((nextDay(play.player.now) - play.player.now) * 1000);
  play.network.server.tick();
  TrialBossModule.Ins.onUpdateData();
  expect(await rank()).toBe('未上榜');
});

test('plays a fight once if the player left the screen before it arrived', async () => {
  await open(Module.TrialBoss);
  play.tap('challenge_trial_btn');
  UIMgr.Ins.close(TrialBossMainView);
  await seeFight(Battle.EBattleTypeTrialBoss);
  expect(TrialBossModule.Ins.battleUuid).not.toBe('');
  expect(UIMgr.Ins.isOpen('TrialBossNewRecordView')).toBe(true);
});

test('allows three fights a day against the world boss, then sells more for diamonds', async () => {
  await open(Module.ServerBoss);
  expect(NoticeMgr.Ins.isLit(NoticeType.ServerBoss)).toBe(true);
  for (let i = 0; i < 3; i++) {
    ServerBossModule.Ins.challenge(() => {});
    await seeFight(Battle.EBattleTypeServerBoss);
    UIMgr.Ins.close('TrialBossNewRecordView');
    await until(() => UIMgr.Ins.isOpen('TrialBossChallSuccView'));
    UIMgr.Ins.close('TrialBossChallSuccView');
    play.step(0.5);
  }
  expect([ServerBossModule.Ins.info?.times ?? 0, ServerBossModule.Ins.step]).toEqual([0, 'buy']);
  play.tap('challenge_server_btn');
  await play.waitForLoading();
  expect(UIMgr.Ins.isOpen('CommonBuyTimesPanel')).toBe(true);
});
