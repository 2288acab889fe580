import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS, GOODS, VOUCHER, VOUCHER_GOODS } from '#rules/payment/goods';
import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';
import { onSale } from './onSale';
import { timesPaid } from './orders';

/** Marks the goods that bring diamonds, as clients know them. */
const DIAMONDS = 1010;

/** Loads of diamonds: an order names them by their own id. The first one of each is twice as large. */
function loadOf(player: Player, id: number): Offer | undefined {
  const { diamond = 0 } = DIAMOND_GOODS.find((goods) => goods.id === id) ?? {};
  const num = timesPaid(player, id) ? diamond : 2 * diamond;
  const rewards = [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, num]] as const;
  return diamond ? { id: `diamonds/${id}`, goods: id, costs: [], rewards } : undefined;
}

onSale(({ player, activityType, key }) => (activityType === undefined ? loadOf(player, Number(key)) : undefined));

/** The goods list, as the player reads it. */
export const goodsFor = (player: Player) =>
  GOODS.map(({ id, price, diamond = 0, give = 0 }) => ({
    id,
    price,
    price_show: price,
    buy_num: timesPaid(player, id),
    module_id: DIAMOND_GOODS.some((goods) => goods.id === id) ? DIAMONDS : 0,
    diamond,
    give,
    rewards: VOUCHER_GOODS.some((goods) => goods.id === id)
      ? JSON.stringify([[Entity.EEntityTypeItem, VOUCHER, diamond]])
      : '',
  }));
