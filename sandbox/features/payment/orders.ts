import { randomBytes } from 'node:crypto';
import { DAY } from '#define/Time';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { findGoods, productNameOf, VOUCHER_CODE } from '#rules/payment/goods';
import { isSoldOut, type Offer } from '#sandbox/common/sales';
import { amountOf } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ShopError } from '#sandbox/errors/shop';
import { findPaidOffer, type PurchaseRequest } from './registerPaidOffers';

export interface PaymentOrder extends Omit<PurchaseRequest, 'player'> {
  readonly id: string;
  readonly goods: number;
  /** Id of the offer. A player has at most one open order for each offer. */
  readonly offer: string;
  readonly createdDt: number;
  isPaid?: boolean;
}

/** Bill for an order. */
export interface Bill {
  /** Amount that is left to pay, in yuan. */
  readonly price: number;
  /** Number of vouchers that were deducted from the original price. */
  readonly vouchers: number;
}

const orderStateOf = playerState('orders', () => ({
  orders: [] as PaymentOrder[],
  /** Number of purchases, by goods id. */
  paid: {} as Record<number, number>,
}));

export const countPurchases = (player: Player, goods: number): number => orderStateOf(player).paid[goods] ?? 0;

/** Seconds for which an order is valid. */
const ORDER_LIFETIME = 2 * DAY;

const isOrderValid = ({ now }: Player, { createdDt }: PaymentOrder): boolean => now < createdDt + ORDER_LIFETIME;

/** Creates an order, or returns the open order for the same offer. */
export function placeOrder(request: PurchaseRequest, goods: number): PaymentOrder {
  const { player, ...requestData } = request;
  const offer = requireOffer(request, goods);
  const ownState = orderStateOf(player);
  ownState.orders = ownState.orders.filter((order) => isOrderValid(player, order));
  const openOrder = ownState.orders.find((order) => order.offer === offer.id && !order.isPaid);
  if (openOrder) return openOrder;
  // Anyone who has the id can pay the order, even in another browser. So the id must be hard to guess.
  const id = `${player.id}-${randomBytes(16).toString('hex')}`;
  const order = { ...requestData, id, goods, offer: offer.id, createdDt: player.now };
  ownState.orders.push(order);
  return order;
}

export function findOrder(player: Player, id: string): PaymentOrder {
  const order = orderStateOf(player).orders.find((each) => each.id === id);
  if (!order || !isOrderValid(player, order)) throw new RequestError(ShopError.NoSuchOrder);
  return order;
}

export function markAsPaid(player: Player, order: PaymentOrder): void {
  order.isPaid = true;
  orderStateOf(player).paid[order.goods] = countPurchases(player, order.goods) + 1;
}

/** Offer of an open order. Throws if it is no longer available. */
export const offerForOrder = (player: Player, order: PaymentOrder): Offer =>
  requireOffer({ ...order, player }, order.goods);

function requireOffer(request: PurchaseRequest, goods: number): Offer {
  const offer = findPaidOffer(request);
  if (offer?.goods !== goods || isSoldOut(request.player, offer)) throw new RequestError(ShopError.NotOnSale);
  return offer;
}

/** Name of the ordered goods, as shown to the player. */
export const orderedGoodsNameOf = ({ goods }: PaymentOrder, { name }: Offer): string =>
  name ?? productNameOf(findGoods(goods)!);

/** Returns the bill for an order. Vouchers are deducted automatically, except from orders for diamonds. */
export function billForOrder(player: Player, { goods }: PaymentOrder): Bill {
  const { price, diamond } = findGoods(goods)!;
  const ownedVouchers = diamond ? 0 : amountOf(player, Entity.EEntityTypeItem, VOUCHER_CODE);
  const vouchers = Math.min(price, ownedVouchers);
  return { price: price - vouchers, vouchers };
}
