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
  private counted = '';
  private drawn: BaseItemRenderData | null = null;
  private shown = 0;
  private motion: Tween | null = null;

  get count(): number {
    return this.shown;
  }
  set count(count: number) {
    this.shown = count;
    super.decorateNum(this.drawn && { ...this.drawn, num: Math.floor(count) });
  }

  /** Empty cells are dimmed. */
  override dataChanged(): void {
    super.dataChanged();
    this.node.opacity = this.data ? 255 : 90;
  }

  override decorateNum(renderData: BaseItemRenderData | null): void {
    const { type, code } = this.loader ?? {};
    const entity = `${type}/${code}`;
    const goal = renderData?.num ?? 0;
    this.motion?.stop();
    this.drawn = renderData;
    this.count = entity === this.counted ? Math.min(this.shown, goal) : 0;
    this.counted = entity;
    if (goal > this.count)
      this.motion = tween(this as CountingItem)
        .to(DURATION, { count: goal })
        .start();
  }

  protected override detach(): void {
    super.detach();
    this.motion?.stop();
    this.counted = '';
  }
}
