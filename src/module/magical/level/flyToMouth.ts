import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSprite } from '#extension/component/GameSprite';

export interface FlyingIcon {
  readonly icon: string;
  /** Cell from which the picture starts. */
  readonly from: Node;
}

/** Seconds between the starts of two pictures. */
const START_INTERVAL = 0.05;

/** Moves pictures in an arc to `mouth`, where they vanish. Returns the seconds until the first one arrives. */
export function flyToMouth(
  pictures: readonly Node[],
  icons: readonly FlyingIcon[],
  mouth: Node,
  seconds = 0.3,
): number {
  for (const [i, { icon, from }] of icons.slice(0, pictures.length).entries()) {
    const picture = pictures[i];
    const localPositionOf = (node: Node) => {
      const { x, y } = node.toWorld(0, 0);
      return picture.parent!.toLocal(x, y);
    };
    const [start, mouthPosition] = [localPositionOf(from), localPositionOf(mouth)];
    picture.getComponent(GameSprite)!.replace(icon);
    picture.setPosition(start.x, start.y);
    picture.active = true;
    tween(picture)
      .delay(i * START_INTERVAL)
      .to(seconds, { x: mouthPosition.x }, { easing: 'linear' })
      .call(() => {
        picture.active = false;
      })
      .start();
    tween(picture)
      .delay(i * START_INTERVAL)
      .to(seconds, { y: mouthPosition.y }, { easing: 'outBack' })
      .start();
  }
  return seconds;
}
