import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { EntityActionType } from '#component/item/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { watchAmount } from '../../entity/keepers';
import { findWay, goThere } from './ResourceBarConfig';

declare module '#engine/layout/Parts' {
  interface Parts {
    ResourseBarItemComponent: ResourseBarItemComponent;
  }
}

export interface ResourceItem {
  readonly type: number;
  readonly code: number;
  /** How many are needed. */
  readonly num?: number;
  /** Offers the way to more, where there is one. */
  readonly hasWay?: boolean;
  /** What a tap does; without it the entity shows its details. */
  readonly clickFunc?: () => void;
}

/** How much the player has of one thing. */
@RefClass
export class ResourseBarItemComponent extends BaseItemRenderComponent<ResourceItem | null> {
  spriteIcon: GameSprite | null = null;
  labelNum: RichText | null = null;
  buttonAdd: GameButton | null = null;
  notEnoughColor = 0xff8a7a;

  private stopWatching = () => {};

  setData(item: ResourceItem): void {
    this.data = item;
  }

  override onLoad(): void {
    this.touchEnable = true;
  }

  override onEnable(): void {
    if (this.buttonAdd) this.listen(this.buttonAdd, BtnEventType.OnTouchTap, this.getMore);
    if (this.data) this.dataChanged();
  }

  override onDisable(): void {
    this.stopWatching();
  }

  override dataChanged(): void {
    this.stopWatching();
    const { data, spriteIcon, buttonAdd } = this;
    if (!data || !this.enabledInHierarchy) return;
    const { type, code, hasWay } = data;
    if (spriteIcon) spriteIcon.source = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '';
    if (buttonAdd) buttonAdd.node.active = hasWay === true && findWay(type, code) !== undefined;
    this.stopWatching = watchAmount(type, code, () => this.showAmount());
    this.showAmount();
  }

  override onTouch(): void {
    const { type = 0, code = 0, clickFunc } = this.data ?? {};
    if (clickFunc) clickFunc();
    else EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.showDetails(EntityActionType.Detial);
  }

  private showAmount(): void {
    const { data, labelNum } = this;
    if (!data || !labelNum) return;
    const owned = EntityDataLoader.Ins.getDataLoaderByTypeCode(data.type, data.code)?.hasNum ?? 0;
    const amount = NumberFormatUtils.formatNumStyle1(owned);
    const { num = 0 } = data;
    const shown = owned < num ? RichTextUtils.getColored(amount, this.notEnoughColor) : amount;
    labelNum.string = num > 0 ? `${shown}/${NumberFormatUtils.formatNumStyle1(num)}` : shown;
  }

  private getMore(): void {
    const way = this.data && findWay(this.data.type, this.data.code);
    if (way) goThere(way);
  }
}
