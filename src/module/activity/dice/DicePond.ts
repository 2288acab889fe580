import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DicePond: DicePond;
  }
}

/** Vertical position of the diver, in pixels, at which the water hides him completely. */
const DIVE_Y = -170;

/** Animates a throw: the die falls into the pond, and a diver brings it back with the thrown number up. */
@RefClass
export class DicePond extends BaseComponent {
  diver: Node | null = null;
  dice: GameSprite | null = null;
  splash: Node | null = null;
  private time = 0;

  override onEnable(): void {
    if (this.diver) this.diver.y = 0;
  }

  override update(dt: number): void {
    this.time += dt;
    if (this.splash) this.splash.scaleX = 1 + 0.05 * Math.sin(this.time * 3);
  }

  throwDie(num: number): Tween {
    const { diver, dice, splash } = this;
    if (!diver || !dice || !splash) return tween(this.node);
    return tween(diver)
      .to(0.2, { y: DIVE_Y }, { easing: 'inQuad' })
      .call(() => {
        dice.replace(`activity/ui/343/die${num}`);
        splash.scaleY = 1.8;
        AudioMgr.Ins.playSound(AudioConfig.Coin);
      })
      .delay(0.15)
      .to(0.35, { y: 0 }, { easing: 'outBack' })
      .call(() => {
        splash.scaleY = 1;
      })
      .delay(0.25);
  }
}
