import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PaymentListView } from './PaymentListView';

/** Packs for money, and what their sum brings. */
@RefClass
export class ActView130 extends PaymentListView {
  override code = Code.WishGifts;
}
