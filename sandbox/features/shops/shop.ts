/*
 * Shows shops to the client, sells their goods and refreshes them. Everything passes through
 * shopRecordOf, which checks the lock and applies refreshes that are due. The handlers therefore
 * call it first, to compare the request with the current state, and again at the end, so that the
 * answer contains the result. Open shops are also pushed at midnight and when the VIP level
 * changes.
 */
import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import { nextDay } from '#define/days';
import * as ShopProto from '#proxy/ShopProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countPurchases, sell } from '#sandbox/common/sales';
import { countProgress } from '#sandbox/common/taskProgress';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { ShopError } from '#sandbox/errors/shop';
import { meetsCondition } from '../player/unlocks';
import { onVipLevel } from '../player/vip';
import { goodsOf, isShopOpen, offerOf } from './goods';
import { freeRefreshesOf, refreshGoods, refreshShopStateOf } from './refreshShops';

/** State of a shop, as sent to the client. Throws if the shop is locked. */
function shopRecordOf(player: Player, type: ShopProto.ShopType_Shop_Enum) {
  // Checked before the state is fetched, because refreshShopStateOf creates the state and may draw
  // goods.
  if (!isShopOpen(player, type)) throw new RequestError(ShopError.Locked);
  const shopState = refreshShopStateOf(player, type);
  // A shop that can't be refreshed has no state. It shows all its goods, and its `round` stays
  // undefined, which RefreshGoods uses to recognise it.
  const { goods = goodsOf(type).map(({ id }) => id), bought, since, round } = shopState ?? {};
  const count = shopState && freeRefreshesOf(player, shopState);
  // An empty slot is left out, but the others keep their numbers: goods [0, 1007] give one record,
  // with id 1007 and grid 2.
  const buyRecords = goods.flatMap((id, i) => {
    const row = ShopLO.get(id);
    return row ? [{ id, grid: i + 1, num: countPurchases(player, offerOf(row)) }] : [];
  });
  return { type, info: { count, buyCount: bought, lRCD: since, round, buyRecords } };
}

handleRequests(ShopProto, {
  GetShopInfo: ({ player }, { type = 0 }) => shopRecordOf(player, type),

  BuyGoods({ player }, { id = 0, grid = 0, num, done }) {
    const goods = ShopLO.get(id);
    if (!goods) throw new RequestError(ShopError.Changed);
    const { type, unlock } = goods;
    // Reading the record can itself bring new goods, so an order for goods that have just been
    // replaced is refused.
    const isOffered = shopRecordOf(player, type).info.buyRecords.some(
      (record) => record.id === id && record.grid === grid,
    );
    if (!isOffered) throw new RequestError(ShopError.Changed);
    // Goods can be on display before the player may buy them, so being offered isn't enough.
    if (!meetsCondition(player, unlock)) throw new RequestError(ShopError.Locked);
    const saleResult = sell(player, offerOf(goods), { num, done });
    countProgress(player, TaskSubType.ShopBuyTimes, num);
    return { ...saleResult, ...shopRecordOf(player, type) };
  },

  // `bought` is 0 for a free refresh, otherwise the number of the paid refresh, counted from 1.
  // After two paid ones, with no free one left, it must be 3.
  RefreshGoods({ player }, { type = 0, round, bought = 0 }) {
    const { info } = shopRecordOf(player, type);
    // A request without a round, or with round 0, skips the comparison of rounds.
    if (info.round === undefined || (round && info.round !== round)) throw new RequestError(ShopError.Changed);
    // Refuses the request if the price has changed since the client showed it, for example because a free refresh has
    // become available.
    if (bought !== (info.count ? 0 : (info.buyCount ?? 0) + 1)) throw new RequestError(ShopError.Changed);
    const clientCost = refreshGoods(player, type);
    countProgress(player, TaskSubType.MysticalShopRefreshTime);
    return { clientCost, ...shopRecordOf(player, type) };
  },
});

/** Pushes all open shops to the player. */
function pushShops(player: Player): void {
  for (const { shopType } of ShopWorkLO.store.getValues()) {
    // shopRecordOf throws for a locked shop, which would end the loop before the remaining shops
    // are pushed.
    if (isShopOpen(player, shopType)) player.push(ShopProto.ShopRefreshP_Shop_S2C, shopRecordOf(player, shopType));
  }
}

/** Purchase limits are reset and goods are refreshed at midnight. */
recurringJob('newGoods', nextDay, ({ playerQueue }) => playerQueue.add('newGoods', pushShops));

/** A VIP level adds free refreshes. */
onVipLevel(pushShops);
