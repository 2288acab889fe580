import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { FOOD } from '#config/food';
import type { ActivityImgLO } from '#config/tables/activity';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { Widget } from '#engine/arrange/Widget';
import { ClassUtils, type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { tween } from '#engine/tween/Tween';
import { findSingleton } from '#extension/base/singleton';
import { whenClassLoaded } from '#extension/base/whenClassLoaded';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { VIEW_TYPE, type View } from '#extension/view/View';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { type ResourceEntry, ResourseBarComponent } from '../../../common/resource/ResourseBarComponent';
import { ActivityConfig } from '../ActivityConfig';
import { ActivityModule } from '../ActivityModule';
import { ActEntranceBgColor, ActivityModuleEventType as Event } from '../ActivityModuleEventType';
import type { ActivityViewData } from '../page/withActivity';
import type { ActivityEntry } from './ActEntranceItem';
import { PAGE_TOP, PAGE_TOP_BELOW_TABS } from './entrancePositions';

interface EntranceViewData extends Partial<ActivityViewData> {
  readonly entrance: number;
}

type Page = ConcreteClass<View<ActivityViewData>>;

const BACKGROUND_COLORS: Readonly<Record<ActEntranceBgColor, number>> = {
  [ActEntranceBgColor.DeepBrown]: 0xc98a5e,
  [ActEntranceBgColor.LightBrown]: 0xffffff,
  [ActEntranceBgColor.Purple]: 0xb7a4ff,
};

const MONEY_ENTRIES: readonly ResourceEntry[] = [
  [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true],
  [...FOOD, true],
];

interface Vouchers {
  readonly vouchersCode: number;
  showRechargeVouchersBarUI(): boolean;
}

/** Currencies in the resource bar. Includes vouchers, which pay for many offers in this window. */
function defaultCurrencies(): readonly ResourceEntry[] {
  const vouchers = findSingleton<Vouchers>('RechargeModule');
  return vouchers?.showRechargeVouchersBarUI()
    ? [...MONEY_ENTRIES, [Entity.EEntityTypeItem, vouchers.vouchersCode, true]]
    : MONEY_ENTRIES;
}

/** Whether a view opens above the window, because it is a panel or fills the screen. */
function opensAboveWindow(type: Page): boolean {
  const { viewType, isOpaque } = new type();
  return viewType === VIEW_TYPE.Panel || isOpaque;
}

/**
 * Whether an activity's view is a page inside the window. If the class of the view hasn't loaded yet, the result is
 * false, because views that are loaded on demand always fill the screen.
 */
function isPage(code: number): boolean {
  const type = ClassUtils.getClass<View<ActivityViewData>>(ActivityConfig.Ins.getConfig(code)?.view ?? '');
  return type !== undefined && !opensAboveWindow(type);
}

/** Window of a group of activities. Lists the open ones at the top and shows the page of the selected one below. */
@RefClass
export class ActEntranceView extends BaseView<EntranceViewData> {
  override readonly skinName = 'activity/prefabs/ActEntranceView';
  override isOpaque = true;

  private curEntrance = 0;
  /** Activity whose page is shown. */
  private curActCode = 0;
  private dataProvider: readonly ActivityImgLO[] = [];
  private _curTabBarIndex = 0;
  /** Cancels the page that is being loaded. */
  private cancelLoading = (): void => {};

  private get pageStack(): ViewStackComponent {
    return this.component('gp_content', ViewStackComponent);
  }

  /** Whether the page of this class is shown. */
  isPageOpen(name: string): boolean {
    return this.pageStack.getCurView()?.name === name;
  }

  override addEvents(): void {
    const module = ActivityModule.Ins;
    this.onRowTap('list_topItems', this.onItemTap);
    this.onTap('btn_close', this.close);
    this.listen(module, Event.UPDATE_ENTR_VIEW, () => this.runOnNextFrame(this.onNeedToUpdateView));
    this.listen(module, Event.INFOS_UPDATE, () => this.runOnNextFrame(this.onNeedToUpdateView));
    this.listen(module, Event.CHANGE_ENTR_BG_COLOR, (_, [color]) => this.setBgColor(color));
    this.listen(module, Event.BLOCkVIEW, (_, [isBlocked]) => this.setBlocked('blockNode', isBlocked));
    this.listen(module, Event.BLOCkVIEW_LIST, (_, [isBlocked]) => this.setBlocked('block_List', isBlocked));
    this.listen(module, Event.CHANGECOST, (_, [code]) => this.changeCost(code));
    this.listen(this.node('block_List'), TouchEvent.End, this.showTips);
    this.addCleanup(() => this.cancelLoading());
  }

  override updateView({ entrance, activityCode, ...params }: EntranceViewData): void {
    if (entrance !== this.curEntrance) this.closePage();
    this.curEntrance = entrance;
    this.dataProvider = this.findEntries();
    this.updateMoney();
    const [first, second] = this.dataProvider;
    const selected =
      this.dataProvider.find(({ id }) => id === activityCode) ?? this.findFirstWithDot() ?? (second ? null : first);
    if (selected) {
      this.updateEntryList();
      this.scrollToEntry(selected.id);
      this.openActivity(selected.id, params);
    } else this.showPage();
  }

  /** Moves the list of activities in from the left. */
  override show(): void {
    const entryList = this.node('train');
    entryList.x = -entryList.width;
    tween(entryList).to(0.5, { x: 0 }, { easing: 'outCubic' }).start();
  }

  updateMoney(): void {
    this.showCosts(defaultCurrencies());
  }

  showTips(): void {
    PopMgr.Ins.showReason('请等待当前操作完成');
  }

  initTabBarByCurCode(): void {
    const tabs = ActivityConfig.Ins.getConfig(this.curActCode)?.tabs;
    const bar = this.component('tabBar_actview', TabBarComponent);
    this.node('tabs_place').active = tabs !== undefined;
    this.component('gp_content', Widget).top = tabs ? PAGE_TOP_BELOW_TABS : PAGE_TOP;
    if (!tabs) return;
    this._curTabBarIndex = 0;
    bar.currentIndex = 0;
    bar.setData(
      tabs.nameArr.map((text, index) => ({
        text,
        index,
        icon: tabs.icon?.[index],
        iconSelect: tabs.icon?.[index],
        isSelected: index === 0,
        fontFixedColor: tabs.fontFixedColor?.[index],
        notice: tabs.notice?.[index],
        noticeParams: tabs.noticePos,
        spineInfo: tabs.spineInfo,
      })),
    );
    bar.onItemSelectCallback = (index) => this.tabBarTapFunc(index, tabs.codeIndex);
  }

  private tabBarTapFunc(index: number, codes: readonly number[]): void {
    if (index === this._curTabBarIndex) return;
    this._curTabBarIndex = index;
    this.loadViewClass(codes[index], (type) => this.pageStack.open(type, { activityCode: codes[index] }));
  }

  /** Returns the open activities of the group, sorted by priority. */
  private findEntries(): ActivityImgLO[] {
    return ActivityModule.Ins.getActivityImgByEntrance(this.curEntrance).sort((a, b) => a.priority - b.priority);
  }

  /**
   * Returns the first activity with a red dot whose view is a page of this window. Views that open above the window are
   * skipped, because they should only open after a tap.
   */
  private findFirstWithDot(): ActivityImgLO | undefined {
    return this.dataProvider.find(({ id }) => NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(id)) && isPage(id));
  }

  private onItemTap({ row }: ActivityEntry): void {
    if (row.id !== this.curActCode) this.openActivity(row.id);
  }

  /**
   * Updates the list when activities have begun or ended. An open page isn't replaced, because an animation may still
   * be playing on it.
   */
  private onNeedToUpdateView(): void {
    this.dataProvider = this.findEntries();
    this.updateEntryList();
    if (!this.pageStack.getCurView()) this.showPage();
  }

  /** Closes the page when a different group is opened. */
  private closePage(): void {
    const page = this.pageStack.getCurView();
    if (page) this.pageStack.close(page.constructor as Page);
    this.curActCode = 0;
  }

  private openActivity(code: number, params?: object): void {
    this.loadViewClass(code, (type) => {
      const data = { activityCode: code, ...params };
      if (opensAboveWindow(type)) {
        UIMgr.Ins.open(type, UILayerType.View, data);
        if (!this.pageStack.getCurView()) this.showPage();
      } else this.pageStack.open(type, data, () => this.onPageOpened(code));
    });
  }

  /**
   * Shows the first activity that has a page in this window, starting at `index`. Closes the window if the group is
   * empty, or if its only activity opens above the window.
   */
  private showPage(index = 0): void {
    const { id } = this.dataProvider[index] ?? {};
    this.updateEntryList();
    if (id) {
      this.loadViewClass(id, (type) => {
        if (opensAboveWindow(type)) this.showPage(index + 1);
        else this.pageStack.open(type, { activityCode: id }, () => this.onPageOpened(id));
      });
    } else if (index <= 1) this.close();
  }

  /** Loads the view class of an activity. Cancels any earlier load, so that the last tap counts. */
  private loadViewClass(code: number, onLoaded: (type: Page) => void): void {
    const view = ActivityConfig.Ins.getConfig(code)?.view;
    if (!view) return;
    this.cancelLoading();
    this.cancelLoading = whenClassLoaded<View<ActivityViewData>>(view, onLoaded, () =>
      UIMgr.Ins.dispatchEvent(UIEventType.LoadFail, view),
    );
  }

  private onPageOpened(code: number): void {
    this.curActCode = code;
    this.updateEntryList();
    this.initTabBarByCurCode();
  }

  /** Scrolls the list so that the entry of an activity is visible. */
  private scrollToEntry(code: number): void {
    const entryList = this.component('list_topItems', ScrollerListComponent);
    const index = this.dataProvider.findIndex(({ id }) => id === code);
    const isVisible = index >= entryList.beginShowIndex && index < entryList.endShowIndex;
    if (!isVisible) entryList.scrollToIndex(Math.max(0, index - 1));
  }

  private updateEntryList(): void {
    this.component('list_topItems', ScrollerListComponent).dataProvider = this.dataProvider.map(
      (row): ActivityEntry => ({ row, isChosen: row.id === this.curActCode }),
    );
  }

  private changeCost(code: number): void {
    this.showCosts(ActivityConfig.Ins.getConfig(code)?.costs?.() ?? defaultCurrencies());
  }

  private showCosts(data: readonly ResourceEntry[]): void {
    this.component('resourceBar', ResourseBarComponent).setData({ data, gap: data.length > 2 ? 6 : 35 });
  }

  private setBgColor(color: ActEntranceBgColor): void {
    this.node('img_bg').color = BACKGROUND_COLORS[color];
  }

  private setBlocked(name: string, isBlocked = false): void {
    this.node(name).active = isBlocked;
  }
}
