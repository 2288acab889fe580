/*
 * Fills the page of item cells and lists with sample items. It covers a short row of mixed types,
 * one large cell, a list to tick items in, costs, and a very long list. The tick list gets its own
 * copies of the items, since it adds selection state to them.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RuneLO } from '#config/tables/magical';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { createSampleItems } from '../../createSampleItems';

const { EEntityTypeHero, EEntityTypeMoney, EEntityTypeRune } = EEntityType_Common_Enum;
/**
 * The title in the layout of this page states the same limit in words.
 */
const MAX_SELECTED = 3;

@RefClass
export class CellsPage extends BaseView {
  override readonly skinName = 'gallery/prefabs/cellsPage';

  override updateView(): void {
    const items = createSampleItems();
    // Picks the first rune of level 3; without one, the code is undefined. The last entry needs at
    // least seven sample items.
    this.list('cells').dataProvider = [
      { type: EEntityTypeHero, code: 41000201, originData: { level: 68, starLevel: 7 } },
      { type: EEntityTypeRune, code: RuneLO.store.getValues().find(({ level }) => level === 3)?.code },
      items[6],
    ];
    this.component('large', BaseItem).data = items[1];
    this.list('costs').dataProvider = [
      { type: EEntityTypeMoney, code: 2, num: 1_286_000 },
      { type: EEntityTypeMoney, code: 1, num: 300 },
    ];
    this.fillSelectableItems();
    const cards = this.component('cards', ScrollerListComponent);
    // Repeats the same item objects in turn, so 10,000 entries take up little more than the array
    // itself.
    cards.dataProvider = Array.from({ length: 10_000 }, (_, i) => items[i % items.length]);
  }

  private list(name: string): ListView {
    return this.component(name, ListView);
  }

  private fillSelectableItems(): void {
    const selectableList = this.list('choices');
    selectableList.dataProvider = createSampleItems()
      .slice(5, 10)
      .map((item, index) => ({
        ...item,
        isSelect: index === 0,
        // Counts at the moment of the call. One item is ticked from the start, so two more can
        // follow; with three ticked, 3 < 3 fails and the message appears.
        canSelect: () => selectableList.getSelectedData().length < MAX_SELECTED,
        onCantSelect: () => PopMgr.Ins.show('已选满'),
      }));
  }
}
