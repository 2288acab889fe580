import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityRecord, IEntityDataLoader, RewardList } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent } from '#engine/scroll/ScrollView';
import { RichText } from '#engine/text/RichText';
import { BtnEventType } from '#extension/component/GameButton';
import { GameSpine } from '#extension/component/GameSpine';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { ServerRewardList } from '../../entity/serverLists';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';
import { ResourseBarComponent } from '../resource/ResourseBarComponent';
import { RewardGrid } from './RewardGrid';

type Maybe<T> = T | null | undefined;

/** A second action for the reward view, such as drawing again. */
export interface MulConfig {
  /** Caption of the checkbox. If it is empty, there is no checkbox. */
  readonly toggleTag: string;
  getCost1(): Maybe<EntityRecord>;
  getCost2(): Maybe<EntityRecord>;
  /** Returns the caption of the first button. A button without a caption is hidden. */
  getTip1(): Maybe<string>;
  /** Returns the caption of the second button. A button without a caption is hidden. */
  getTip2(): Maybe<string>;
  confirmHandle(): void;
}

export interface RewardViewData {
  readonly entityList: RewardList;
  /** Added to the player's amounts when the view closes. */
  readonly serverReward?: ServerRewardList;
  readonly sweepTip?: string;
  readonly mulConfig?: MulConfig;
}

const SKIP_KEY = 'CommonRewardView';

/** Shows the rewards that the player has just received. Rewards that arrive while the view is open are added to it. */
@RefClass
export class CommonRewardView extends BaseView<RewardViewData> {
  static readonly DEFAULT_COUNTDOWN_TIME = 3;

  override readonly skinName = 'resources/prefabs/view/entites/common_reward_view';
  override openSound = AudioConfig.Reward;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  private mulConfig: MulConfig | undefined;
  /** Number of rewards that the view has already added from each reward list. */
  private readonly shownCounts = new Map<RewardList, number>();
  private readonly serverRewards = new Set<ServerRewardList>();
  private readonly presentedEntityKeys = new Set<string>();
  /** Name of the view that is presenting a new hero or toy. The other rewards wait until it closes. */
  private presentingView = '';
  private secondsLeft = 0;
  private countdownTimer = 0;

  /** Turns off the default animation: the backdrop and the rewards have their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  private get grid(): RewardGrid {
    return this.component('rewards', RewardGrid);
  }

  private get skipToggle(): Toggle {
    return this.component('skip_toggle', Toggle);
  }

  override init(root: Node): void {
    super.init(root);
    const { grid, skipToggle } = this;
    grid.onAppear = (loader) => this.presentEntity(loader);
    grid.onAllAppeared = () => this.onAllShown();
    grid.onScrolledBack = () => this.startCountdown();
    grid.node.on(ScrollEvent.Begin, () => this.startCountdown());
    skipToggle.node.on(TOGGLED_EVENT, () => UserCacheMgr.Ins.saveBaseTypeData(SKIP_KEY, skipToggle.isChecked));
  }

  override addEvents(): void {
    this.grid.reset();
    this.mulConfig = undefined;
    this.node('sweep_tip').active = false;
    this.onTap('bg', this.close);
    this.onTap('sure_btn', this.close);
    this.onTap('again_btn', this.runSecondAction);
    this.onTap('open_crystal_btn', this.openCrystalTower);
    this.listen(this.getButton('touch_layer'), BtnEventType.OnTouchStart, () => this.grid.showAll());
    this.listen(CommonModule.Ins, CommonModuleEventType.OndCommonRewardItemAdd, (_, [list]) => this.addRewards(list));
    this.listen(UIMgr.Ins, UIEventType.Close, this.onPresentationClosed);
    this.listen(UIMgr.Ins, UIEventType.OpenFail, this.onPresentationClosed);
  }

  /**
   * Shows rewards, or adds them if the view is already open. The buttons and the tip then stay the same, unless the new
   * data contains others.
   */
  override updateView({ entityList, serverReward, sweepTip, mulConfig = this.mulConfig }: RewardViewData): void {
    if (serverReward) this.serverRewards.add(serverReward);
    this.mulConfig = mulConfig;
    if (sweepTip) {
      this.component('sweep_tip_lb', RichText).string = sweepTip;
      this.node('sweep_tip').active = true;
    }
    this.node('open_crystal_btn').active = false;
    this.updateButtons();
    this.addRewards(entityList);
  }

  override show(): void {
    this.component('title_effect', GameSpine).play('ui_gongxihuode_1_01', false, true);
  }

