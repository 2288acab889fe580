import { afterEach, expect, test, vi } from 'vitest';
import { findEntityLoader } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import type { GameData } from '#core/game/gameData';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { changeEquip, equipsOf } from '#sandbox/features/gear/equips';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createSampleFight } from '#test/gallery/samples/battle';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../battle/BattleMgr';
import { CommonModule } from '../common/CommonModule';
import { HomeNotificationPriority, HomeNotifications } from '../common/HomeNotifications';
import { CampaignMenuState } from '../common/menuStates';
import { ServerRewardList } from '../entity/serverLists';
import { GuideModule, GuideModuleEventType } from '../guide/GuideModule';
import { HeroModule } from '../hero/HeroModule';
import { WalletModule } from '../wallet/WalletModule';
import { takeWaveReward } from './takeWaveReward';

/** Number of a stage with a boss but without a story. The bosses of earlier stages can come with a story. */
const BOSS_STAGE = 16;
const FIRST_BOSS_STAGE = 4;

let game: FeatureHarness;
afterEach(() => game.end());

const textOf = (name: string) => game.find(name).getComponent(Label)!.string;
const isShown = (name: string) => game.find(name).activeInHierarchy;
const getStage = () => campaignState(game.player).sectionId;

test('the victory over a boss is shown when no other view is open, and closes by itself', async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, BOSS_STAGE);
    for (const hero of heroesOf(player)) hero.level = 200;
  });
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  UIMgr.Ins.openByName('PlayerInfoPanel', UILayerType.View);
  await game.waitUntilOpen('PlayerInfoPanel');
  for (let i = 0; i < 1000 && getStage() === BOSS_STAGE; i++) game.step(0.25);
  game.step(1);
  await game.waitForLoading();
  expect(game.isOpen('HangupBattleResultView')).toBe(false);

  UIMgr.Ins.close('PlayerInfoPanel');
  await game.waitUntilOpen('HangupBattleResultView');
  expect(textOf('lb_cd')).toBe('2秒后自动关闭');
  await game.waitUntilOpen('HangupSectionPassView');
  expect(textOf('lb_tip')).toBe(`恭喜通关第${BOSS_STAGE}关`);
  game.step(2);
  expect(textOf('lb_cd')).toBe('0秒后自动关闭');
  game.step(1);
  game.step(0.5);
  expect([game.isOpen('HangupBattleResultView'), game.isOpen('HangupSectionPassView')]).toEqual([false, false]);
});

test('nothing covers the first fight against a boss, and the victory shows before all notifications that had to wait', async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, BOSS_STAGE);
    for (const hero of heroesOf(player)) hero.level = 200;
  });
  const notifications: string[] = [];
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.NewHero, () => {
    notifications.push(game.isOpen('HangupBattleResultView') ? 'too early' : `at stage ${getStage()}`);
    return true;
  });
  game.step(2);
  expect([notifications, HomeNotifications.Ins.isIdle]).toEqual([[], false]);
  await game.waitUntilOpen('HangupBattleResultView');
  expect(notifications).toEqual([]);
  await game.waitUntil('a notification is shown', () => notifications.length > 0);
  expect(notifications).toEqual([`at stage ${BOSS_STAGE + 1}`]);
});

test('after each defeat against a boss the guide gives one hint before other notifications, until the player wins', async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, BOSS_STAGE);
    summonerOf(player).level = 5;
    // Upgrades a piece of equipment, which tells the guide that the player already knows the equipment page.
    changeEquip(player, equipsOf(player, heroesOf(player)[0])[0], { level: 2, sectionLevel: 0 });
  });
  const notifications: unknown[] = [];
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  GuideModule.Ins.isSkip = false;
  GuideModule.Ins.addListener(GuideModuleEventType.StepStart, (_, [id]) => notifications.push(id));
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.Reward, () => notifications.push('a new level') > 0);
  await game.waitUntil('the player has lost the fight', () => notifications.length > 0);
  game.step(3);
  expect(notifications).toEqual([110]);
  while (notifications.at(-1) !== 301) {
    const { length } = notifications;
    GuideModule.Ins.skip();
    await game.waitUntil('another notification is shown', () => notifications.length > length);
  }
  expect(notifications, 'hints about a free position, gear, a helper and food').toEqual([
    110,
    'a new level',
    502,
    109,
    301,
  ]);
  await game.waitUntilOpen('GuideView');
  for (const hero of heroesOf(game.player)) hero.level = 200;
  await game.waitUntilOpen('HangupBattleResultView');
  expect([game.isOpen('GuideView'), notifications.length]).toEqual([false, 5]);
});

test('a tap closes the victory screen, except right after it has opened, when the tap was meant for the boss', async () => {
  game = createFeatureHarness();
  await game.waitUntilOpen('HangUpView');
  const battleVo = createSampleFight('boss');
  const victory = { sectionID: BOSS_STAGE, round: 1, uuid: battleVo.uuid, battleVo };
  UIMgr.Ins.openByName('HangupBattleResultView', UILayerType.View, victory);
  await game.waitUntilOpen('HangupSectionPassView');
  pointer.down(0, 0);
  pointer.up(0, 0);
  expect(game.isOpen('HangupBattleResultView')).toBe(true);
  game.tap('win');
  game.step(0.5);
  expect([game.isOpen('HangupBattleResultView'), game.isOpen('HangupSectionPassView')]).toEqual([false, false]);
});

