/*
 * Shows the handbook as a list of categories, a row of filter tabs and a grid of entries. Choosing
 * a category resets the filter and rebuilds the tabs, choosing a filter goes straight to the grid,
 * and both end in `updateCurViewByHandBookType`, which asks the category's selector for the
 * entries. Changes of the underlying data call that last step directly, so they redraw the grid
 * without touching the filter or the scroll position.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UnlockMgr, UnlockMgrEventType } from '#core/unlock/UnlockMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { helpHandler } from '../common/help/helpHandler';
import { showTabRedDots } from '../growth/showRedDot';
import { HandBookItemState } from './album/HandBookEntry';
import { type HandBookCategory, HandBookType, ITEM_TYPE_CONFIG } from './categories';
import type { HandBookTypeEntry } from './HandBookMainTypeBtnComp';
import { FILTER_ALL } from './selectors/IHandBoolSelector';
import './HandBookMainTypeBtnComp';
import './HandBookUpPartComponent';
import './album/HandBookItemComp';

export { HandBookItemState };

const COLUMN_COUNT = 3;

const HELP_TEXTS = [
  '1. 每只狗将、每件玩具、皮肤和神器，第一次拥有就能点亮图鉴，领取微星。',
  '2. 狗将、玩具和神器每升一星，都能再领一次微星。',
  '3. 微星攒够了，就能领取图鉴奖励。',
];

/** Album of everything that can be collected. */
@RefClass
export class HandBookMainView extends BaseView {
  override readonly skinName = 'handBook/prefabs/handBookMainView';
  override isOpaque = true;
  curHandBookType = HandBookType.Hero;
  /**
   * Position of `curHandBookType` in `typeEntries`. The two fields have to change together,
   * because taps are compared by index while the content is looked up by type.
   */
  curHandBookTypeIndex = 0;
  targetConfig: HandBookCategory = ITEM_TYPE_CONFIG[HandBookType.Hero];
  private filter = FILTER_ALL;
  /**
   * Kept so that a tap can find the entry that was chosen before and clear its flag.
   */
  private typeEntries: HandBookTypeEntry[] = [];

  private get filterTabs(): TabBarComponent {
    return this.component('filters', TabBarComponent);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', helpHandler({ content: HELP_TEXTS }));
    const typeList = this.component('types', ScrollerListComponent);
    typeList.addItemTouchEvent(this._touchMainBtnCallback, this);
    // Removal gets the same function and the same `this` as the registration above.
    this.addCleanup(() => typeList.removeItemTouchEvent(this._touchMainBtnCallback, this));
    this.filterTabs.onItemSelectCallback = (filter) => this.chooseFilter(filter);
    this.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, () => this.runOnNextFrame(this.onUnlock));
    // Listens to the selectors of all categories, not just the chosen one. Whichever fires, the
    // category that is chosen by then is redrawn on the next frame.
    for (const { selector } of Object.values(ITEM_TYPE_CONFIG)) {
      for (const [source, event] of selector.changeEvents) {
        this.listen(source, event, () => this.runOnNextFrame(this.updateCurViewByHandBookType));
      }
    }
  }

  override updateView(): void {
    // Object keys are strings, so they are turned back into numbers before they are compared with
    // the enum. Integer keys are listed in ascending order, which keeps the indices stable when
    // the entries are rebuilt.
    this.typeEntries = Object.entries(ITEM_TYPE_CONFIG).map(([key, { text, icon, noticeType }]) => ({
      text,
      noticeType,
      handBookType: Number(key),
      isChooseType: Number(key) === this.curHandBookType,
      bg: ResPathUtils.getCommonTexturePath('menu/idle'),
      bg_choose: ResPathUtils.getCommonTexturePath('menu/chosen'),
      icon: `handBook/ui/tj_icon_${icon}`,
      iconChoose: `handBook/ui/tj_icon_${icon}2`,
    }));
    this.component('types', ScrollerListComponent).dataProvider = this.typeEntries;
    this.showCategory();
  }

  /** Redraws the chosen category. */
  updateCurViewByHandBookType(): void {
    // A non-empty `lockTip` means that the category is locked: the grid gets no entries and the
    // tip becomes the text of the empty list. Otherwise the grid is padded to full rows of three:
    // 7 entries get (3 - 1) % 3 = 2 empty cells, while 6 get (3 - 0) % 3 = 0.
    const { selector } = this.targetConfig;
    const { lockTip } = selector;
    const entries = lockTip ? [] : selector.listEntries(this.filter);
    // Fills the last row with empty cells.
    const emptyCells = Array.from(
      { length: (COLUMN_COUNT - (entries.length % COLUMN_COUNT)) % COLUMN_COUNT },
      () => null,
    );
    this.node('list_empty').find('text')!.getComponent(Label)!.string = lockTip || '暂无数据';
    this.component('entries', ScrollerListComponent).dataProvider = [...entries, ...emptyCells];
    // A locked category has no tabs that could carry a red dot.
    if (!lockTip) showTabRedDots(this.filterTabs, (filter) => selector.hasClaimablePoint(filter));
  }

  _touchMainBtnCallback(_event: unknown, index: number, entry: HandBookTypeEntry): void {
    if (index === this.curHandBookTypeIndex) return;
    const typeList = this.component('types', ScrollerListComponent);
    // Must be read before `curHandBookTypeIndex` moves on, or the old button would stay
    // highlighted.
    const previousEntry = this.typeEntries[this.curHandBookTypeIndex];
    previousEntry.isChooseType = false;
    typeList.updateItem(this.curHandBookTypeIndex, previousEntry);
    entry.isChooseType = true;
    typeList.updateItem(index, entry);
    this.curHandBookType = entry.handBookType;
    this.curHandBookTypeIndex = index;
    this.showCategory();
  }

  private showCategory(): void {
    this.targetConfig = ITEM_TYPE_CONFIG[this.curHandBookType];
    const { selector } = this.targetConfig;
    // Set before the tab bar is touched, so that `chooseFilter` would ignore a selection callback
    // for the same filter.
    this.filter = FILTER_ALL;
    this.filterTabs.currentIndex = FILTER_ALL;
    this.filterTabs.setData(selector.lockTip ? [] : selector.listFilters());
    this.showFilteredEntries();
  }

  private chooseFilter(filter: number): void {
    if (filter === this.filter) return;
    this.filter = filter;
    this.showFilteredEntries();
  }

  /** Shows the chosen category if it was locked until now. */
  private onUnlock(): void {
    // `showCategory` gives the tab bar an empty list while the category is locked, so no tabs
    // means that it was locked when last shown. An open category keeps its filter and scroll
    // position.
    if (this.filterTabs.data.length === 0) this.showCategory();
  }

  /** Shows the entries that match the chosen filter. Scrolls to the first row and plays an animation. */
  private showFilteredEntries(): void {
    const entries = this.component('entries', ScrollerListComponent);
    // Reset before the redraw below hands the new entries to the list.
    entries.hasPlayAnimation = false;
    entries.scrollToIndex(0);
    this.updateCurViewByHandBookType();
  }
}
