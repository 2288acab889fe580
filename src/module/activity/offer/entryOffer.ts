import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { type Offer, priceOf } from '../../common/offer/Offer';
import { PriceList } from '../../common/offer/PriceList';
import { RechargeMgr } from '../../recharge/RechargeMgr';
import { ActivityModule } from '../common/ActivityModule';

/** Purchase type for goods that an activity sells. */
const ACTIVITY_PURCHASE = 2;

interface ActivityEntry {
  /** Identifies the entry within the activity. */
  readonly key: number;
  readonly rewards: readonly EntityTriple[];
  /** Missing if the entry is free or sold for money. */
  readonly costs?: Offer['costs'];
  readonly goods?: Offer['goodsId'];
  /** Maximum number of purchases. */
  readonly max?: number;
  /** Number of purchases already made. */
  readonly done?: number;
}

/** Returns an offer for an entry that an activity sells, exchanges or gives away. */
export function entryOffer(code: Code, { key, costs = [], goods, max = 1, done = 0, rewards }: ActivityEntry): Offer {
  const info = ActivityModule.Ins.getInfo(code);
  // Free entries are claimed instead of bought.
  const requestName = typeof costs === 'function' || costs.length > 0 ? 'doCommonOperation' : 'getCommonReward';
  const offer: Offer = {
    rewards,
    costs,
    goodsId: goods,
    limit: { period: Period.Unlimit, max, bought: done },
    getCurrent: () => (ActivityModule.Ins.getInfo(code) === info ? offer : undefined),
    buy(num, onEnd) {
      if (goods === undefined) {
        const request = { id: key, num, done, price: priceOf(offer, num) };
        ActivityModule.Ins[requestName]({ code, jsonArgs: JSON.stringify(request) }, onEnd);
        return;
      }
      const extension = { activityType: code };
      const goodsInfo = PriceList.Ins.find(goods);
      RechargeMgr.Ins.purchase(goodsInfo, ACTIVITY_PURCHASE, String(key), JSON.stringify(extension), extension, onEnd);
    },
  };
  return offer;
}
