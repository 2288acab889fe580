import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PaymentListView } from './PaymentListView';

/** A gift for each day of the week. */
@RefClass
export class ActView85 extends PaymentListView {
  override code = Code.WeekGift;
}
