import { RefClass } from '#engine/base/ClassUtils';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonBarrage: CommonBarrage;
  }
}

/** Messages that fly across the screen from right to left in several lanes. Each new message uses the next lane. */
@RefClass
export class CommonBarrage extends BaseComponent {
  /** Label that is copied for each message. */
  item: Node | null = null;
  lanes = 3;
  laneHeight = 44;
  /** Pixels per second. */
  speed = 160;
  private nextLane = 0;

  override onLoad(): void {
    if (this.item) this.item.active = false;
  }

  showMessage(text: string): void {
    const { node, item, lanes, laneHeight, speed } = this;
    if (!item) return;
    const message = clone(item);
    const label = message.getComponent(Label);
    if (label) label.string = text;
    message.active = true;
    message.setAnchor(0, 0.5);
    message.setPosition(node.width / 2, ((lanes - 1) / 2 - this.nextLane) * laneHeight);
    this.nextLane = (this.nextLane + 1) % lanes;
    node.addChild(message);
    const distance = node.width + message.width;
    tween(message)
      .by(distance / speed, { x: -distance })
      .call(() => message.destroy())
      .start();
  }
}
