import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { UnequalProgressBar } from '#component/widget/UnequalProgressBar';
import { ConfigMgr } from '#config/ConfigMgr';
import { type BossModuleId, type BossRow, bossHeroOf } from '#config/challenges/bosses';
import { toRecord } from '#config/schema/entities';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { nextWeek } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingSubType_Ranking_Enum } from '#proxy/RankingProto';
import { getOpeningHours } from '#rules/openingHours';
import { BattleMgr } from '../battle/BattleMgr';
import { FeatureNews } from '../common/atHome/FeatureNews';
import { CommonModule } from '../common/CommonModule';
import { showRulesAt } from '../common/help/helpHandler';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { heroLoaderOf, heroModelPathOf } from '../common/hero/heroDisplay';
import { createDailyOffer, openDailyPurchase } from '../common/offer/createDailyOffer';
import { priceOf } from '../common/offer/Offer';
import { BattleFormationComponent } from '../formation/teams/BattleFormationComponent';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import { RankModule } from '../social/rank/RankModule';
import { getDamageBarWidth, HERO_POSITION, PRESENT_LAYOUT } from './bossElements';
import { bossModuleOf } from './bossModules';
import { BOSS_TABS, bossTabOf } from './bossTabs';
import { ServerBossModule } from './ServerBossModule';
import { showBossModel } from './showBossModel';
import type { TrailBossRewardPackItemVo } from './TrailBossRewardPackItem';
import { TrialBossModule } from './TrialBossModule';
import { TrialBossType } from './types/TrialBossType';

export interface TrialBossMainViewVo {
  readonly module: BossModuleId;
}

const SHOWN_SKILLS = ['actSkill', 'posSkill1', 'posSkill2', 'posSkill3'] as const;

const uiPath = (name: string): string => `trial_boss/ui/${name}`;

/** Duration of scrolling the damage bar, in seconds. */
const SCROLL_SECONDS = 0.5;

/** Screen of the trial boss and the server boss, with a tab for each. */
@RefClass
export class TrialBossMainView extends BaseView<TrialBossMainViewVo> {
  override readonly skinName = 'trial_boss/prefabs/view/trial_boss_main_view';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override readonly hidesMenu = true;

  private _curModuleId: BossModuleId = Module.TrialBoss;
  private _countDownTimer = 0;

  private get module(): TrialBossModule | ServerBossModule {
    return bossModuleOf(this._curModuleId);
  }

  /**
   * Starts to listen for fights. The view keeps listening while it is closed, because a fight can arrive after the
   * player has closed it.
   */
  override init(root: Node): void {
    super.init(root);
    BattleMgr.Ins.addListener(TrialBossModule.Ins.battleType, this._onTrialBattleHandler, this);
    BattleMgr.Ins.addListener(ServerBossModule.Ins.battleType, this._onServerBattleHandler, this);
    this.component('route_tab_bar', TabBarComponent).onItemSelectCallback = (index) =>
      this.selectBoss(BOSS_TABS[index].module);
  }

  override onDestroy(): void {
    BattleMgr.Ins.removeListener(TrialBossModule.Ins.battleType, this._onTrialBattleHandler, this);
    BattleMgr.Ins.removeListener(ServerBossModule.Ins.battleType, this._onServerBattleHandler, this);
  }

  override addEvents(): void {
    this.onTap('btn_close', () => CommonModule.Ins.leaveMode(this));
    this.onTap('btn_help', (_, [button]) => showRulesAt(button.node, { moduleId: this._curModuleId }));
    this.onTap('btn_rank', () => this.openRanking('Rank'));
    this.onTap('btn_reward', () => this.openRanking('Reward'));
    this.onTap('challenge_trial_btn', this.challenge);
    this.onTap('challenge_server_btn', this.challenge);
    this.onTap('reward_pop_panel', this.hidePreview);
    for (const module of [TrialBossModule.Ins, ServerBossModule.Ins]) {
      this.listen(module, TrialBossType.InfoUpdate, () => module === this.module && this.runOnNextFrame(this.updateUI));
      BattleMgr.Ins.onViewShow(module.battleType);
      this.addCleanup(() => BattleMgr.Ins.onViewHide(module.battleType));
    }
    const { TeamUpdate, TeamUseUpdate } = BattleFormationModuleEventType;
    for (const type of [TeamUpdate, TeamUseUpdate] as const) {
      this.listen(BattleFormationModule.Ins, type, () => this.runOnNextFrame(this.showTeam));
    }
    this.showNotice(NoticeType.ServerBoss, 'challenge_server_btn');
  }

