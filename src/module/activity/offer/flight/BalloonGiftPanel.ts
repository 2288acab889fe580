import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../../common/page/ActivityBasePanel';
import { GiftParcel } from './GiftParcel';

/** A panel whose gift floats in on balloons. */
@RefClass
export class BalloonGiftPanel<C extends Code> extends ActivityBasePanel<C> {
  override isClickMaskerToClose = false;

  protected get parcel(): GiftParcel {
    return this.component('flight', GiftParcel);
  }

  /** Empty, because only the gift moves when the panel opens. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override show(): void {
    this.parcel.flyIn();
  }
}
