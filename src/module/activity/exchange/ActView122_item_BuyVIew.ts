import { EntityActionType } from '#component/item/entities';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { ItemSimpleDetailView, type SimpleDetails } from '../../bag/detail/ItemSimpleDetailView';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';

export interface StallGoods extends SimpleDetails {
  /** The row that sells it. */
  readonly id: number;
  readonly cost?: EntityRecord;
}

/** What a stall sells, and its price. */
@RefClass
export class ActView122_item_BuyVIew extends ItemSimpleDetailView {
  override skinName = 'activity/prefabs/views/ActView122_item_BuyVIew';
  private goods!: StallGoods;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_buy', this.buy);
  }

  override updateView(goods: StallGoods): void {
    super.updateView(goods);
    this.goods = goods;
    this.component('btn_buy', ColorCostBtnComponent).cost = goods.cost;
  }

  /** All that there is to know of it. */
  override callBackLeft(): void {
    this.closeView();
    this.loader?.showDetails(EntityActionType.Detial);
  }

  /** The row itself buys. */
  private buy(): void {
    this.closeView();
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.BuyToyInActView122, this.goods.id);
  }
}