test('an absence of hours is reported once and pays once', async () => {
  game = createFeatureHarness((player) => {
    for (const hero of heroesOf(player)) hero.level = 20;
    campaignState(player).reportedDt -= 5 * HOUR;
  });
  const getFood = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
  await game.waitUntilOpen('HangupBattleOfflineRewardView');
  const passedStages = getStage() - 1;
  expect(passedStages).toBeGreaterThan(1);
  expect([textOf('lb_level1'), textOf('lb_level2'), textOf('lb_desc2')]).toEqual([
    '第1关',
    `第${1 + passedStages}关`,
    `闯关进度：${passedStages}`,
  ]);
  const foodBefore = getFood();
  expect(foodBefore).toBeGreaterThan(0);

  // The marshal's ride takes some seconds. The rewards are shown after it.
  game.step(3);
  expect(isShown('gp_reward')).toBe(false);
  for (let i = 0; i < 20; i++) game.step(0.25);
  expect(isShown('gp_reward')).toBe(true);
  game.tap('blueButton');
  game.step(0.5);
  expect(game.isOpen('HangupBattleOfflineRewardView')).toBe(false);

  game.network.breakConnections();
  game.connect();
  LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([(data: GameData) => CommonModule.Ins.updateModuleData(data)]);
  game.step(1);
  await game.waitForLoading();
  expect([game.isOpen('HangupBattleOfflineRewardView'), getFood()]).toEqual([false, foodBefore]);
});

test.each(['a tap', 'a lost animation'])(
  "%s ends the marshal's ride, and the panel with rewards stays hidden if there are none",
  async (cause) => {
    game = createFeatureHarness((player) => advanceToStage(player, 20));
    await game.waitUntilOpen('HangUpView');
    const originalFiles = assets.files;
    const isMissing = (url: string) => cause === 'a lost animation' && url.includes('LXCG_01');
    assets.cache.removeUnused(0);
    assets.files = {
      bytes: (url) => (isMissing(url) ? Promise.reject(new Error('File not found')) : originalFiles.bytes(url)),
      image: (url) => originalFiles.image(url),
    };
    UIMgr.Ins.openByName('HangupBattleOfflineRewardView', UILayerType.View, { s2c: { sectionId: 3 } });
    await game.waitUntilOpen('HangupBattleOfflineRewardView');
    if (cause === 'a tap') game.tap('skip');
    expect([textOf('lb_level1'), textOf('lb_level2')]).toEqual(['第17关', '第20关']);
    expect([isShown('blueButton'), isShown('gp_reward')]).toEqual([true, false]);
  },
);

test('a player who opens another page just before the story of the first boss sees the boss after the story', async () => {
  game = createFeatureHarness((player) => advanceToStage(player, FIRST_BOSS_STAGE));
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  await game.waitUntil('the story is loading or open', () => UIMgr.Ins.loadingCount > 0 || game.isOpen('StoryView'));
  CommonModule.Ins.switchMainState(Module.Hero);
  UIMgr.Ins.openByName('PlayerInfoPanel', UILayerType.View);
  await game.waitUntilOpen('StoryView');
  game.step(2);
  expect(CampaignMenuState.isShown).toBe(false);
  UIMgr.Ins.close('StoryView');
  expect([CampaignMenuState.isShown, game.isOpen('PlayerInfoPanel')]).toEqual([true, false]);
  await game.waitUntilOpen('BattleBossTipView');
});

test('a player who missed the first boss sees the story before the next fight that they watch', async () => {
  game = createFeatureHarness((player) => advanceToStage(player, FIRST_BOSS_STAGE + 1));
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('StoryView');
  expect(getStage()).toBe(FIRST_BOSS_STAGE + 1);
});

test('a new hero is not announced if it has joined the team before its announcement', async () => {
  game = createFeatureHarness();
  await game.waitUntilOpen('HangUpView');
  const teamHeroCode = HeroModule.Ins.getOnPosHerosInfo()[0].code ?? 0;
  const newHeroCode = HeroLO.store.find(({ subType }) => !HeroModule.Ins.hasHeroBySubType(subType))!.code;
  const announcements: (() => boolean)[] = [];
  vi.spyOn(HomeNotifications.Ins, 'enqueue').mockImplementation((order, announce) => {
    if (order === HomeNotificationPriority.NewHero) announcements.push(announce);
  });
  const reward = new ServerRewardList();
  for (const code of [teamHeroCode, newHeroCode])
    reward.rewardList.addEntity(findEntityLoader({ type: 4, code, num: 1 })!);
  takeWaveReward(reward);
  expect(announcements.map((announce) => announce())).toEqual([false, true]);
  vi.restoreAllMocks();
});
