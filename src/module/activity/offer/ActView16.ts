import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GiftPanel } from './GiftPanel';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { packsOf } from './offers';

/** Gift for new players who have passed the first levels. */
@RefClass
export class ActView16 extends GiftPanel {
  override readonly skinName = 'activity/prefabs/views/ActView16';
  override code = Code.NewRole;
  protected override readonly nodeNames = GIFT_NODE_NAMES.ActView16;
  protected override readonly timeSuffix = '后消失';

  override _updateCurGift(): void {
    super._updateCurGift();
    const background = this._curConfig?.[5];
    if (background) this.sprite('img_bg').replace(`activity/ui/16/${background}`);
  }

  /**
   * Closes without a message after a purchase or when the gift has expired. The message only appears if the config
   * lacks the gift.
   */
  protected override closeEmptyPanel(): void {
    if (packsOf(Code.NewRole).length > 0) super.closeEmptyPanel();
    else this.close();
  }
}