  override updateView({ module }: TrialBossMainViewVo): void {
    this._curModuleId = module;
    FeatureNews.Ins.onFeatureOpened(module);
    const tabs = this.component('route_tab_bar', TabBarComponent);
    tabs.currentIndex = BOSS_TABS.findIndex((tab) => tab.module === module);
    tabs.setData(
      BOSS_TABS.map(({ text, fontFixedColor, frame, icon, notice }, index) => {
        const background = uiPath(`ui/${frame}`);
        return { index, text, fontFixedColor, notice, icon: uiPath(icon), background, backgroundSelected: background };
      }),
    );
    this.updateUI();
  }

  /** Updates the whole screen for the boss of the selected tab. */
  updateUI(): void {
    const { nextBossHeading, background } = bossTabOf(this._curModuleId);
    const isFieldBoss = this._curModuleId === Module.TrialBoss;
    this.hidePreview();
    this.stopTimer(this._countDownTimer);
    this._countDownTimer = this.runEvery(1, this.showCountdown);
    this.showCountdown();
    this.sprite('bg_img').source = uiPath(background);
    this.label('next_boss_tip_lb').string = nextBossHeading;
    this.node('challenge_trial_btn').active = isFieldBoss;
    this.node('challenge_server_btn').active = !isFieldBoss;
    this.node('countdown_lb_0').active = isFieldBoss;
    this.node('countdown_lb_1').active = !isFieldBoss;
    this.component('battleFormationComponent', BattleFormationComponent).moduleId = this._curModuleId;
    this.showBoss(this.module.boss);
    this.showNextBoss(this.module.nextBoss);
    this.showPresents();
    this.showRank();
    this.showServerButton();
    this.updateFieldBossRedDot();
    this.showTeam();
  }

  _onTrialBattleHandler(_type: number, [uuid]: [uuid: string]): void {
    TrialBossModule.Ins.startFight(uuid);
  }

  _onServerBattleHandler(_type: number, [uuid]: [uuid: string]): void {
    ServerBossModule.Ins.startFight(uuid);
  }

  /** Shows the contents of a present. A tap anywhere hides them. */
  _onRewardPreClick(pack: TrailBossRewardPackItemVo | undefined, at: Node): void {
    if (!pack) return;
    this.node('reward_pop_panel').active = true;
    this.component('reward_pre_list', ListView).dataProvider = (pack.cfg.reward?.triples ?? []).map(toRecord);
    const bubble = this.node('reward_pop');
    const bubblePosition = at.toWorld(0, 110);
    const { x, y } = bubble.parent!.toLocal(bubblePosition.x, bubblePosition.y);
    bubble.setPosition(Math.max(-170, Math.min(170, x)), y);
  }

  private hidePreview(): void {
    this.node('reward_pop_panel').active = false;
  }

  private selectBoss(module: BossModuleId): void {
    if (UnlockMgr.Ins.checkPass(module, true).allow) this._curModuleId = module;
    this.updateView({ module: this._curModuleId });
  }

  private showCountdown(): void {
    const now = TimerManager.Ins.getServerTime(false);
    const text = (end: number) => formatClock(Math.ceil(end - now));
    const { from, until } = getOpeningHours(Module.TrialBoss, now) ?? { from: now, until: now };
    this.label('countdown_lb_0').string = from > now ? `${text(from)}后出现` : `${text(until)}后消失`;
    const { isGuildFighting } = ServerBossModule.Ins;
    this.label('countdown_lb_1').string = `${text(nextWeek(now))}${isGuildFighting ? '后消失' : '开启下一期'}`;
  }

  /** Shows the boss, or a placeholder if there is none today or the server hasn't answered yet. */
  private showBoss(boss: BossRow | undefined): void {
    const hero = bossHeroOf(boss);
    const model = this.component('model', HeroDynamicModel);
    model.node.opacity = hero ? 255 : 0;
    if (hero) showBossModel(model, hero);
    this.label('name_lb').string = hero ? heroLoaderOf({ code: hero.code }).name : '暂无首领';
    for (const [i, slot] of SHOWN_SKILLS.entries()) {
      const code = hero?.[slot] ?? 0;
      const cell = this.component(`skillItem_0${i + 1}`, SkillItemComponent);
      cell.node.active = code > 0;
      if (code > 0) cell.setData({ code });
    }
  }

  private showNextBoss(boss: BossRow | undefined): void {
    const hero = bossHeroOf(boss);
    this.node('next_one').active = hero !== undefined;
    if (!boss || !hero) return;
    this.sprite('next_one_avatar_img').replace(uiPath(`ui/${boss.bossAvatar}`));
    this.label('next_one_name_lb').string = heroLoaderOf({ code: hero.code }).name;
  }

