import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RingRunner: RingRunner;
  }
}

/** Goes around twelve prizes. Its way is counted in laps, from the first prize on. */
@RefClass
export abstract class RingRunner extends BaseComponent {
  /** Seconds that a lap takes. */
  abstract readonly lapTime: number;
  private passed = 0;

  get way(): number {
    return this.passed;
  }

  override onEnable(): void {
    this.way = this.passed;
  }

  set way(way: number) {
    this.passed = way;
    this.place(way - Math.floor(way));
  }

  /** Where on a lap a prize is passed; the first one is 1. */
  abstract wayTo(prize: number): number;
  protected abstract place(way: number): void;
}
