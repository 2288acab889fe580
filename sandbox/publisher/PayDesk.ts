import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import type { World } from '#sandbox/core/World';
import { toGoodsList } from '#sandbox/features/payment/diamonds';
import {
  billForOrder,
  findOrder,
  offerForOrder,
  orderedGoodsNameOf,
  placeOrder,
} from '#sandbox/features/payment/orders';
import { settleOrder } from '#sandbox/features/payment/settleOrder';
import type { ActionHandler, HttpResponse, QueryParams } from './Publisher';
import { payPage } from './payPage';

/** Path of the page on which an order is paid. Anyone who has the order's id can pay it. */
export const PAY_PATH = '/pay';

interface PayDeskOptions {
  isValidToken: (username: string, token: string) => boolean;
  /** Codes of the operating systems on which payments are blocked. */
  blockedSystems: ReadonlySet<string>;
  /** Allows paying orders without the confirmation page. */
  allowTests?: boolean;
}

/** Simulates payments: a page asks the player to confirm, and no money is charged. */
export class PayDesk {
  /** Handlers for payment requests that clients send to the publisher. */
  readonly actions: Readonly<Record<string, ActionHandler>> = {
    pay_goods_list: ({ playerId }) => (playerId ? toGoodsList(this.world.findPlayer(Number(playerId))) : []),
    pay_order: (query) => this.runTransaction(() => this.createOrder(query)),
    test_pay: ({ order_id }) => (this.options.allowTests ? this.pay(order_id) : { status: 'refused' }),
  };

  constructor(
    private readonly world: World,
    private readonly options: PayDeskOptions,
  ) {}

  /**
   * GET returns the payment page of an order. POST pays the order; if `price` is given, it must still be the current
   * price.
   */
  answer({ order, price }: QueryParams, method: string): HttpResponse {
    if (method === 'POST')
      return { status: 200, text: JSON.stringify(this.pay(order, price ? Number(price) : undefined)) };
    const bill = this.runTransaction(() => this.billOfOrder(order));
    return { status: 200, text: payPage(bill), type: 'text/html; charset=utf-8' };
  }

  private createOrder({ username = '', token = '', area, os_code = '', goods_id, code = '', ext }: QueryParams) {
    if (this.options.blockedSystems.has(os_code)) throw new RequestError(ErrorCode.Locked);
    const playerId = this.options.isValidToken(username, token) && this.world.accounts.find(Number(area), username);
    const player = this.world.findPlayer(playerId || 0);
    const { activityType } = parseJsonAnswer<{ activityType: number }>(ext) ?? {};
    const { id, createdDt } = placeOrder({ player, activityType, key: code }, Number(goods_id));
    const url = `.${PAY_PATH}?order=${id}`;
    return { data: { order_id: id, order_time: createdDt, ext: { url }, url } };
  }

  private billOfOrder(orderId?: string): object {
    const player = this.ownerOf(orderId);
    const order = findOrder(player, orderId!);
    if (order.isPaid) return { isPaid: true };
    return { name: orderedGoodsNameOf(order, offerForOrder(player, order)), ...billForOrder(player, order) };
  }

  private pay(orderId?: string, agreedPrice?: number): object {
    return this.runTransaction(() => ({ isNew: settleOrder(this.ownerOf(orderId), orderId!, agreedPrice) }));
  }

  /** Returns the player of an order. The order's id begins with the player's id. */
  private ownerOf(orderId = ''): Player {
    return this.world.findPlayer(Number.parseInt(orderId, 10) || 0);
  }

  /**
   * Runs `work` as one transaction. If it throws a request error, the error message is returned, so that the player
   * sees it.
   */
  private runTransaction(work: () => object): { status: string; msg?: string } {
    try {
      return { status: 'ok', ...this.world.transact(work) };
    } catch (error) {
      if (error instanceof RequestError) return { status: 'refused', msg: error.message };
      throw error;
    }
  }
}
