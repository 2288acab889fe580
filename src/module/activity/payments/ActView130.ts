import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PaymentListView } from './PaymentListView';

/** Packs for money, and rewards for the total payments. */
@RefClass
export class ActView130 extends PaymentListView {
  override code = Code.WishGifts;
}
