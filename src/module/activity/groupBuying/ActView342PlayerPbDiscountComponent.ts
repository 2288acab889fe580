import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView342PlayerPbDiscountComponent: ActView342PlayerPbDiscountComponent;
  }
}

export interface DiscountMark {
  readonly discountString: string;
  readonly discountColor: string;
}

/** Discount shown below a step of the progress bar. */
@RefClass
export class ActView342PlayerPbDiscountComponent extends ListItemRenderComponent<DiscountMark> {
  lb_discount() {
    const { discountString, discountColor } = this.data;
    return { string: discountString, color: Number.parseInt(discountColor.slice(1), 16) };
  }
}
