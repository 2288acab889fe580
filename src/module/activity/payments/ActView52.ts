/*
 * Ties the payment list to the activity whose rows createTotalRechargeRows builds, and inherits
 * all behaviour.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PaymentListView } from './PaymentListView';

/** Rewards for total payments. */
@RefClass
export class ActView52 extends PaymentListView {
  override code = Code.OpenServerRecharge;
}
