import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RingRunner: RingRunner;
  }
}

/** Moves around a track with twelve prizes. `laps` is the distance covered, in laps. */
@RefClass
export abstract class RingRunner extends BaseComponent {
  /** Seconds per lap. */
  abstract readonly lapTime: number;
  private passed = 0;

  get way(): number {
    return this.passed;
  }

  override onEnable(): void {
    this.way = this.passed;
  }

  set way(laps: number) {
    this.passed = laps;
    this.place(laps - Math.floor(laps));
  }

  /** Position on the lap at which a prize is passed, 0 to 1. The first prize is 1. */
  abstract prizePosition(prize: number): number;
  protected abstract place(laps: number): void;
}
