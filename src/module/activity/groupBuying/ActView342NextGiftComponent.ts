import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { RmbGift } from './groupGifts';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView342NextGiftComponent: ActView342NextGiftComponent;
  }
}

/** The next gift, which is still locked because it needs more buyers. */
@RefClass
export class ActView342NextGiftComponent extends BaseItemRenderComponent<RmbGift> {
  price: Label | null = null;
  nextRewardList: ListView | null = null;
  openTip: Label | null = null;

  override dataChanged(): void {
    const { price, offer, requiredBuyers } = this.data;
    if (this.price) this.price.string = price;
    if (this.nextRewardList) this.nextRewardList.dataProvider = offer.rewards.map(toRecord);
    if (this.openTip) this.openTip.string = `团购人数达到${requiredBuyers}人，以下特惠礼包将开启`;
  }
}
