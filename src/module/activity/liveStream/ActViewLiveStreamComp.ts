import type { BaseItem } from '#component/item/BaseItem';
import { ListEvent } from '#component/list/ListEvent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { UIUtils } from '#extension/effect/UIUtils';
import type { Offer } from '../../common/offer/Offer';
import { OfferCard } from '../../common/offer/OfferCard';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActViewLiveStreamComp: ActViewLiveStreamComp;
  }
}

export interface StreamCard {
  readonly info: EntityRecord;
  readonly index: number;
  /** Reduced price in tenths of the original price: 8 means 20% off. No discount is shown for 10 or more. */
  readonly discount: number;
  readonly limit: number;
  readonly quality: boolean;
  readonly offer: Offer;
  isSelect: boolean;
}

/** Goods on the strip. A tap only selects them; the button below buys. */
@RefClass
export class ActViewLiveStreamComp extends OfferCard<StreamCard> {
  baseItem: BaseItem | null = null;
  discount: Label | null = null;
  bg_discount: GameSprite | null = null;
  /** Shown when the goods are sold out. */
  img_get: GameSprite | null = null;
  item_spine: GameSpine | null = null;
  chosen: Node | null = null;

  /** Shows or hides the selection frame. The size isn't changed here, because the strip sets it. */
  set isSelect(on: boolean) {
    if (this.chosen) this.chosen.active = on;
  }

  override dataChanged(): void {
    super.dataChanged();
    const { info, discount, limit, quality, isSelect } = this.data;
    const { baseItem, img_get, item_spine } = this;
    if (baseItem) {
      baseItem.data = info;
      UIUtils.setGrey(baseItem.node, limit <= 0);
    }
    const isKnownItem = !!baseItem?.loader;
    if (baseItem) baseItem.node.active = isKnownItem;
    if (this.bg_discount) this.bg_discount.node.active = isKnownItem && discount < 10;
    if (this.discount) this.discount.string = `${discount}折`;
    if (item_spine) item_spine.node.active = isKnownItem && quality;
    if (img_get) img_get.node.active = limit <= 0;
    this.isSelect = isSelect;
  }

  override onTouch(): void {
    if (!this.data.isSelect) this.node.emit(ListEvent.ListItemTouched, this.data.index, true);
  }

  protected override createOffer({ offer }: StreamCard): Offer {
    return offer;
  }
}
