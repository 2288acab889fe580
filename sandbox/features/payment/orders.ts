import { randomBytes } from 'node:crypto';
import { DAY } from '#define/Time';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { findGoods, VOUCHER } from '#rules/payment/goods';
import { Refusal } from '../../ErrorCode';
import type { Player } from '../../Player';
import { ShopError } from '../../refusals/shop';
import { statePart } from '../../State';
import { isSoldOut, type Offer } from '../../sales';
import { amountOf } from '../../trade';
import { findOnSale, type Wish } from './onSale';

export interface Order extends Omit<Wish, 'player'> {
  readonly id: string;
  readonly goods: number;
  readonly createdDt: number;
  isPaid?: boolean;
}

/** By the id of the offer: a player has one open order for each. */
const orders = statePart('orders', (): Record<string, Order> => ({}));

/** So long an order is known. */
const LIFE = 2 * DAY;

const isKnown = ({ now }: Player, { createdDt }: Order): boolean => now < createdDt + LIFE;

/** Whoever asks again before he has paid gets the same order. */
export function placeOrder(wish: Wish, goods: number): Order {
  const { player, ...place } = wish;
  const offer = findOnSale(wish);
  if (offer?.goods !== goods || isSoldOut(player, offer)) throw new Refusal(ShopError.NotOnSale);
  const known = orders(player);
  for (const [id, order] of Object.entries(known)) if (!isKnown(player, order)) delete known[id];
  const last = known[offer.id];
  if (last && !last.isPaid) return last;
  // Whoever has the id may pay, also in another browser.
  const id = `${player.id}-${randomBytes(16).toString('hex')}`;
  known[offer.id] = { ...place, id, goods, createdDt: player.now };
  return known[offer.id];
}

export function findOrder(player: Player, id: string): Order {
  const order = Object.values(orders(player)).find((each) => each.id === id);
  if (!order || !isKnown(player, order)) throw new Refusal(ShopError.NoSuchOrder);
  return order;
}

/** What an open order is for, if it can still be had. */
export function offerOf(player: Player, order: Order): Offer {
  const offer = findOnSale({ ...order, player });
  if (offer?.goods !== order.goods || isSoldOut(player, offer)) throw new Refusal(ShopError.NotOnSale);
  return offer;
}

/** What is to be paid in 元, and with so many 代金券: they go first, and pay for gifts alone. */
export function billOf(player: Player, { goods }: Order): { price: number; vouchers: number } {
  const { price, diamond } = findGoods(goods)!;
  const owned = diamond ? 0 : amountOf(player, Entity.EEntityTypeItem, VOUCHER);
  const vouchers = Math.min(price, owned);
  return { price: price - vouchers, vouchers };
}
