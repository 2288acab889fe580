import { canBuyMoreUses, getPurchasePrice } from '#config/buyTimes';
import type { EntityRecord } from '#config/schema/entities';
import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { UIMgr } from '#core/manager/UIMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import type { Offer } from './Offer';

/** Something that a module sells a limited number of times per day, such as tries or tickets. */
export interface DailyPurchaseOptions {
  /** The item that is sold. */
  readonly itemCfg?: Pick<EntityRecord, 'type' | 'code'>;
  /** Name of what is sold, if it isn't an item. */
  readonly itemName?: string;
  /** Maximum number per day; unlimited if missing. */
  readonly maxBuyNum?: number;
  /** Number bought today; undefined until the server has sent it. */
  readonly hasBuyNum?: number;
  readonly bottom_tips?: string;
  /** Module whose prices in the price table apply to this purchase. */
  readonly moduleId: number;
  /**
   * Requests the purchase of `num` units. `done` is the number that was already bought today when the player saw the
   * price.
   */
  readonly buyFunc: (order: { readonly num: number; readonly done: number }, onEnd: OnEnd) => void;
  /** Requests the number bought today. */
  readonly fetch?: () => void;
  /** Returns the current state of this object. */
  readonly now?: () => DailyPurchaseOptions;
}

/** Creates an offer for something with a daily limit. The price can rise with each purchase of the day. */
export function createDailyOffer({
  moduleId,
  maxBuyNum,
  hasBuyNum: boughtToday = 0,
  buyFunc,
  fetch,
  now,
}: DailyPurchaseOptions): Offer {
  return {
    rewards: [],
    costs: (count) => getPurchasePrice(moduleId, boughtToday, boughtToday + count),
    limit: { period: Period.Daily, max: maxBuyNum ?? Number.POSITIVE_INFINITY, bought: boughtToday },
    lock: canBuyMoreUses(moduleId) ? undefined : { reason: '暂时无法兑换', unlockHint: '' },
    getCurrent: now && (() => createDailyOffer(now())),
    buy: (num, onEnd) => buyFunc({ num, done: boughtToday }, fetch ? fetchAfterRefusal(onEnd, fetch) : onEnd),
  };
}

/**
 * Lets the player choose how many to buy. If the number bought today is unknown, requests it instead of opening the
 * panel.
 */
export function openDailyPurchase(params: DailyPurchaseOptions): void {
  if (params.hasBuyNum === undefined) params.fetch?.();
  else UIMgr.Ins.openByName('CommonBuyTimesPanel', UILayerType.View, params);
}
