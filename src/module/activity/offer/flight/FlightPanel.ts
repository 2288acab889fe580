import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../../common/page/ActivityBasePanel';
import { GiftFlight } from './GiftFlight';

/** A panel whose gift floats in on balloons. */
@RefClass
export class FlightPanel<C extends Code> extends ActivityBasePanel<C> {
  override isClickMaskerToClose = false;

  protected get flight(): GiftFlight {
    return this.component('flight', GiftFlight);
  }

  /** Only the gift moves when the panel opens. */
  override get movingParts(): readonly Node[] {
    return [];
  }

  override show(): void {
    this.flight.arrive();
  }
}
