import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { PushRechargeP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { VOUCHER_CODE } from '#rules/payment/goods';
import { recordSale } from '#sandbox/common/sales';
import { countProgress } from '#sandbox/common/taskProgress';
import { type Cost, grant, pay, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ShopError } from '#sandbox/errors/shop';
import { sendMail } from '../mail';
import { toPlayerInfo } from '../player/toPlayerInfo';
import { billForOrder, findOrder, markAsPaid, offerForOrder, orderedGoodsNameOf } from './orders';

/**
 * Delivers the goods of a paid order. Returns false if they were already delivered. Throws if the price is no longer
 * `agreedPrice`, for example because the player has used vouchers in the meantime.
 */
export function settleOrder(player: Player, id: string, agreedPrice?: number): boolean {
  const delivery = player.world.transactAt(player.now, () => deliverOrder(player, id, agreedPrice));
  // Pushes the reward last, because it makes the client open a reward window. So the screens behind this window are
  // already up to date.
  if (delivery)
    player.push(PushRechargeP_PlayerInfo_S2C, { playerVipInfo: toPlayerInfo(player).playerVip, ...delivery });
  return delivery !== undefined;
}

function deliverOrder(
  player: Player,
  id: string,
  agreedPrice?: number,
): { clientReward: Reward; clientCost: Cost } | undefined {
  const order = findOrder(player, id);
  if (order.isPaid) return undefined;
  const offer = offerForOrder(player, order);
  const { price, vouchers } = billForOrder(player, order);
  if (price !== (agreedPrice ?? price)) throw new RequestError(ShopError.Changed);
  const clientCost = vouchers ? pay(player, [[Entity.EEntityTypeItem, VOUCHER_CODE, vouchers]]) : {};
  const rewards = recordSale(player, offer);
  markAsPaid(player, order);
  if (price) {
    countProgress(player, TaskSubType.RechargeTimes);
    countProgress(player, TaskSubType.RechargeMoney, price);
    grant(player, [[Entity.EEntityTypeExp, Exp.EExpTypeVip, price]]);
  }
  if (player.client) return { clientReward: grant(player, rewards), clientCost };
  sendMail(player, { key: Mail.EMailTypeRecharge, propertys: [orderedGoodsNameOf(order, offer)], attachs: rewards });
  return { clientReward: {}, clientCost };
}
