import { BaseItem } from '#component/item/BaseItem';
import { EntityActionType } from '#component/item/entities';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { FOOD } from '#config/food';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { nameColor } from '../common/nameColor';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { type BagEntry, canCombineFragments, entryKeyOf, entryRecordOf, isUsable } from './BagItem';
import { BagModule, BagModuleEventType } from './BagModule';
import { BAG_ITEM_TYPE, type BagSelecter } from './BagSelecter';
import { ItemVo } from './ItemVo';
import { openItemUse } from './openItemUse';
import { selecters } from './selecters';

/** View that takes several runes apart at once. */
const RESOLVE_VIEW = 'RuneAllReSolveView';

/** Shows everything that the player owns, sorted into tabs. */
@RefClass
export class BagView extends BaseView {
  override readonly skinName = 'bag/prefabs/view/bag_view';
  private selecter: BagSelecter = selecters[0];
  /** Quality that the list shows; 0 for all. */
  private qualityFilter = 0;
  private selectIndex = 0;
  private entries: BagEntry[] = [];

  private get list(): ScrollerListComponent {
    return this.component('list_items', ScrollerListComponent);
  }

  private get selected(): BagEntry | undefined {
    return this.entries[this.selectIndex];
  }

  getCurTagIndex(): BAG_ITEM_TYPE {
    return this.selecter.type;
  }

  override addEvents(): void {
    this.onRowTap('list_items', this.onItemTap);
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.updateList);
    this.onTap('btn_use', this.useSelectedEntry);
    this.onTap('btn_detail', this.showDetails);
    this.onTap('btn_resolve', () => JumpMgr.Ins.jumpTo(RESOLVE_VIEW));
    for (const selecter of selecters)
      this.addCleanup(NoticeMgr.Ins.registerCB(selecter.notice, selecter.hasUsableEntry, selecter));
  }

  override updateView(): void {
    const { EEntityTypeMoney: money } = Entity;
    this.component('resource_bar', ResourseBarComponent).setData({
      data: [
        [...FOOD, true],
        [money, Money.EPropertyTypeDiamond, true],
      ],
    });
    const tabs = this.component('tabs', TabBarComponent);
    tabs.onItemSelectCallback = (type) => this.onTabTap(type);
    const visibleTabs = selecters.filter(({ isShown }) => isShown);
    tabs.setData(visibleTabs.map(({ type, desc, notice }) => ({ index: type, text: desc, notice })));
    tabs.setIndex(this.selecter.type);
  }

  /** Lists the entries that match the chosen tab and filter. */
  updateList(): void {
    const { selecter, qualityFilter } = this;
    const { filterFunc } = selecter.filterConfig;
    const infos = selecter.getAllInfo().filter((info) => filterFunc(qualityFilter, info));
    infos.sort(selecter.sorters[0].sortFunc);
    // Keeps the same entry selected, even if its position in the list has changed.
    const key = this.selected && entryKeyOf(this.selected.info);
    const index = infos.findIndex((info) => entryKeyOf(info) === key);
    if (index >= 0) this.selectIndex = index;
    this.entries = infos.map((info) => ({ ...entryRecordOf(info), info, isChoose: false, itemType: selecter.type }));
    this.selectIndex = Math.max(0, Math.min(this.selectIndex, this.entries.length - 1));
    if (this.selected) this.selected.isChoose = true;
    this.list.dataProvider = this.entries;
    NoticeMgr.Ins.updateNotice(selecters.map(({ notice }) => notice));
    this.label('lb_capacity').string = `共 ${infos.length} 种`;
    this.showSelectedEntry();
  }

  private onTabTap(type: BAG_ITEM_TYPE): void {
    this.selecter = selecters.find((selecter) => selecter.type === type) ?? this.selecter;
    this.node('btn_resolve').active = type === BAG_ITEM_TYPE.RUNE && JumpMgr.Ins.hasTarget(RESOLVE_VIEW);
    const filters = this.component('filter_tabs', TabBarComponent);
    filters.onItemSelectCallback = (key) => this.onFilterTap(key);
    filters.setData(
      this.selecter.filterConfig.data.map(({ key, icon, chosenImg }) => ({ index: key, icon, foreground: chosenImg })),
    );
    filters.setIndex(0);
    this.list.hasPlayAnimation = false;
  }

  private onFilterTap(key: number): void {
    this.qualityFilter = key;
    this.selectIndex = 0;
    this.entries = [];
    this.list.scrollToIndex(0);
    this.updateList();
  }

  private onItemTap({ info }: BagEntry): void {
    const index = this.entries.findIndex((entry) => entryKeyOf(entry.info) === entryKeyOf(info));
    if (index < 0) return;
    this.setChosen(this.selectIndex, false);
    this.selectIndex = index;
    this.setChosen(index, true);
    this.showSelectedEntry();
  }

  private setChosen(index: number, isChoose: boolean): void {
    const entry = this.entries[index];
    if (!entry) return;
    entry.isChoose = isChoose;
    this.list.updateItem(index, entry);
  }

  private showSelectedEntry(): void {
    const { selected } = this;
    const loader = selected && EntityDataLoader.Ins.getDataLoader(selected);
    this.node('details').active = loader !== undefined;
    if (!loader) return;
    this.component('chosen_item', BaseItem).loader = loader;
    this.label('lb_name').string = loader.name;
    this.label('lb_name').color = nameColor(loader.color);
    this.label('lb_owned').string = `拥有${NumberFormatUtils.formatNumStyle1(loader.num)}个`;
    this.label('lb_desc').string = loader.desc;
    const useType = selected.info instanceof ItemVo ? selected.info.config?.useType : undefined;
    const canUse = (this.selecter.showUseBtn() && Boolean(useType)) || canCombineFragments(selected.info);
    this.node('btn_detail').active = !canUse;
    const button = this.component('btn_use', CommonButtonComponent);
    button.node.active = canUse;
    button.string = useType === Use.Compound ? '合成' : '使用';
    this.component('btn_use', GrayEffect).enabled = !isUsable(selected.info);
  }

  private useSelectedEntry(): void {
    const itemInfo = this.selected?.info;
    if (!(itemInfo instanceof ItemVo)) return;
    if (isUsable(itemInfo)) openItemUse(itemInfo);
    else
      PopMgr.Ins.showReason(EntityDataLoader.Ins.getDataLoader(entryRecordOf(itemInfo))?.canUsedTips() || '碎片不足');
  }

  private showDetails(): void {
    const loader = this.selected && EntityDataLoader.Ins.getDataLoader(this.selected);
    loader?.showDetails(EntityActionType.Detial);
  }
}
