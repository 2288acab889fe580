import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Blinking: Blinking;
  }
}

/** Delay in seconds between the blinks of two neighbouring pairs of eyes. */
const DELAY_PER_TURN = 0.35;
const BLINK_INTERVAL = 4.2;
const BLINK_SECONDS = 0.14;

/** Makes a pair of eyes blink regularly. Several pairs blink one after another, in the order of `turn`. */
@RefClass
export class Blinking extends Component {
  turn = 0;
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    const sinceLastBlink =
      (this.time + BLINK_INTERVAL - ((this.turn * DELAY_PER_TURN) % BLINK_INTERVAL)) % BLINK_INTERVAL;
    this.node.scaleY = sinceLastBlink < BLINK_SECONDS ? 0.12 : 1;
  }
}
