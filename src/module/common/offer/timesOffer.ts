import { isForSale, purchasePrice } from '#config/buyTimes';
import type { EntityRecord } from '#config/schema/entities';
import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { UIMgr } from '#core/manager/UIMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import type { Offer } from './Offer';

/** What a module sells a few times a day, such as tries or tickets. */
export interface BuyTimes {
  /** The item that is bought. */
  readonly itemCfg?: Pick<EntityRecord, 'type' | 'code'>;
  /** The name of what is bought, if that isn't an item. */
  readonly itemName?: string;
  /** How many can be bought in a day; without it there is no limit. */
  readonly maxBuyNum?: number;
  /** How many the player has bought today; unknown until the server has told it. */
  readonly hasBuyNum?: number;
  readonly bottom_tips?: string;
  /** Finds the prices in their table. */
  readonly moduleId: number;
  /** Sends an order for `num`, of which the player had `done` when he saw the price. */
  readonly buyFunc: (order: { readonly num: number; readonly done: number }, onEnd: OnEnd) => void;
  /** Requests how many the player has bought. */
  readonly fetch?: () => void;
  /** Returns the same as it is now. */
  readonly now?: () => BuyTimes;
}

/** Each purchase of a day may cost more than the one before. */
export function timesOffer({ moduleId, maxBuyNum, hasBuyNum: done = 0, buyFunc, fetch, now }: BuyTimes): Offer {
  return {
    rewards: [],
    costs: (count) => purchasePrice(moduleId, done, done + count),
    limit: { period: Period.Daily, most: maxBuyNum ?? Number.POSITIVE_INFINITY, done },
    lock: isForSale(moduleId) ? undefined : { reason: '暂时无法兑换', until: '' },
    now: now && (() => timesOffer(now())),
    buy: (num, onEnd) => buyFunc({ num, done }, fetch ? fetchAfterRefusal(onEnd, fetch) : onEnd),
  };
}

/** Lets the player choose how many he buys. While it is unknown how many he has bought, that is requested, and nothing opens. */
export function openBuyTimes(times: BuyTimes): void {
  if (times.hasBuyNum === undefined) times.fetch?.();
  else UIMgr.Ins.openByName('CommonBuyTimesPanel', UILayerType.View, times);
}
