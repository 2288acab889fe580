import type { GameButton } from '#extension/component/GameButton';
import { CommonModule } from '../CommonModule';
import type { CommonTips } from '../dialog/CommonTipsDialog';
import { isOfferUnchanged, type Offer, priceOf } from './Offer';
import { purchase } from './purchase';

/** Asks the player to confirm the purchase of one unit. If the price has changed meanwhile, asks again. */
export function confirmPurchase(offer: Offer, button: GameButton, question: CommonTips): void {
  const pay = () => {
    const changedOffer = isOfferUnchanged(offer, 1) ? undefined : offer.getCurrent?.();
    if (changedOffer) confirmPurchase(changedOffer, button, question);
    else purchase(offer, button, 1);
  };
  CommonModule.Ins.showCommonTip({
    ...question,
    cost: priceOf(offer),
    clickCB: ({ type }) => type === 1 && pay(),
  });
}