  override onClose(): void {
    for (const reward of this.serverRewards) reward.handleClientReward();
    this.serverRewards.clear();
    this.shownCounts.clear();
    this.presentedEntityKeys.clear();
    // Keeps the rewards visible while the view fades out.
    this.grid.playing = false;
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.CloseCommonRewardView);
  }

  private addRewards(list: RewardList): void {
    const rewards = list.entites.slice(this.shownCounts.get(list));
    this.shownCounts.set(list, list.length);
    this.stopTimer(this.countdownTimer);
    this.label('countdown_lb').string = '';
    this.node('touch_layer').active = true;
    this.grid.add(rewards);
    if (this.skipToggle.isChecked) this.grid.showAll();
  }

  private updateButtons(): void {
    const { mulConfig } = this;
    const [firstCost, secondCost] = [mulConfig?.getCost1(), mulConfig?.getCost2()];
    this.showButton('sure_btn', mulConfig ? mulConfig.getTip1() : '确定', firstCost);
    this.showButton('again_btn', mulConfig?.getTip2(), secondCost);
    const costs = [firstCost, secondCost].filter((cost) => cost != null);
    this.node('resource_bar').active = costs.length > 0;
    this.component('resource_bar', ResourseBarComponent).setData({
      data: costs.map(({ type, code }) => [type, code, true]),
    });
    const toggleCaption = mulConfig?.toggleTag ?? '跳过动画';
    this.label('caption').string = toggleCaption;
    this.skipToggle.node.active = toggleCaption !== '';
    this.skipToggle.isChecked = UserCacheMgr.Ins.getData<boolean>(SKIP_KEY) === true;
  }

  private showButton(name: string, caption: Maybe<string>, cost: Maybe<EntityRecord>): void {
    const button = this.component(name, ColorCostBtnComponent);
    button.node.active = Boolean(caption);
    button.string = caption ?? '';
    button.cost = cost;
  }

  private onAllShown(): void {
    this.node('touch_layer').active = false;
    const hasCrystals = this.grid.loaders.some(isCrystal);
    this.node('open_crystal_btn').active = hasCrystals && CommonModule.Ins.isStateValid(Module.CrystalTower);
  }

  private startCountdown(): void {
    this.stopTimer(this.countdownTimer);
    if (this.grid.playing) return;
    this.secondsLeft = CommonRewardView.DEFAULT_COUNTDOWN_TIME;
    this.showSecondsLeft();
    this.countdownTimer = this.runEvery(1, () => {
      // The countdown pauses while another view, such as the details of a reward, is on top.
      if (UIMgr.Ins.getTopView(UILayerType.View) !== this) return;
      this.secondsLeft--;
      if (this.secondsLeft < 0) this.closeAutomatically();
      else this.showSecondsLeft();
    });
  }

  private showSecondsLeft(): void {
    this.label('countdown_lb').string = `${this.secondsLeft}秒后自动关闭`;
  }

  /**
   * Opens the view that presents a new hero or toy. Each hero or toy is presented only once while this view is open.
   */
  private presentEntity(loader: IEntityDataLoader): void {
    const { entity, introductionView } = loader;
    const key = entityKeyOf(loader);
    if (!introductionView || this.presentedEntityKeys.has(key) || !JumpMgr.Ins.hasTarget(introductionView)) return;
    this.presentedEntityKeys.add(key);
    this.presentingView = introductionView;
    this.grid.playing = !JumpMgr.Ins.jumpTo(introductionView, entity);
  }

  private onPresentationClosed(_type: UIEventType, [viewName]: [string]): void {
    if (!this.visible || viewName !== this.presentingView) return;
    // If every single reward was presented in a view of its own, there is nothing left to show.
    const rewardCount = this.grid.loaders.reduce((sum, { num }) => sum + num, 0);
    if (!this.mulConfig && rewardCount === this.presentedEntityKeys.size) this.close();
    else this.grid.playing = true;
  }

  private runSecondAction(): void {
    const { mulConfig } = this;
    this.close();
    mulConfig?.confirmHandle();
  }

  private openCrystalTower(): void {
    this.close();
    JumpMgr.Ins.jumpTo(Module.CrystalTower);
  }
}

const entityKeyOf = ({ type, code }: IEntityDataLoader): string => `${type}/${code}`;

const isCrystal = ({ type, code }: IEntityDataLoader): boolean =>
  type === Entity.EEntityTypeItem && ItemLO.get(code)?.type === Prop.EPropTypeCrystalTowerBox;
