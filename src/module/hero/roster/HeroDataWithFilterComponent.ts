/*
 * Limits how many heroes can be chosen in a list and passes the entry on to the card that shows
 * the hero. A tap on an unselected hero counts the selected entries of the surrounding list, so
 * the limit follows the list's data and no separate counter has to be kept.
 */
import type { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { isSelected, type Selectable } from '#component/list/selection';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { HeroCard } from './HeroDataComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroDataWithFilterComponent: HeroDataWithFilterComponent;
  }
}

/** A hero in a list from which the player can choose up to `maxSelectNum` heroes. */
@RefClass
export class HeroDataWithFilterComponent extends ListItemRenderComponent<HeroCard & Selectable> {
  maxSelectNum = 1;
  private card: BaseItemRenderComponent | null = null;

  /** The component that shows the hero. */
  set itemDataComponent(card: BaseItemRenderComponent | null) {
    this.card = card;
    // The card and the data may arrive in either order; dataChanged covers the other case.
    if (card && this.data) card.data = this.data;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.card) this.card.data = this.data;
  }

  override onTouch(): void {
    // A selected hero passes even at the limit, so a full selection never blocks a tap on it.
    if (isSelected(this.data) || this.countSelected() < this.maxSelectNum) super.onTouch();
    else PopMgr.Ins.showReason(`最多选择${this.maxSelectNum}只狗将`);
  }

  private countSelected(): number {
    for (let { parent } = this.node; parent; parent = parent.parent) {
      const list = parent.getComponent(ListView) ?? parent.getComponent(ScrollerListComponent);
      if (list) return list.dataProvider.filter(isSelected).length;
    }
    // Outside a list, nothing counts as selected.
    return 0;
  }
}
