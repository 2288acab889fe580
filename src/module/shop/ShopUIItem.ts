import type { ShopLO } from '#config/tables/shop';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import type { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import type { Offer } from '../common/offer/Offer';
import { OfferCard } from '../common/offer/OfferCard';
import { createGoodsOffer } from './createGoodsOffer';
import { ShopBuyNumView } from './ShopBuyNumView';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ShopUIItem: ShopUIItem;
  }
}

/** Goods in a slot of a shop. */
export interface ShopEntry {
  readonly data: ShopLO;
  readonly shopType: Shop;
  readonly grid?: number;
}

/** Goods in a pocket of the coat. */
@RefClass
export class ShopUIItem extends OfferCard<ShopEntry> {
  /** Effect around special goods. */
  gp_effect: Node | null = null;
  gp_discount: Node | null = null;
  blb_discount: Label | null = null;

  override dataChanged(): void {
    super.dataChanged();
    const { discountDisplay, isSpecial } = this.data.data;
    const isAvailable = !this.gone?.active;
    if (this.gp_effect) this.gp_effect.active = isSpecial === 1 && isAvailable;
    if (this.gp_discount) this.gp_discount.active = discountDisplay > 0 && isAvailable;
    if (this.blb_discount) this.blb_discount.string = `${discountDisplay}折`;
  }

  protected override createOffer({ data: shopConfig, shopType: type, grid }: ShopEntry): Offer {
    const { id, costs } = shopConfig;
    return createGoodsOffer(shopConfig, grid, () =>
      UIMgr.Ins.open(ShopBuyNumView, UILayerType.View, { shopConfig, type, id, grid, costs: costs?.entites }),
    );
  }
}
