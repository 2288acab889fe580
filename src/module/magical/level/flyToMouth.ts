import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSprite } from '#extension/component/GameSprite';

export interface Bite {
  readonly icon: string;
  /** Where it lies. */
  readonly from: Node;
}

/** Between two bites. */
const LAG = 0.05;

/** Lets pictures fly in an arc, and vanish where they arrive. Gives the seconds until the first one does. */
export function flyToMouth(pictures: readonly Node[], bites: readonly Bite[], mouth: Node, seconds = 0.3): number {
  for (const [i, { icon, from }] of bites.slice(0, pictures.length).entries()) {
    const picture = pictures[i];
    const place = (node: Node) => {
      const { x, y } = node.toWorld(0, 0);
      return picture.parent!.toLocal(x, y);
    };
    const [start, end] = [place(from), place(mouth)];
    picture.getComponent(GameSprite)!.replace(icon);
    picture.setPosition(start.x, start.y);
    picture.active = true;
    tween(picture)
      .delay(i * LAG)
      .to(seconds, { x: end.x }, { easing: 'linear' })
      .call(() => {
        picture.active = false;
      })
      .start();
    tween(picture)
      .delay(i * LAG)
      .to(seconds, { y: end.y }, { easing: 'outBack' })
      .start();
  }
  return seconds;
}
