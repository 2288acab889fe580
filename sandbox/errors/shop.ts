/*
 * Declares the shop's refusals, covering locked, changed or sold-out goods, orders and daily
 * limits.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const ShopError = defineErrors('Shop', {
  Locked: '商店或商品尚未解锁',
  Changed: '商品已更新，请重新选择',
  SoldOut: '该商品已无兑换次数',
  ForMoney: '请通过充值购买',
  NotOnSale: '该商品已下架',
  NoSuchOrder: '订单已失效',
  NoRefresh: '今日刷新次数已用完',
  NoMoreToday: '今日购买次数已用完',
});
