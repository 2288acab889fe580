/*
 * Shows a bag whose contents are narrowed by a tab for the kind and a tab for the quality. A
 * choice in either tab bar leads to `showThings`, which refills the list and selects its first
 * thing; `showDetails` then describes the selected thing, as it also does after a touch on the
 * list. The list and its selection are two components of the same node, `things`.
 */
import { BaseItem } from '#component/item/BaseItem';
import { itemLoaderOf } from '#component/item/entities';
import { ListEvent } from '#component/list/ListEvent';
import { ListSelectComponent } from '#component/list/ListSelectComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { EntityRecord } from '#config/schema/entities';
import { BaseView } from '#core/view/BaseView';
import { COLOR_2_FONT_COLOR } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';

const kinds = ['材料', '礼包', '碎片', '玩具', '符文', '神器'];
const menu = [
  ['狗将', 'hero'],
  ['装备', 'equip'],
  ['冒险', 'adventure'],
  ['水晶塔', 'tower'],
  ['背包', 'bag'],
];

/** Any quality. */
const all = 0;

@RefClass
export class BackpackView extends BaseView<EntityRecord[]> {
  override skinName = 'gallery/prefabs/backpackView';
  private things: EntityRecord[] = [];

  override addEvents(): void {
    this.tabs('tabs').onItemSelectCallback = () => this.showThings();
    this.tabs('qualities').onItemSelectCallback = () => this.showThings();
    const { node } = this.choice;
    node.on(ListEvent.ListItemTouched, this.showDetails, this);
    // Takes the listener off with the same function and target with which it was added, or it
    // would stay registered.
    this.own(() => node.off(ListEvent.ListItemTouched, this.showDetails, this));
  }

  override updateView(things: EntityRecord[]): void {
    // Must be stored before the tab bars are set, because their callback filters this field.
    this.things = things;
    this.label('lb_food').string = '128.6万';
    this.label('lb_diamond').string = '3260';
    this.tabs('tabs').setData(kinds.map((text, index) => ({ index, text })));
    this.tabs('tabs').setIndex(0, false);
    this.tabs('qualities').setData([
      { index: all, text: '全部' },
      ...[0, 1, 2, 3, 4, 5].map((lamp) => ({ index: lamp + 1, icon: `resources/ui/bag/beibao_btn_pinzhi_${lamp}` })),
    ]);
    this.tabs('menu_tabs').setData(
      menu.map(([text, icon], index) => ({ index, text, icon: `resources/ui/common/menu/icon_${icon}` })),
    );
    this.tabs('menu_tabs').setIndex(4);
    // Comes last, when all tab bars have their data: the first filling of the list depends on the
    // callback, as `updateView` doesn't call `showThings` itself.
    this.tabs('qualities').setIndex(all);
  }

  private tabs(name: string): TabBarComponent {
    return this.part(name, TabBarComponent);
  }

  private get list(): ScrollerListComponent {
    return this.part('things', ScrollerListComponent);
  }

  private get choice(): ListSelectComponent {
    return this.part('things', ListSelectComponent);
  }

  private showThings(): void {
    const quality = this.tabs('qualities').currentIndex;
    const isMaterial = this.tabs('tabs').currentIndex === 0;
    // A thing without a loader appears only under `all`.
    const shown = this.things.filter((thing) => quality === all || itemLoaderOf(thing)?.color === quality);
    this.list.hasPlayAnimation = false;
    this.list.scrollToIndex(0);
    // Only the first kind has sample things; the other tabs show an empty bag.
    this.list.dataProvider = isMaterial ? shown : [];
    this.choice.setItemSelect(0, true);
    // Updates the details even if nothing is left to select, so they don't keep describing a thing
    // that the filter has removed.
    this.showDetails();
  }

  private showDetails(): void {
    // With an empty selection `thing` is undefined, and the details are hidden.
    const [thing] = this.choice.getSelectedData() as EntityRecord[];
    const loader = thing && EntityDataLoader.Ins.getDataLoader(thing);
    this.getElm('details')!.active = !!loader;
    if (!loader) return;
    const cell = this.part('chosen_thing', BaseItem);
    cell.isShowNumLabel = false;
    cell.loader = loader;
    this.label('lb_name').string = loader.name;
    // Drops the leading character and reads the rest as hexadecimal: '#ff8800' would become
    // 0xff8800.
    this.label('lb_name').color = Number.parseInt(COLOR_2_FONT_COLOR[loader.color].slice(1), 16);
    this.label('lb_owned').string = `拥有${thing.num}个`;
    this.label('lb_text').string = loader.desc;
  }
}
