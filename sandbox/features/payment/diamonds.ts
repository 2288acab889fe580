import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS, GOODS, VOUCHER, VOUCHER_GOODS } from '#rules/payment/goods';
import type { Player } from '../../Player';
import { type Offer, soldTo } from '../../sales';
import { onSale } from './onSale';

/** Marks the goods that bring diamonds, as clients know them. */
const DIAMONDS = 1010;

const DIAMOND = [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond] as const;
const COUPON = [Entity.EEntityTypeItem, VOUCHER] as const;

const idOf = (goods: number): string => `recharge/${goods}`;

/** Loads of diamonds and 代金券: an order names them by their own id. */
function loadOf(player: Player, id: number): Offer | undefined {
  const offer = { id: idOf(id), goods: id, costs: [] };
  const diamonds = DIAMOND_GOODS.find((goods) => goods.id === id);
  if (diamonds) {
    const isFirst = soldTo(player, { ...offer, rewards: [] }) === 0;
    return { ...offer, rewards: [[...DIAMOND, diamonds.diamond! * (isFirst ? 2 : 1)]] };
  }
  const coupons = VOUCHER_GOODS.find((goods) => goods.id === id);
  return coupons && { ...offer, rewards: [[...COUPON, coupons.diamond! + coupons.give!]] };
}

onSale(({ player, activityType, key }) => (activityType === undefined ? loadOf(player, Number(key)) : undefined));

/** The goods list, as the player reads it. */
export const goodsFor = (player: Player) =>
  GOODS.map(({ id, price, diamond = 0, give = 0 }) => ({
    id,
    price,
    price_show: price,
    buy_num: soldTo(player, { id: idOf(id), rewards: [], costs: [] }),
    module_id: DIAMOND_GOODS.some((goods) => goods.id === id) ? DIAMONDS : 0,
    diamond,
    give,
    rewards: JSON.stringify(VOUCHER_GOODS.some((goods) => goods.id === id) ? [[...COUPON, diamond]] : []),
  }));
