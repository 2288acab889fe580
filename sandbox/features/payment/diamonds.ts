import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS, GOODS, VOUCHER_CODE, VOUCHER_GOODS } from '#rules/payment/goods';
import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';
import { countPurchases } from './orders';
import { registerPaidOffers } from './registerPaidOffers';

/** Module id that the client uses to recognize diamonds in the list of goods. */
const DIAMOND_MODULE_ID = 1010;

/**
 * Returns the offer for a diamond package by its goods id. The first purchase of each package gives twice the diamonds.
 */
function findDiamondOffer(player: Player, id: number): Offer | undefined {
  const { diamond = 0 } = DIAMOND_GOODS.find((goods) => goods.id === id) ?? {};
  const num = countPurchases(player, id) ? diamond : 2 * diamond;
  const rewards = [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, num]] as const;
  return diamond ? { id: `diamonds/${id}`, goods: id, costs: [], rewards } : undefined;
}

registerPaidOffers(({ player, activityType, key }) =>
  activityType === undefined ? findDiamondOffer(player, Number(key)) : undefined,
);

/** List of goods, as sent to the player's client. */
export const toGoodsList = (player: Player) =>
  GOODS.map(({ id, price, diamond = 0, give = 0 }) => ({
    id,
    price,
    price_show: price,
    buy_num: countPurchases(player, id),
    module_id: DIAMOND_GOODS.some((goods) => goods.id === id) ? DIAMOND_MODULE_ID : 0,
    diamond,
    give,
    rewards: VOUCHER_GOODS.some((goods) => goods.id === id)
      ? JSON.stringify([[Entity.EEntityTypeItem, VOUCHER_CODE, diamond]])
      : '',
  }));
