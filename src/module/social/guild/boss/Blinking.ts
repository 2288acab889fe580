import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Blinking: Blinking;
  }
}

/** Seconds from one pair to the next, from one blink to the next, and for which eyes are shut. */
const STEP = 0.35;
const PERIOD = 4.2;
const SHUT = 0.14;

/** Eyes that blink when it is their turn. */
@RefClass
export class Blinking extends Component {
  turn = 0;
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    const since = (this.time + PERIOD - ((this.turn * STEP) % PERIOD)) % PERIOD;
    this.node.scaleY = since < SHUT ? 0.12 : 1;
  }
}
