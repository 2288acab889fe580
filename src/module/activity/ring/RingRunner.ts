import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RingRunner: RingRunner;
  }
}

/** Base class of the vehicles that circle twelve prizes. `laps` is the distance covered, in laps. */
@RefClass
export abstract class RingRunner extends BaseComponent {
  /** Seconds per lap. */
  abstract readonly lapTime: number;
  private lapsDone = 0;

  get laps(): number {
    return this.lapsDone;
  }

  override onEnable(): void {
    this.laps = this.lapsDone;
  }

  set laps(laps: number) {
    this.lapsDone = laps;
    this.moveTo(laps - Math.floor(laps));
  }

  /** Returns where a prize is on the track, as a ratio of a lap from 0 to 1. The first prize has number 1. */
  abstract positionOfPrize(prize: number): number;
  protected abstract moveTo(laps: number): void;
}
