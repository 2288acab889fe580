import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import { Component } from '#engine/scene/Component';
import { Graphics } from '#engine/shape/Graphics';
import { tween } from '#engine/tween/Tween';

const maskColor = 0x1a0e1c;
/** Milliseconds in which a second tap still means the button that opened the panel. */
const doubleTap = 400;

/** Darkens the whole screen, each time its panel opens. */
@RefClass
export class PanelMask extends Component {
  /** 0 to 1 */
  alpha = 0.66;
  /** Seconds in which it appears. */
  duration = 0.15;
  private shownAt = 0;

  static override readonly requires = [Graphics];

  get isNew(): boolean {
    return clock.now() - this.shownAt < doubleTap;
  }

  override onEnable(): void {
    this.shownAt = clock.now();
    const { width, height } = engine.viewport;
    // Twice the screen, since the panel may have only a part of it.
    this.node.setSize(width * 2, height * 2);
    const graphics = this.getComponent(Graphics)!;
    graphics.clear();
    graphics.rect(-width, -height, width * 2, height * 2, maskColor, this.alpha * 255);
    this.node.opacity = 0;
    tween(this.node).to(this.duration, { opacity: 255 }).start();
  }
}
