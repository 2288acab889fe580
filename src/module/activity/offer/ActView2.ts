import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GiftPanel } from './GiftPanel';
import { GIFT_NODE_NAMES } from './giftNodeNames';

/** Gift that is offered once, after the first recharge. */
@RefClass
export class ActView2 extends GiftPanel {
  override readonly skinName = 'activity/prefabs/views/ActView2';
  override code = Code.CareerGift;
  protected override readonly nodeNames = GIFT_NODE_NAMES.ActView2;
}
