import { BaseItem } from '#component/item/BaseItem';
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CountingItem: CountingItem;
  }
}

/** Seconds in which the number counts up. */
const DURATION = 0.7;

/** An item cell whose number counts up to the current amount. */
@RefClass
export class CountingItem extends BaseItem {
  /** Type and code of the item that is shown. */
  private countedEntity = '';
  private renderData: BaseItemRenderData | null = null;
  private shownCount = 0;
  private countAnimation: Tween | null = null;

  get count(): number {
    return this.shownCount;
  }
  set count(count: number) {
    this.shownCount = count;
    super.decorateNum(this.renderData && { ...this.renderData, num: Math.floor(count) });
  }

  /** Updates the cell, and dims it if it is empty. */
  override dataChanged(): void {
    super.dataChanged();
    this.node.opacity = this.data ? 255 : 90;
  }

  override decorateNum(renderData: BaseItemRenderData | null): void {
    const { type, code } = this.loader ?? {};
    const entity = `${type}/${code}`;
    const goal = renderData?.num ?? 0;
    this.countAnimation?.stop();
    this.renderData = renderData;
    this.count = entity === this.countedEntity ? Math.min(this.shownCount, goal) : 0;
    this.countedEntity = entity;
    if (goal > this.count)
      this.countAnimation = tween(this as CountingItem)
        .to(DURATION, { count: goal })
        .start();
  }

  protected override detach(): void {
    super.detach();
    this.countAnimation?.stop();
    this.countedEntity = '';
  }
}
