/*
 * Lists and sells the goods of the shops in OPEN_SHOPS. Both requests go through shopInfo, which
 * refuses other shops. No purchases are recorded here, so the answer to a purchase shows the same
 * list as before.
 */
import { ShopLO } from '#config/tables/shop';
import * as ShopProto from '#proxy/ShopProto';
import { ErrorCode, Refusal } from '../ErrorCode';
import { feature } from '../Feature';
import { grant, pay, times } from '../trade';

const { ShopType_Shop_Enum } = ShopProto;

/** Shops that are open: their goods stay, and anybody may buy as much as he can pay. */
const OPEN_SHOPS: readonly number[] = [ShopType_Shop_Enum.ShopTypeToyGash];

function shopInfo(type: number) {
  if (!OPEN_SHOPS.includes(type)) throw new Refusal(ErrorCode.NotUsable);
  const goods = ShopLO.store.getValues().filter((row) => row.type === type);
  return { type, info: { buyRecords: goods.map(({ id }, i) => ({ id, grid: i + 1 })) } };
}

feature(ShopProto, {
  GetShopInfo: (_session, { type = 0 }) => shopInfo(type),

  BuyGoods({ player }, { id = 0, num = 0 }) {
    const goods = ShopLO.get(id);
    if (!goods || num < 1) throw new Refusal(ErrorCode.NotUsable);
    // Must come before the payment: it throws for a shop that isn't open, and the player then
    // keeps his items.
    const shop = shopInfo(goods.type);
    const clientCost = pay(player, times(goods.costs?.triples ?? [], num));
    return { clientCost, clientReward: grant(player, times(goods.reward?.triples ?? [], num)), ...shop };
  },
});
