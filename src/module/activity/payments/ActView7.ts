import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ActivityRow } from '../common/list/ActivityRow';
import { PaymentListView } from './PaymentListView';

/** Rewards for the number of days with a payment. */
@RefClass
export class ActView7 extends PaymentListView {
  override code = Code.RechargeTargetDay;

  override claimRow({ id }: ActivityRow): void {
    this.claim({ code: id });
  }
}
