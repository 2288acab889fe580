import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    JarHammer: JarHammer;
  }
}

/** Angles of the hammer in degrees: raised, and on the jar. */
const [RAISED_ANGLE, HIT_ANGLE] = [-50, 34];

/** Hammer that breaks a jar into two halves. */
@RefClass
export class JarHammer extends BaseComponent {
  mallet: Node | null = null;
  left: GameSprite | null = null;
  right: GameSprite | null = null;

  override onDisable(): void {
    this.hide();
  }

  hide(): void {
    for (const part of [this.mallet, this.left?.node, this.right?.node]) if (part) part.active = false;
  }

  /** Returns the animation of a hit at `x`, `y`. `onHit` is called when the jar breaks. */
  createHit({ x, y }: Point, floorType: number, onHit: () => void): Tween {
    const { node, mallet, left, right } = this;
    if (!mallet || !left || !right) return tween(node).call(onHit);
    const halves = [left, right].map((half, i) => {
      const side = i ? 1 : -1;
      return tween(half.node)
        .set({ x: 0, y: 0, angle: 0, opacity: 255 })
        .to(0.28, { x: 34 * side, y: -14, angle: -38 * side, opacity: 0 }, { easing: 'outQuad' });
    });
    return tween(node)
      .call(() => {
        node.setPosition(x, y);
        mallet.active = true;
        mallet.angle = RAISED_ANGLE;
      })
      .chain(tween(mallet).to(0.1, { angle: HIT_ANGLE }, { easing: 'inQuad' }))
      .call(() => {
        left.replace(`activity/ui/340/left${floorType}`);
        right.replace(`activity/ui/340/right${floorType}`);
        left.node.active = right.node.active = true;
        AudioMgr.Ins.playSound(AudioConfig.Coin);
        onHit();
      })
      .parallel(...halves)
      .call(() => this.hide());
  }
}
