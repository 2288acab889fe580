import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { priceAt, priceRatioAt } from '#rules/activities/groupBuying';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import type { Offer } from '../../common/offer/Offer';
import { PriceList } from '../../common/offer/PriceList';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from '../offer/entryOffer';

const CODE = Code.GroupBuying;

export const getBuyerCount = (): number => ActivityModule.Ins.getData(CODE)?.buyCount ?? 0;

const purchaseCountOf = (id: number): number => ActivityModule.Ins.getData(CODE)?.targeted[id] ?? 0;

/** Returns the group offer at its current price, which falls as more players buy. */
export function createGroupOffer(): Offer | undefined {
  const gift = ActivityModule.Ins.getInfo(CODE)?.config?.[0];
  if (!gift) return undefined;
  const [key, costs, rewards, max, steps] = gift;
  const ratio = priceRatioAt(steps, getBuyerCount());
  const price = costs.map(([type, code, num]) => [type, code, priceAt(num, ratio)] as const);
  return {
    ...entryOffer(CODE, { key, costs: price, rewards, max, done: purchaseCountOf(key) }),
    getCurrent: createGroupOffer,
  };
}

/** A gift for money. It is unlocked when enough players have bought the group offer. */
export interface RmbGift {
  readonly title: string;
  readonly price: string;
  readonly offer: Offer;
  readonly requiredBuyers: number;
}

export function getRmbGifts(): RmbGift[] {
  const gifts = ActivityModule.Ins.getInfo(CODE)?.config?.[1] ?? [];
  if (!isPaymentAllowed()) return [];
  return gifts.map(([key, goods, rewards, max, requiredBuyers]) => {
    const priceInfo = PriceList.Ins.find(goods);
    const price = priceInfo ? `${priceInfo.price}元` : '…';
    const offer = entryOffer(CODE, { key, goods, rewards, max, done: purchaseCountOf(key) });
    return { title: `超值${price}礼包`, price, offer, requiredBuyers };
  });
}
