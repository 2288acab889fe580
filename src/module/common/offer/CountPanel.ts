import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType } from '#extension/socket/SocketStatus';
import { isOfferUnchanged, maxAffordable, type Offer, remainingPurchases } from './Offer';
import { OFFER_CHANGED_MESSAGE, purchase } from './purchase';

/** Panel for choosing how many units of an offer to buy. Shows the total price, and closes after the payment. */
@RefClass
export abstract class CountPanel<D> extends BasePanel<D> {
  protected abstract readonly buyButtonName: string;
  protected readonly countChooserName: string = 'mult_opt_group';
  protected offer!: Offer;

  protected get countChooser(): MultOptGroup {
    return this.component(this.countChooserName, MultOptGroup);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap(this.buyButtonName, this.onBtnBuyTap);
    this.listen(this.countChooser, MultOptGroupTypes.NumberChanged, this.showPrice);
    this.listen(SocketMgr.Ins, SocketEventType.Handled, () => this.runOnNextFrame(this.updateOffer));
  }

  onBtnBuyTap(): void {
    const { offer } = this;
    const closeWhenPaid = this.whileShown(this.onPaid);
    const buy: Offer['buy'] = (num, onEnd) =>
      offer.buy(num, (failure) => {
        onEnd(failure);
        if (failure === undefined) closeWhenPaid();
      });
    purchase({ ...offer, buy }, this.getButton(this.buyButtonName), this.countChooser.num);
  }

  /** Shows an offer with `num` units selected, even if the player can't afford them. */
  protected showOffer(offer: Offer, num = 1, maxCount = maxAffordable(offer)): void {
    this.offer = offer;
    Object.assign(this.countChooser, { min: 1, max: maxCount || num, num });
    this.showPrice();
  }

  protected abstract showPrice(): void;

  protected onPaid(): void {
    this.close();
  }

  /** Updates the offer after a message from the server: limits, prices and the player's items may have changed. */
  private updateOffer(): void {
    const { offer: shownOffer, countChooser } = this;
    if (!shownOffer.getCurrent || this.getButton(this.buyButtonName).isBusy) return;
    const offer = shownOffer.getCurrent();
    if (!offer) {
      PopMgr.Ins.show(OFFER_CHANGED_MESSAGE);
      this.close();
      return;
    }
    const maxCount = Math.max(1, maxAffordable(offer));
    const isUnchanged =
      maxCount === countChooser.max &&
      remainingPurchases(offer) === remainingPurchases(shownOffer) &&
      isOfferUnchanged(shownOffer, countChooser.num);
    // Redraws the panel only if something visible has changed, because redrawing disturbs a player who is typing a
    // number.
    if (isUnchanged) this.offer = offer;
    else this.showOffer(offer, Math.min(countChooser.num, maxCount), maxCount);
  }
}
