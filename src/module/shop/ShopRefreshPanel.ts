import { ListView } from '#component/list/ListView';
import { TimerComponent } from '#component/widget/TimerComponent';
import { ShopWorkLO } from '#config/tables/shop';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { Coat } from './Coat';
import { entriesOf } from './entriesOf';
import { RefreshingWindow } from './RefreshingWindow';
import { refreshesLeft } from './refreshShop';
import { ShopModule } from './ShopModule';

/** A shop whose goods change each day, and as often as the player asks for it. */
@RefClass
export class ShopRefreshPanel extends RefreshingWindow {
  override skinName = 'shop/prefabs/view/ShopRefreshPanelSkin';
  /** The refresh whose goods are to be seen. */
  private round: number | undefined;

  override updateView(): void {
    this.round = undefined;
    this.part('resourceBar', ResourseBarComponent).setData({
      data: [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true]],
    });
    this.showShop();
  }

  protected override showShop(): void {
    const { shopType, round } = this;
    const info = ShopModule.Ins.infoOf(shopType);
    if (!info) return;
    ShopModule.Ins.noteVisit(shopType);
    this.round = info.round;
    if (round === undefined || round === info.round) this.showGoods();
    else this.part('coat', Coat).shake(() => this.showGoods());
    this.label('lb_refresh_left').string = `${refreshesLeft(shopType)}次`;
    this.showPrice();
    this.showTime(info.count > 0 ? 0 : info.lRCD + (ShopWorkLO.get(shopType)?.reFreeRefreshTimesCD ?? 0));
  }

  private showGoods(): void {
    this.part('list_items', ListView).dataProvider = entriesOf(this.shopType);
  }

  /** Until the next free refresh, which the server then knows of. */
  private showTime(end: number): void {
    const left = end - TimerManager.Ins.getServerTime();
    const timer = this.part('lb_time', TimerComponent);
    timer.node.active = left > 0;
    if (left > 0) timer.setLeftTime(left + 1, () => ShopModule.Ins.getShopInfo(this.shopType));
  }
}
