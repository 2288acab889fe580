import { randomBytes } from 'node:crypto';
import { DAY } from '#define/Time';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { findGoods, nameOf as nameOfGoods, VOUCHER } from '#rules/payment/goods';
import { isSoldOut, type Offer } from '#sandbox/common/sales';
import { amountOf } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { ShopError } from '#sandbox/refusals/shop';
import { findOnSale, type Wish } from './onSale';

export interface Order extends Omit<Wish, 'player'> {
  readonly id: string;
  readonly goods: number;
  /** The id of what it is for: a player has one open order for each offer. */
  readonly offer: string;
  readonly createdDt: number;
  isPaid?: boolean;
}

/** What is to be paid in 元, and with so many 代金券. */
export interface Bill {
  readonly price: number;
  readonly vouchers: number;
}

const ledger = statePart('orders', () => ({
  orders: [] as Order[],
  /** How often the player has paid for each of the goods. */
  paid: {} as Record<number, number>,
}));

export const timesPaid = (player: Player, goods: number): number => ledger(player).paid[goods] ?? 0;

/** So long an order is known. */
const LIFE = 2 * DAY;

const isKnown = ({ now }: Player, { createdDt }: Order): boolean => now < createdDt + LIFE;

/** Whoever asks again before he has paid gets the same order. */
export function placeOrder(wish: Wish, goods: number): Order {
  const { player, ...place } = wish;
  const offer = onOffer(wish, goods);
  const own = ledger(player);
  own.orders = own.orders.filter((order) => isKnown(player, order));
  const open = own.orders.find((order) => order.offer === offer.id && !order.isPaid);
  if (open) return open;
  // Whoever has the id may pay, also in another browser.
  const id = `${player.id}-${randomBytes(16).toString('hex')}`;
  const order = { ...place, id, goods, offer: offer.id, createdDt: player.now };
  own.orders.push(order);
  return order;
}

export function findOrder(player: Player, id: string): Order {
  const order = ledger(player).orders.find((each) => each.id === id);
  if (!order || !isKnown(player, order)) throw new Refusal(ShopError.NoSuchOrder);
  return order;
}

export function notePaid(player: Player, order: Order): void {
  order.isPaid = true;
  ledger(player).paid[order.goods] = timesPaid(player, order.goods) + 1;
}

/** What an open order is for, if it can still be had. */
export const offerOf = (player: Player, order: Order): Offer => onOffer({ ...order, player }, order.goods);

function onOffer(wish: Wish, goods: number): Offer {
  const offer = findOnSale(wish);
  if (offer?.goods !== goods || isSoldOut(wish.player, offer)) throw new Refusal(ShopError.NotOnSale);
  return offer;
}

/** What the player reads of it. */
export const nameOf = ({ goods }: Order, { name }: Offer): string => name ?? nameOfGoods(findGoods(goods)!);

/** 代金券 go first, and pay for gifts alone. */
export function billOf(player: Player, { goods }: Order): Bill {
  const { price, diamond } = findGoods(goods)!;
  const owned = diamond ? 0 : amountOf(player, Entity.EEntityTypeItem, VOUCHER);
  const vouchers = Math.min(price, owned);
  return { price: price - vouchers, vouchers };
}
