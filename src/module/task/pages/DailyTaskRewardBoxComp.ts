import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { EntityActionType, itemLoaderOf } from '#component/item/entities';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSpine } from '#extension/component/GameSpine';
import type { OnEnd } from '#extension/socket/ProtoInfo';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DailyTaskRewardBoxComp: DailyTaskRewardBoxComp;
  }
}

/** Reward box above the progress bar. */
export interface DailyTaskRewardBoxCompVo {
  /** Points needed to open the box. */
  exp: number;
  rewards: readonly EntityTriple[];
  isOpened: boolean;
  canOpen: boolean;
  open(onEnd: OnEnd): void;
}

@RefClass
export class DailyTaskRewardBoxComp extends BaseItemRenderComponent<DailyTaskRewardBoxCompVo> {
  effectNode: GameSpine | null = null;
  baseItemNode: BaseItem | null = null;
  expLb: Label | null = null;
  redPoint: Node | null = null;
  tickImg: Node | null = null;

  override onLoad(): void {
    this.getComponent(GameButton)?.addListener(BtnEventType.OnTouchTap, this.openOrPreview, this);
  }

  override dataChanged(): void {
    const { exp, rewards, isOpened, canOpen } = this.data;
    if (this.baseItemNode) {
      this.baseItemNode.data = rewards.map(toRecord)[0] ?? null;
      this.baseItemNode.node.opacity = isOpened ? 120 : 255;
    }
    if (this.expLb) this.expLb.string = `${exp}`;
    if (this.redPoint) this.redPoint.active = canOpen;
    if (this.tickImg) this.tickImg.active = isOpened;
  }

  /** Opens the box, or shows its contents if it can't be opened. */
  private openOrPreview(): void {
    const { canOpen, open, rewards } = this.data;
    if (canOpen) open(this.getComponent(GameButton)!.lock());
    else itemLoaderOf(rewards.map(toRecord)[0])?.showDetails(EntityActionType.Brief, this.node.worldRect());
  }
}
