import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Offer } from './Offer';
import { purchase } from './purchase';

/** Lets the player choose how many he wants of an offer, and shows what they cost together. */
@RefClass
export abstract class CountPanel<D> extends BasePanel<D> {
  protected abstract readonly buyButton: string;
  protected offer!: Offer;

  protected get chooser(): MultOptGroup {
    return this.part('mult_opt_group', MultOptGroup);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap(this.buyButton, this.onBtnBuyTap);
    this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showPrice);
  }

  onBtnBuyTap(): void {
    purchase(this.offer, this.button(this.buyButton), this.chooser.num);
  }

  protected present(offer: Offer, most: number, num = 1): void {
    this.offer = offer;
    Object.assign(this.chooser, { min: 1, max: Math.max(1, most), num });
    this.showPrice();
  }

  /** The same offer; the panel closes once it is paid. */
  protected closingWith(offer: Offer): Offer {
    return {
      ...offer,
      buy: (num, onEnd) =>
        offer.buy(num, (failure) => {
          onEnd(failure);
          if (failure === undefined) this.close();
        }),
    };
  }

  protected abstract showPrice(): void;
}
