import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { goodsFor } from '#sandbox/features/payment/diamonds';
import { billOf, findOrder, nameOf, offerOf, placeOrder } from '#sandbox/features/payment/orders';
import { settle } from '#sandbox/features/payment/settle';
import type { Action, Asked, WebAnswer } from './Publisher';
import { payPage } from './payPage';

/** Where a player pays for an order: whoever has its id may. */
export const PAY_PATH = '/pay';

interface PayDeskOptions {
  isToken: (username: string, token: string) => boolean;
  /** Systems whose players may not pay, by their codes. */
  closedTo: ReadonlySet<string>;
  /** Orders can be settled without anybody being asked. */
  allowTests?: boolean;
}

/** Where players pay. No money changes hands here: a page asks whether they would. */
export class PayDesk {
  /** What clients ask the publisher for. */
  readonly actions: Readonly<Record<string, Action>> = {
    pay_goods_list: ({ playerId }) => (playerId ? goodsFor(this.world.findPlayer(Number(playerId))) : []),
    pay_order: (asked) => this.attempt(() => this.takeOrder(asked)),
    test_pay: ({ order_id }) => (this.options.allowTests ? this.pay(order_id) : { status: 'refused' }),
  };

  constructor(
    private readonly world: World,
    private readonly options: PayDeskOptions,
  ) {}

  /** The page for an order; a POST pays it, for the price that the page has named if it tells that. */
  answer({ order, price }: Asked, method: string): WebAnswer {
    if (method === 'POST')
      return { status: 200, text: JSON.stringify(this.pay(order, price ? Number(price) : undefined)) };
    const bill = this.attempt(() => this.billFor(order));
    return { status: 200, text: payPage(bill), type: 'text/html; charset=utf-8' };
  }

  private takeOrder({ username = '', token = '', area, os_code = '', goods_id, code = '', ext }: Asked) {
    if (this.options.closedTo.has(os_code)) throw new Refusal(ErrorCode.Locked);
    const playerId = this.options.isToken(username, token) && this.world.accounts.find(Number(area), username);
    const player = this.world.findPlayer(playerId || 0);
    const { activityType } = parseJsonAnswer<{ activityType: number }>(ext) ?? {};
    const { id, createdDt } = placeOrder({ player, activityType, key: code }, Number(goods_id));
    const url = `.${PAY_PATH}?order=${id}`;
    return { data: { order_id: id, order_time: createdDt, ext: { url }, url } };
  }

  private billFor(orderId?: string): object {
    const player = this.ownerOf(orderId);
    const order = findOrder(player, orderId!);
    if (order.isPaid) return { isPaid: true };
    return { name: nameOf(order, offerOf(player, order)), ...billOf(player, order) };
  }

  private pay(orderId?: string, agreed?: number): object {
    return this.attempt(() => ({ isNew: settle(this.ownerOf(orderId), orderId!, agreed) }));
  }

  /** Ids of orders begin with the player's. */
  private ownerOf(orderId = ''): Player {
    return this.world.findPlayer(Number.parseInt(orderId, 10) || 0);
  }

  /** All or nothing; whoever is refused reads why. */
  private attempt(work: () => object): { status: string; msg?: string } {
    try {
      return { status: 'ok', ...this.world.transact(work) };
    } catch (error) {
      if (error instanceof Refusal) return { status: 'refused', msg: error.message };
      throw error;
    }
  }
}
