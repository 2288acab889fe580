import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { dishKeyOf, type GiftKey, goodsKeyOf, REFRESH_GOODS_ID } from '#rules/activities/liveStream';
import { type Offer, remainingPurchases } from '../../common/offer/Offer';
import { ownedAmount } from '../../entity/ownedAmount';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from '../offer/entryOffer';

const CODE = Code.LiveRefreshShop;

/** Goods that the stream shows now. */
export interface StreamGoods {
  /** Identifies the goods until the next refresh. After that, the same goods have another key. */
  readonly key: number;
  /** The goods themselves, and the dish that comes with them. */
  readonly reward: readonly EntityTriple[];
  readonly discount: number;
  readonly originalPrice: number;
  /** Number that the player can still buy. */
  readonly remaining: number;
  readonly isBargain: boolean;
  /** Numbers of the sentences that the host can say about the goods. */
  readonly lineIndexes: readonly number[];
  readonly offer: Offer;
}

/**
 * A kind of dish, and the gift that the host receives when the player uses such a dish. The player doesn't necessarily
 * own one.
 */
export interface CookedDish {
  readonly gift: GiftKey;
  readonly dish: EntityTriple;
  readonly offer: Offer;
}

const getStreamInfo = () => {
  const config = ActivityModule.Ins.getInfo(CODE)?.config;
  const data = ActivityModule.Ins.getData(CODE);
  return config && data ? { config, data } : undefined;
};

const purchaseCountOf = (key: number): number =>
  getStreamInfo()?.data.targeted.find(({ code }) => code === key)?.times ?? 0;

export function getStreamGoods(): StreamGoods[] {
  const { config: [pool] = [[]], data } = getStreamInfo() ?? {};
  return (data?.goods ?? []).flatMap((goodsId) => {
    const row = pool.find(([id]) => id === goodsId);
    if (!row) return [];
    const [id, reward, costs, discount, originalPrice, max, isBargain, lineIndexes] = row;
    const key = goodsKeyOf(data!.roll, id);
    const offer = entryOffer(CODE, { key, costs, rewards: reward, max, done: purchaseCountOf(key) });
    return {
      key,
      reward,
      discount,
      originalPrice,
      remaining: remainingPurchases(offer),
      isBargain,
      lineIndexes,
      offer,
    };
  });
}

/** Offer to replace the eight goods. */
export function createRefreshOffer(): Offer | undefined {
  const { config, data } = getStreamInfo() ?? {};
  if (!config || !data) return undefined;
  const [costs, max] = config[1];
  const offer = {
    ...entryOffer(CODE, { key: goodsKeyOf(data.roll, REFRESH_GOODS_ID), costs, rewards: [] }),
    getCurrent: createRefreshOffer,
  };
  const lock = { reason: '今日刷新次数已用完，零点上新', unlockHint: '零点上新' };
  return data.refreshes < max ? offer : { ...offer, lock };
}

export const getCookedDishes = (): CookedDish[] =>
  (getStreamInfo()?.config[3] ?? []).map(([gift, dish]) => {
    const key = dishKeyOf(gift);
    const done = purchaseCountOf(key);
    const offer = entryOffer(CODE, { key, costs: [dish], rewards: [], max: done + 1, done });
    const lock = { reason: '购买直播间的商品，就会附赠料理', unlockHint: '' };
    return { gift, dish, offer: ownedAmount(dish) ? offer : { ...offer, lock } };
  });