  private showPresents(): void {
    const { targets, maxHurt } = this.module;
    const onTouch = (pack: TrailBossRewardPackItemVo, at: Node) => this._onRewardPreClick(pack, at);
    this.component('reward_pack_list', ListView).dataProvider = targets.map((cfg, index): TrailBossRewardPackItemVo => {
      return { cfg, index, module: this._curModuleId, isReceived: cfg.hurt <= maxHurt, onTouch };
    });
    this.label('damage_lb').string = NumberFormatUtils.formatNumStyle1(maxHurt);
    this.node('bend_full').active = maxHurt > 0;
    const bar = this.component('damage_pro_bar', UnequalProgressBar);
    const width = getDamageBarWidth(targets.length);
    this.component('damage_pro_bar', ProgressBar).totalLength = width;
    bar.sections = targets.map(({ hurt }) => hurt);
    bar.curValue = maxHurt;
    this.runAfterLayout(() => this.scrollDamageBar(width));
  }

  /** Scrolls to the end of the filled part if the damage bar is wider than the screen. */
  private scrollDamageBar(width: number): void {
    const barScroller = this.component('damage_pro_bar_scroll', ScrollView);
    const filledWidth = width * this.component('damage_pro_bar', ProgressBar).progress;
    const halfWidth = barScroller.node.width / 2;
    this.node('damage_pro_parent').width = width + PRESENT_LAYOUT.width / 2;
    this.node('striker').x = HERO_POSITION.x + Math.min(filledWidth, barScroller.node.width);
    if (filledWidth < halfWidth) return;
    if (filledWidth >= width - halfWidth) barScroller.scrollToRight(SCROLL_SECONDS);
    else barScroller.scrollToOffset(filledWidth - halfWidth, 0, SCROLL_SECONDS);
  }

  /** Shows the player's rank. Ignores the answer if another tab was selected meanwhile. */
  private showRank(): void {
    const requestedModuleId = this._curModuleId;
    const label = this.label('rank_lb');
    label.string = '';
    RankModule.Ins.getRankList(
      bossTabOf(requestedModuleId).ranking,
      RankingSubType_Ranking_Enum.Zero,
      0,
      ({ selfRank }) => {
        if (requestedModuleId !== this._curModuleId) return;
        const { rank = 0 } = selfRank ?? {};
        label.string = rank > 0 ? String(rank) : '未上榜';
      },
    );
  }

  private showServerButton(): void {
    const { info, nextAction: action, triesForSale } = ServerBossModule.Ins;
    const { times = 0 } = info ?? {};
    const button = this.component('challenge_server_btn', ColorCostBtnComponent);
    const isSpent = info !== undefined && times === 0;
    button.price = isSpent ? priceOf(createDailyOffer(triesForSale)) : [];
    const count = info ? ` ${times}/${ConfigMgr.getConstValue('ServerBossDailyChallengeCount')}` : '';
    button.string = isSpent ? '再次挑战' : `挑战${count}`;
    button.color = action === 'guildless' ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
  }

  /**
   * Updates the red dot of the trial boss. `NoticeType.trailBoss` can't be used for this, because it is also on for the
   * server boss.
   */
  private updateFieldBossRedDot(): void {
    const button = this.node('challenge_trial_btn');
    if (TrialBossModule.Ins.checkSeasonArenaRed()) NoticeMgr.Ins.addNoticeImg(button);
    else NoticeMgr.Ins.removeNoticeImg(button);
  }

  private showTeam(): void {
    const heroes = BattleFormationModule.Ins.getHeroes(BattleFormationModule.Ins.getTeamId(this._curModuleId));
    this.component('team_list', ListView).dataProvider = heroes.map((hero) => {
      return { type: Entity.EEntityTypeHero, code: hero.code, uuid: hero.uuid, originData: hero };
    });
    const [firstHero] = heroes;
    if (firstHero) this.component('striker', RoleSpine).source = heroModelPathOf(firstHero);
  }

  private challenge(): void {
    const { module } = this;
    const button = this._curModuleId === Module.TrialBoss ? 'challenge_trial_btn' : 'challenge_server_btn';
    const { nextAction: action, isFighting } = module;
    if (isFighting) return;
    if (action === 'fight') module.challenge(GameMgr.Ins.reconnectOnTimeout(this.lockButton(button)));
    else if (action === 'buy') openDailyPurchase(ServerBossModule.Ins.triesForSale);
    else if (action === 'unknown') module.fetch();
    else PopMgr.Ins.showReason(action === 'guildless' ? '加入联盟后才能挑战世界boss' : '现在没有首领出没');
  }

  private openRanking(page: 'Rank' | 'Reward'): void {
    const configName = `${bossTabOf(this._curModuleId).rankingConfigPrefix}${page}`;
    UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName });
  }
}
