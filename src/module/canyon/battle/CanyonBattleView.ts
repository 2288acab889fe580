import { isFood } from '#config/food';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import {
  type CanyonLastestRewardInfo_Canyon_S2C as LatestReward,
  CanyonRewardType_Canyon_Enum as RewardType,
  CanyonStatusType_Canyon_Enum as Status,
} from '#proxy/CanyonProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { SReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleHUD } from '../../battle/scene/BattleHUD';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { CanyonEventType, CanyonModule } from '../CanyonModule';
import { CanyonProxy } from '../CanyonProxy';
import { CanyonFormationView } from '../formation/CanyonFormationView';
import { CanyonHeroBagView } from '../formation/CanyonHeroBagView';
import { CanyonBuffListView } from '../talents/CanyonBuffListView';
import './CanyonBattleTrialBossInfo';
import { createRewardIcon } from './createRewardIcon';

/** Buttons that collect rewards: field of the data, name of the button, type of the rewards. */
const REWARD_BUTTONS = [
  ['rewards', 'reward_btn', RewardType.Total],
  ['specialRewards', 'sq_btn', RewardType.Special],
] as const;
type RewardButton = (typeof REWARD_BUTTONS)[number];

/** Screen of the fights in the canyon. If a fight is already running, the screen continues to show it. */
@RefClass
export class CanyonBattleView extends BaseView {
  override readonly skinName = 'canyon/prefabs/view/canyon_battle_shell_view';
  override alwaysCache = true;
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override readonly hidesMenu = true;
  /** Rewards of the waves since the player last collected them. */
  private readonly uncollectedRewards: Record<RewardButton[0], Reward[]> = { rewards: [], specialRewards: [] };

  override addEvents(): void {
    const module = CanyonModule.Ins;
    this.onTap('back_btn', this.collectAndLeave);
    this.onTap('formation_btn', this.openFormation);
    this.onTap('pet_btn', () => UIMgr.Ins.openByName('FriendPetMainPanel', UILayerType.View));
    this.onTap('talent_btn', () => UIMgr.Ins.open(CanyonBuffListView, UILayerType.View));
    for (const rewardButton of REWARD_BUTTONS) this.onTap(rewardButton[1], () => this.collectRewards(rewardButton));
    this.listen(module, CanyonEventType.StageInfoUpdate, this.showStage);
    this.listen(module, CanyonEventType.HeroUpdate, this.updateReplaceHint);
    this.listen(module, CanyonEventType.BattleStart, this.updateReplaceHint);
    this.listen(module, CanyonEventType.ReceiveRewardsRResponse, this.showRewards);
    this.listen(module, CanyonEventType.BattleResultWin, this.onBattleWin);
  }

  override updateView(): void {
    for (const [name] of REWARD_BUTTONS) this.uncollectedRewards[name].length = 0;
    this.node('pet_btn').active = UnlockMgr.Ins.checkPass(Module.FriendPet).allow;
    this.showStage();
    this.updateReplaceHint();
    this.showRewards();
    this.onVisibleChange();
  }

  /** While the screen is hidden, a running fight continues without it. */
  override onVisibleChange(): void {
    const hud = this.visible && this.openingToken ? this.component('battle_scene', BattleHUD) : null;
    BattleMgr.Ins.sceneOf(Battle.EBattleTypeCanyon).setScreen(hud);
  }

  override onClose(): void {
    BattleMgr.Ins.sceneOf(Battle.EBattleTypeCanyon).setScreen(null);
  }

  /** Lets an icon for each kind of reward fly to its button, which then updates its number. */
  onBattleWin(_type: CanyonEventType, [reward, from]: [reward: LatestReward | undefined, from: Point]): void {
    for (const [name, button] of REWARD_BUTTONS) {
      const rewards = Array.from(reward?.[name]?.rewards ?? []);
      this.uncollectedRewards[name].push(...rewards);
      const [firstReward] = EntityDataLoader.Ins.getRewardList(rewards).entites;
      if (firstReward)
        createRewardIcon(firstReward.icon, from, this.node(button), this.root!, () => this.showRewards());
    }
  }

  private showStage(): void {
    this.label('stage_lb').string = `第${CanyonModule.Ins.stageInfo?.stageId ?? 1}波`;
  }

  /** Returns the rewards to be collected: those that the server has sent, or else those counted on this client. */
  private getUncollectedRewards(name: RewardButton[0]): readonly Reward[] {
    const serverRewards = CanyonModule.Ins.stageInfo?.[name];
    return serverRewards ? Array.from(serverRewards.rewards ?? []) : this.uncollectedRewards[name];
  }

  private showRewards(): void {
    const totalAmountOf = (rewards: readonly Reward[]) => rewards.reduce((total, { num = 0 }) => total + num, 0);
    const food = this.getUncollectedRewards('rewards').filter(({ type, code }) => isFood(type, code));
    this.label('reward_num_lb').string = NumberFormatUtils.formatNumStyle1(totalAmountOf(food));
    this.label('sq_num_lb').string = `X${totalAmountOf(this.getUncollectedRewards('specialRewards'))}`;
  }

  private updateReplaceHint(): void {
    const isBetweenWaves = CanyonModule.Ins.status === Status.NextFight;
    this.node('replace_hint').active = isBetweenWaves && CanyonModule.Ins.shouldReplaceHero;
  }

  /**
   * Opens the team editor between two waves. During a fight, opens a list with the remaining life of the heroes
   * instead.
   */
  private openFormation(): void {
    const isFighting = CanyonModule.Ins.status === Status.Fight;
    UIMgr.Ins.open(isFighting ? CanyonHeroBagView : CanyonFormationView, UILayerType.View);
  }

  /** Collects all rewards before the player leaves. */
  private collectAndLeave(): void {
    for (const rewardButton of REWARD_BUTTONS)
      if (this.getUncollectedRewards(rewardButton[0]).length) this.collectRewards(rewardButton);
    CanyonModule.Ins.openCanyonMainView();
  }

  /**
   * Collects the rewards of a button. Sends the request even if the client knows of no rewards, because the server may
   * have some.
   */
  private collectRewards([name, button, type]: RewardButton): void {
    this.uncollectedRewards[name].length = 0;
    CanyonProxy.Ins.ReceiveRewardsRequest({ type }, [], this.lockButton(button));
  }
}
