import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GiftPanel } from './GiftPanel';
import { GIFT_NODE_NAMES } from './giftNodeNames';

/** Gift that is offered once, to some players who have never paid. */
@RefClass
export class ActView32 extends GiftPanel {
  override readonly skinName = 'activity/prefabs/views/ActView32';
  override code = Code.NoRechargeGift;
  protected override readonly nodeNames = GIFT_NODE_NAMES.ActView32;
  protected override readonly timeSuffix = '';
}
