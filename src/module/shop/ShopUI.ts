import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ShopWorkLO } from '#config/tables/shop';
import { TimerManager } from '#core/time/TimerManager';
import { nextPeriod } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { PAGE_CHANGED_EVENT, PageView } from '#engine/scroll/PageView';
import { ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { FeatureNews } from '../common/atHome/FeatureNews';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { currenciesOf } from './currenciesOf';
import { pagesOf } from './pagesOf';
import { RefreshableShopWindow } from './RefreshableShopWindow';
import { hasRefreshesForSale } from './refreshShop';
import type { ShopViewData } from './ShopMgr';
import { ShopModule } from './ShopModule';
import type { ShopEntry } from './ShopUIItem';
import { shopEntriesOf } from './shopEntriesOf';
import { openTabs } from './shopTabs';

/** Shop with several pages of permanent goods, and tabs for other shops. */
@RefClass
export class ShopUI extends RefreshableShopWindow {
  override readonly skinName = 'shop/prefabs/view/ShopSkin';

  private get pages(): PageView {
    return this.component('pageScroller', PageView);
  }

  override initRunData(viewData: ShopViewData = {}): void {
    super.initRunData({ ...viewData, shopType: viewData.shopType ?? ShopModule.Ins.curShopType });
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_last', () => this.pages.scrollToPage(this.pages.currentPage - 1));
    this.onTap('btn_next', () => this.pages.scrollToPage(this.pages.currentPage + 1));
    this.listen(this.pages.node, PAGE_CHANGED_EVENT, this.updatePageBtnStatus);
  }

  override updateView(): void {
    this.initTabbar();
    this.showShop();
  }

  private initTabbar(): void {
    const tabs = openTabs();
    const bar = this.component('list_otherShop', TabBarComponent);
    bar.node.active = tabs.some(({ shopType }) => shopType === this.shopType);
    bar.onItemSelectCallback = (shopType) => {
      this.shopType = ShopModule.Ins.curShopType = shopType;
      this.pages.scrollToPage(0, 0);
      ShopModule.Ins.getShopInfo(shopType);
    };
    bar.setData(tabs.map(({ shopType, name, icon }) => ({ index: shopType, text: name, icon })));
    bar.setIndex(this.shopType, false);
  }

  protected override showShop(): void {
    const { workType, shopName, moduleType } = ShopWorkLO.get(this.shopType) ?? {};
    FeatureNews.Ins.onFeatureOpened(moduleType);
    const entries = shopEntriesOf(this.shopType);
    this.label('title_text').string = shopName ?? '';
    this.component('pages', ListView).dataProvider = pagesOf(entries);
    this.node('gp_empty').active = entries.length === 0;
    this.node('btn_refresh').active = workType === Work.NoneGridRefresh && hasRefreshesForSale(this.shopType);
    this.showPrice();
    this.countDownTo(workType === Work.FreeAndBuyRefresh ? this.nextRefreshTime : 0);
    this.showCurrencies(entries);
    this.runAfterLayout(() => this.updatePageBtnStatus());
  }

  /** Time at which the goods change, in epoch seconds. Calculated from the table if the server doesn't send it. */
  private get nextRefreshTime(): number {
    const now = TimerManager.Ins.getServerTime();
    const { lRCD = 0 } = ShopModule.Ins.infoOf(this.shopType) ?? {};
    const { autoRefreshTimesCD: periodSeconds = 0 } = ShopWorkLO.get(this.shopType) ?? {};
    return lRCD > now || !periodSeconds ? lRCD : nextPeriod(periodSeconds, now);
  }

  /** Shows how much the player has of each currency that the goods cost. */
  private showCurrencies(entries: readonly ShopEntry[]): void {
    this.component('resourceBar', ResourseBarComponent).setData({ data: currenciesOf(entries), gap: 4 });
  }

  private updatePageBtnStatus(): void {
    const { currentPage, pageCount } = this.pages;
    this.node('btn_last').active = currentPage > 0;
    this.node('btn_next').active = currentPage < pageCount - 1;
  }
}
