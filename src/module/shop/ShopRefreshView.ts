import { TabBarComponent } from '#component/tab/TabBarComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ShopMgr } from './ShopMgr';
import { ShopRefreshPanel } from './ShopRefreshPanel';
import { activityShopTabs, openTabs } from './shopTabs';

/** A `ShopRefreshPanel` with tabs for other shops. */
@RefClass
export class ShopRefreshView extends ShopRefreshPanel {
  override readonly skinName = 'shop/prefabs/view/ShopRefreshViewSkin';

  override updateView(): void {
    super.updateView();
    this.initTabbar();
  }

  private initTabbar(): void {
    const tabs = [...activityShopTabs(), ...openTabs()];
    const bar = this.component('tabbar', TabBarComponent);
    bar.node.active = tabs.length > 0;
    bar.onItemSelectCallback = (index) => {
      if (index === 0) return;
      bar.setIndex(0, false);
      ShopMgr.Ins.openShop(tabs[index - 1].shopType);
    };
    bar.setData(
      [{ name: '黑市', icon: 'shop/ui/market' }, ...tabs].map(({ name, icon }, index) => ({ index, text: name, icon })),
    );
    bar.setIndex(0, false);
  }
}
