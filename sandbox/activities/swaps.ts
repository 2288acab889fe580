/*
 * Registers the activities in `SWAPS` and ties the opening of one shop to an activity's run.
 * `ItemExchange` builds its rows and offers from a shop's goods, while the others read their own
 * table rows.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ShopBuyLimitType_Shop_Enum as Period, ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { MOON_STORE_ACTIVITY, SWAPS } from '#rules/activities/swaps';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { goodsOf, offerOf, restrictShop } from '#sandbox/features/shops/goods';

for (const code of SWAPS) {
  if (code === Code.ItemExchange) continue;
  // Only `DiamondGifts` has a weekly limit. The others pass no period.
  const period = code === Code.DiamondGifts ? Period.Week : undefined;
  registerActivity({
    code,
    dataOf: (player) => ({ targeted: getPurchaseCounts(player, code) }),
    offers: () =>
      rowsOf(code).map(([key, rewards, costs, maxCount]) => ({ key, rewards, costs, most: maxCount, period })),
  });
}

/** Goods of a shop that the activity also sells. Purchases in either place count towards the same limit. */
const leftoverGoods = () => goodsOf(Shop.ShopTypeDecompose);

registerActivity({
  code: Code.ItemExchange,
  // A function, so that the goods are read on demand and not while this module loads, when the
  // tables may not have been read yet.
  config: () =>
    leftoverGoods().map((goods) => {
      const { rewards, limit } = offerOf(goods);
      // Goods without a limit are listed with a maximum of 0, and goods without costs with an
      // empty list.
      return [goods.id, rewards, goods.costs?.triples ?? [], limit?.most ?? 0, goods.name] as const;
    }),
  dataOf: (player) => ({ targeted: getPurchaseCounts(player, Code.ItemExchange) }),
  offers: () => leftoverGoods().map((goods) => ({ key: goods.id, ...offerOf(goods) })),
});

restrictShop(Shop.ShopTypeNationalDay, (player) => runOf(player, MOON_STORE_ACTIVITY) !== undefined);
