import { EntityActionType } from '#component/item/entities';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { ItemSimpleDetailView, type SimpleDetails } from '../../bag/detail/ItemSimpleDetailView';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';

export interface ExchangeDetails extends SimpleDetails {
  /** ID of the offer. */
  readonly id: number;
  readonly cost?: EntityRecord;
}

/** Pop-up with the details and the price of an offer. */
@RefClass
export class ActView122_item_BuyVIew extends ItemSimpleDetailView {
  override readonly skinName = 'activity/prefabs/views/ActView122_item_BuyVIew';
  private goods!: ExchangeDetails;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_buy', this.buy);
  }

  override updateView(goods: ExchangeDetails): void {
    super.updateView(goods);
    this.goods = goods;
    this.component('btn_buy', ColorCostBtnComponent).cost = goods.cost;
  }

  /** Opens the full details of the item. */
  override callBackLeft(): void {
    this.closeView();
    this.loader?.showDetails(EntityActionType.Detial);
  }

  /** Tells the list row of this offer to make the purchase. */
  private buy(): void {
    this.closeView();
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.BuyToyInActView122, this.goods.id);
  }
}
