import type { Point } from '#engine/scene/BaseNode';
import { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSprite } from '#extension/component/GameSprite';

const FLIGHT_TIME = 0.5;

/** Lets the icon of a reward fly from a screen position to a button, which pulses when the icon arrives. */
export function createRewardIcon(picture: string, from: Point, button: Node, root: Node, onArrived: () => void): void {
  const icon = new Node('reward');
  icon.addComponent(GameSprite).source = picture;
  icon.scale = 1.2;
  root.addChild(icon);
  const start = root.toLocal(from.x, from.y);
  icon.setPosition(start.x, start.y);
  const { x, y } = button.toWorld(0, 0);
  const target = root.toLocal(x, y);
  tween(icon)
    .to(FLIGHT_TIME, { x: target.x, y: target.y, scale: 0.5 }, { easing: 'outCirc' })
    .call(() => {
      icon.destroy();
      tween(button).to(0.2, { scale: 1.2 }, { easing: 'outCirc' }).to(0.1, { scale: 1 }, { easing: 'outCirc' }).start();
      onArrived();
    })
    .ownedBy(icon)
    .start();
}
