import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType } from '#extension/component/GameButton';
import { isPaymentAllowed } from './isPaymentAllowed';
import { type Offer, remainingPurchases } from './Offer';
import { PriceList, PriceListEvent } from './PriceList';
import { purchase } from './purchase';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PriceButton: PriceButton;
  }
}

/**
 * Button that buys an offer for money. Shows the price, or a text if the price is unknown or the purchase limit is
 * reached. Also claims free offers. Without an offer it is an ordinary button.
 */
@RefClass
export class PriceButton extends CommonButtonComponent {
  /** Caption when the purchase limit is reached. */
  soldText = '已购买';
  private currentOffer: Offer | undefined;

  set offer(offer: Offer | undefined) {
    this.currentOffer = offer;
    this.redraw();
  }

  override onEnable(): void {
    this.addListener(BtnEventType.OnTouchTap, this.buy, this);
    PriceList.Ins.addListener(PriceListEvent.Update, this.redraw, this);
    this.redraw();
  }

  override onDisable(): void {
    this.removeListener(BtnEventType.OnTouchTap, this.buy, this);
    PriceList.Ins.removeListener(PriceListEvent.Update, this.redraw, this);
  }

  private buy(): void {
    if (this.currentOffer) purchase(this.currentOffer, this);
  }

  private redraw(): void {
    if (!this.currentOffer) return;
    if (!isPaymentAllowed()) this.node.active = this.currentOffer.goodsId === undefined;
    const [text, color] = this.getTextAndColor(this.currentOffer);
    this.string = text;
    this.color = color;
  }

  private getTextAndColor(offer: Offer): [text: string, color: BTN_COLOR] {
    if (remainingPurchases(offer) === 0) return [this.soldText, BTN_COLOR.GRAY];
    if (offer.goodsId === undefined) return ['领取', BTN_COLOR.BLUE];
    const goods = PriceList.Ins.find(offer.goodsId);
    if (goods) return [`${goods.price}元`, BTN_COLOR.YELLOW];
    return [PriceList.Ins.goods ? '找不到商品信息' : '…', BTN_COLOR.GRAY];
  }
}
