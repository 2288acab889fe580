import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { RmbGift } from './groupGifts';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView342Component: ActView342Component;
  }
}

/** A gift that the buyers have unlocked. */
@RefClass
export class ActView342Component extends ListItemRenderComponent<RmbGift> {
  giftTitle() {
    return { string: this.data.title };
  }

  rewardList() {
    return { dataProvider: this.data.offer.rewards.map(toRecord) };
  }

  limitTxt() {
    const { bought, max } = this.data.offer.limit!;
    return { string: `限购：${bought}/${max}` };
  }

  buyBtn() {
    return { offer: this.data.offer };
  }
}
