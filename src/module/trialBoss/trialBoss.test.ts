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
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unitCodeOf } from '#test/harness/fights';
import { BattleMgr } from '../battle/BattleMgr';
import { trialBossInfo } from '../entrance/openInfos';
import { ServerBossModule } from './ServerBossModule';
import { TrialBossMainView } from './TrialBossMainView';
import { TrialBossModule } from './TrialBossModule';
import './result/TrialBossChallSuccView';
import './result/TrialBossNewRecordView';
import './TrailBossRewardPackItem';
import './TrialBossBattleShellView';

const TEAM_IDS = ['shiba_flame', 'bulldog_wall', 'collie_star', 'corgi_cannon', 'retriever_sun'];

let harness: FeatureHarness;

beforeEach(() => {
  harness = createFeatureHarness((player) => {
    advanceToStage(player, 140);
    grant(player, [[1, 2, 1000], ...TEAM_IDS.map((id) => [4, unitCodeOf(id) + 11, 1] as const)]);
    const team = heroesOf(player).slice(-TEAM_IDS.length);
    for (const hero of heroesOf(player)) hero.pos = team.indexOf(hero) + 1;
    for (const hero of team) hero.level = 250;
    joinGuild(player, getGuildForUpdate(player.world, 8));
  });
  BattleMgr.Ins.init(engine.root);
});
afterEach(() => harness.end());

const openBossScreen = async (module: Module.TrialBoss | Module.ServerBoss) => {
  UIMgr.Ins.open(TrialBossMainView, UILayerType.FullScreen, { module });
  await harness.waitForLoading();
  harness.step(1);
};
const labelTextOf = (name: string) => UIMgr.Ins.getView(TrialBossMainView)!.node(name).getComponent(Label)!.string;

async function waitUntil(condition: () => boolean): Promise<void> {
  for (let i = 0; i < 60 && !condition(); i++) {
    await harness.waitForLoading();
    harness.step(0.25);
  }
  expect(condition()).toBe(true);
}

const isResultOpen = () => ['TrialBossNewRecordView', 'TrialBossChallSuccView'].some((name) => UIMgr.Ins.isOpen(name));

/** Skips the next fight and waits for its result view. */
async function skipFight(type: Battle): Promise<void> {
  const scene = BattleMgr.Ins.sceneOf(type);
  await waitUntil(() => scene.battleUUID !== '');
  await waitUntil(() => {
    scene.skip();
    return isResultOpen();
  });
  harness.step(1.5);
}

test('shows the new damage only after the player has seen the result of the fight', async () => {
  await openBossScreen(Module.TrialBoss);
  expect([labelTextOf('damage_lb'), NoticeMgr.Ins.hasRedDot(NoticeType.trailBoss)]).toEqual(['0', true]);
  harness.tap('challenge_trial_btn');
  harness.tap('challenge_trial_btn');
  await harness.waitForLoading();
  expect([UIMgr.Ins.isOpen('TrialBossBattleShellView'), TrialBossModule.Ins.info?.maxHurt ?? 0]).toEqual([true, 0]);
  await skipFight(Battle.EBattleTypeTrialBoss);
  expect(UIMgr.Ins.isOpen('TrialBossNewRecordView')).toBe(true);
  harness.tap('touch_layer');
  await waitUntil(() => UIMgr.Ins.isOpen('TrialBossChallSuccView'));
  harness.step(5);
  const { achieveNum } = TrialBossModule.Ins;
  expect([labelTextOf('damage_lb'), harness.find('box_num_lb').getComponent(Label)!.string]).toEqual([
    '0',
    String(achieveNum),
  ]);
  harness.tap('confirm_btn');
  harness.step(1);
  const receivedRewards = TrialBossModule.Ins.getShowRewardList().filter(({ isReceive }) => isReceive);
  expect([receivedRewards.length, achieveNum > 0]).toEqual([achieveNum, true]);
  expect([TrialBossModule.Ins.battleUuid, UIMgr.Ins.isOpen('TrialBossBattleShellView')]).toEqual(['', false]);
  expect(labelTextOf('damage_lb')).not.toBe('0');
});

test("shows today's rank in the list of challenges", async () => {
  const fetchRankText = async () => {
    trialBossInfo();
    await harness.waitForLoading();
    return trialBossInfo().tip2;
  };
  TrialBossModule.Ins.challenge(() => {});
  await harness.waitForLoading();
  expect(await fetchRankText()).toMatch(/^排名：\d+$/);
  harness.clock.step((nextDay(harness.player.now) - harness.player.now) * 1000);
  harness.network.server.tick();
  TrialBossModule.Ins.onUpdateData();
  expect(await fetchRankText()).toBe('未上榜');
});

test('plays a requested fight even if the player has closed the boss screen before the fight arrives', async () => {
  await openBossScreen(Module.TrialBoss);
  harness.tap('challenge_trial_btn');
  UIMgr.Ins.close(TrialBossMainView);
  await skipFight(Battle.EBattleTypeTrialBoss);
  expect(TrialBossModule.Ins.battleUuid).not.toBe('');
  expect(UIMgr.Ins.isOpen('TrialBossNewRecordView')).toBe(true);
});

test('allows three fights a day against the world boss, then sells more for diamonds', async () => {
  await openBossScreen(Module.ServerBoss);
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.ServerBoss)).toBe(true);
  for (let i = 0; i < 3; i++) {
    ServerBossModule.Ins.challenge(() => {});
    await skipFight(Battle.EBattleTypeServerBoss);
    UIMgr.Ins.close('TrialBossNewRecordView');
    await waitUntil(() => UIMgr.Ins.isOpen('TrialBossChallSuccView'));
    UIMgr.Ins.close('TrialBossChallSuccView');
    harness.step(0.5);
  }
  expect([ServerBossModule.Ins.info?.times ?? 0, ServerBossModule.Ins.nextAction]).toEqual([0, 'buy']);
  harness.tap('challenge_server_btn');
  await harness.waitForLoading();
  expect(UIMgr.Ins.isOpen('CommonBuyTimesPanel')).toBe(true);
});
