import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType } from '#extension/socket/SocketStatus';
import { isCurrent, leftOf, mostOf, type Offer } from './Offer';
import { OUTDATED, purchase } from './purchase';

/** Lets the player choose how many he wants of an offer, and shows what they cost together. It closes when they are paid. */
@RefClass
export abstract class CountPanel<D> extends BasePanel<D> {
  protected abstract readonly buyButton: string;
  protected readonly chooserName: string = 'mult_opt_group';
  protected offer!: Offer;

  protected get chooser(): MultOptGroup {
    return this.component(this.chooserName, MultOptGroup);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap(this.buyButton, this.onBtnBuyTap);
    this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showPrice);
    this.listen(SocketMgr.Ins, SocketEventType.Handled, () => this.nextFrame(this.follow));
  }

  onBtnBuyTap(): void {
    const { offer } = this;
    const closeWhenPaid = this.whileShown(this.onPaid);
    const buy: Offer['buy'] = (num, onEnd) =>
      offer.buy(num, (failure) => {
        onEnd(failure);
        if (failure === undefined) closeWhenPaid();
      });
    purchase({ ...offer, buy }, this.button(this.buyButton), this.chooser.num);
  }

  /** Shows an offer with `num` pieces selected. A player who can't pay for any still sees the price of these. */
  protected present(offer: Offer, num = 1, most = mostOf(offer)): void {
    this.offer = offer;
    Object.assign(this.chooser, { min: 1, max: most || num, num });
    this.showPrice();
  }

  protected abstract showPrice(): void;

  protected onPaid(): void {
    this.close();
  }

  /** The server has told something: limits, prices and what the player owns may have changed. */
  private follow(): void {
    const { offer: shown, chooser } = this;
    if (!shown.now || this.button(this.buyButton).isBusy) return;
    const offer = shown.now();
    if (!offer) {
      PopMgr.Ins.show(OUTDATED);
      this.close();
      return;
    }
    const most = Math.max(1, mostOf(offer));
    const isSame = most === chooser.max && leftOf(offer) === leftOf(shown) && isCurrent(shown, chooser.num);
    // Drawing anew would disturb a player who is typing a number.
    if (isSame) this.offer = offer;
    else this.present(offer, Math.min(chooser.num, most), most);
  }
}
