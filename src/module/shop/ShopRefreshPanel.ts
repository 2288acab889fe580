import { ListView } from '#component/list/ListView';
import { ShopWorkLO } from '#config/tables/shop';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { Coat } from './Coat';
import { RefreshableShopWindow } from './RefreshableShopWindow';
import { ShopModule } from './ShopModule';
import { shopEntriesOf } from './shopEntriesOf';

/** Shop whose goods change every day, and whenever the player refreshes them. */
@RefClass
export class ShopRefreshPanel extends RefreshableShopWindow {
  override skinName = 'shop/prefabs/view/ShopRefreshPanelSkin';
  /** Number of the refresh whose goods are shown. */
  private round: number | undefined;

  override updateView(): void {
    this.round = undefined;
    this.component('resourceBar', ResourseBarComponent).setData({
      data: [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true]],
    });
    this.showShop();
  }

  protected override showShop(): void {
    const { shopType, round } = this;
    const info = ShopModule.Ins.infoOf(shopType);
    if (!info) return;
    ShopModule.Ins.markGoodsSeen(shopType);
    this.round = info.round;
    if (round === undefined || round === info.round) this.showGoods();
    else this.component('coat', Coat).changeGoods(() => this.showGoods());
    const { maxFreeRefreshTimes = 0, reFreeRefreshTimesCD = 0 } = ShopWorkLO.get(shopType) ?? {};
    this.label('lb_refresh_left').string = `${maxFreeRefreshTimes - info.buyCount}次`;
    this.showPrice();
    this.countDownTo(info.count > 0 ? 0 : info.lRCD + reFreeRefreshTimesCD);
  }

  private showGoods(): void {
    this.component('list_items', ListView).dataProvider = shopEntriesOf(this.shopType);
  }
}
