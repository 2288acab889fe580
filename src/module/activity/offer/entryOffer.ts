import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { type Offer, priceOf } from '../../common/offer/Offer';
import { PriceList } from '../../common/offer/PriceList';
import { RechargeMgr } from '../../recharge/RechargeMgr';
import { ActivityModule } from '../common/ActivityModule';

/** Goods that an activity sells. */
const FROM_ACTIVITY = 2;

interface Entry {
  /** Names it within the activity. */
  readonly key: number;
  readonly rewards: readonly EntityTriple[];
  /** Nothing for what is free, or sold for money. */
  readonly costs?: Offer['costs'];
  readonly goods?: Offer['goods'];
  /** How often the player may have it, and has had it. */
  readonly most?: number;
  readonly done?: number;
}

/** What an activity sells, swaps or gives away, as an offer like any other. */
export function entryOffer(code: Code, { key, costs = [], goods, most = 1, done = 0, rewards }: Entry): Offer {
  const description = ActivityModule.Ins.getInfo(code);
  // What is free is claimed.
  const send = typeof costs === 'function' || costs.length > 0 ? 'doCommonOperation' : 'getCommonReward';
  const offer: Offer = {
    rewards,
    costs,
    goods,
    limit: { period: Period.Unlimit, most, done },
    now: () => (ActivityModule.Ins.getInfo(code) === description ? offer : undefined),
    buy(num, onEnd) {
      if (goods === undefined) {
        const order = { id: key, num, done, price: priceOf(offer, num) };
        ActivityModule.Ins[send]({ code, jsonArgs: JSON.stringify(order) }, onEnd);
        return;
      }
      const extension = { activityType: code };
      const found = PriceList.Ins.find(goods);
      RechargeMgr.Ins.purchase(found, FROM_ACTIVITY, String(key), JSON.stringify(extension), extension, onEnd);
    },
  };
  return offer;
}
