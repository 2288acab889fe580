import { toRecord } from '#config/schema/entities';
import type { ChampionLO } from '#config/tables/challenge';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { Json } from '#extension/collection/Json';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { CommonRewardPreviewView } from '../../common/reward/CommonRewardPreviewView';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ChampionModule, ChampionModuleEventType } from '../ChampionModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TowerChest: TowerChest;
  }
}

/** Pixels by which the chest rises when it can be opened. */
const FLOAT_HEIGHT = 10;
/** Seconds in which the chest rises. */
const RISE_TIME = 0.7;

/** Chest on top of a tower. */
@RefClass
export class TowerChest extends BaseComponent {
  rewardBoxImg: GameSprite | null = null;
  /** Effect behind the chest, shown while the chest can be opened. */
  boxEffect1: Node | null = null;
  /** Effect that is shown until the chest has been opened. */
  boxEffect2: Node | null = null;
  private topFloor: ChampionLO | undefined;
  private floatTween: Tween | null = null;

  /** Top floor of the chest's tower. */
  get cfg(): ChampionLO | undefined {
    return this.topFloor;
  }

  set cfg(floor: ChampionLO | undefined) {
    this.topFloor = floor;
    this.refresh();
  }

  override onEnable(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.onTap);
    this.listen(ChampionModule.Ins, ChampionModuleEventType.ChampionInfoUpdate, this.refresh);
    this.refresh();
  }

  override onDisable(): void {
    this.floatTween?.stop();
  }

  private get canOpen(): boolean {
    const [, currentTopFloorId] = ChampionModule.Ins.tower;
    return this.topFloor?.id === currentTopFloorId && ChampionModule.Ins.checkCurLayerCanGet();
  }

  private get isOpen(): boolean {
    return this.topFloor !== undefined && ChampionModule.Ins.isRewardReveiced(this.topFloor.id);
  }

  private refresh(): void {
    const { canOpen, isOpen, rewardBoxImg } = this;
    if (this.boxEffect1) this.boxEffect1.active = canOpen;
    if (this.boxEffect2) this.boxEffect2.active = !isOpen;
    rewardBoxImg?.replace(`champion/ui/mainView/${isOpen ? 'pata_icon_baoxiangkai' : 'pata_icon_baoxiangguan'}`);
    this.setFloating(canOpen);
  }

  private setFloating(isFloating: boolean): void {
    const node = this.rewardBoxImg?.node;
    if (!node || isFloating === (this.floatTween?.isRunning ?? false)) return;
    this.floatTween?.stop();
    node.y = 0;
    if (!isFloating) return;
    const floatAnimation = tween(node)
      .to(RISE_TIME, { y: FLOAT_HEIGHT }, { easing: 'inOutSine' })
      .to(RISE_TIME, { y: 0 }, { easing: 'inOutSine' });
    this.floatTween = tween(node).repeatForever(floatAnimation).start();
  }

  private onTap(): void {
    if (this.canOpen) ChampionModule.Ins.openChest();
    else if (this.isOpen) PopMgr.Ins.addMidMsg('已领取');
    else {
      const entities = (Json.parse(this.topFloor?.achievementReward) ?? []).map(toRecord);
      const entityList = EntityDataLoader.Ins.getRewardList(entities);
      UIMgr.Ins.open(CommonRewardPreviewView, UILayerType.View, { entityList });
    }
  }
}
