import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MoonEatingScene: MoonEatingScene;
  }
}

const ui = (name: string): string => `activity/ui/18/${name}`;

/** Number of bites until the moon is gone. */
const MAX_BITES = 7;
/** Horizontal position of the dog. */
const DOG_X = 232;
/** Horizontal position of the edge of the uneaten moon. */
const MOON_EDGE_X = 196;
/** Pixels by which each bite moves the moon's edge. */
const BITE_WIDTH = 50;
/** Vertical position of the moon below the hills. */
const MOON_BOTTOM_Y = -330;
/** Highest vertical position of the moon. */
const MOON_TOP_Y = 284;

/** Scene with the moon, which is a cake, and the dog that eats it. */
@RefClass
export class MoonEatingScene extends BaseComponent {
  moon: GameSprite | null = null;
  eater: GameSprite | null = null;
  crumbs: Node | null = null;
  private bites = 0;

  /** Shows the scene at rest. `eatenRatio` is the eaten part of the moon, 0 to 1. */
  show(eatenRatio: number): void {
    this.setBites(eatenRatio);
    Object.assign(this.moon!.node, { y: MOON_TOP_Y, angle: 0 });
    Object.assign(this.eater!.node, { x: DOG_X, scale: 1 });
    this.eater!.source = ui('eater');
    this.crumbs!.active = false;
  }

  /** The dog leans over, takes a bite and chews. */
  playBite(eatenRatio: number): Tween {
    const { node } = this.eater!;
    return tween(node)
      .call(() => {
        this.eater!.source = ui('eater_bites');
      })
      .to(0.2, { x: Math.min(DOG_X, MOON_EDGE_X - this.bites * BITE_WIDTH + 60) }, { easing: 'outQuad' })
      .call(() => {
        this.setBites(eatenRatio);
        this.scatterCrumbs();
        this.eater!.source = ui('eater');
        tween(this.moon!.node).to(0.05, { angle: 2 }).to(0.08, { angle: -2 }).to(0.08, { angle: 0 }).start();
      })
      .to(0.24, { x: DOG_X }, { easing: 'inOutQuad' })
      .repeat(2, tween(node).to(0.09, { scaleX: 1.07, scaleY: 0.95 }).to(0.09, { scaleX: 1, scaleY: 1 }));
  }

  /** The rest of the old moon sets, and a new one rises. */
  playNewMoon(eatenRatio: number): Tween {
    const { node } = this.moon!;
    return tween(node)
      .to(0.3, { y: MOON_BOTTOM_Y }, { easing: 'inQuad' })
      .call(() => this.setBites(eatenRatio))
      .to(0.45, { y: MOON_TOP_Y }, { easing: 'outBack' });
  }

  private setBites(eatenRatio: number): void {
    this.bites = Math.min(MAX_BITES, Math.floor(Math.max(0, eatenRatio) * (MAX_BITES + 1)));
    this.moon!.source = ui(`moon${this.bites}`);
  }

  private scatterCrumbs(): void {
    const { crumbs } = this;
    crumbs!.active = true;
    crumbs!.x = MOON_EDGE_X - this.bites * BITE_WIDTH;
    crumbs!.children.forEach((crumb, i) => {
      crumb.setPosition(0, 0);
      crumb.opacity = 255;
      tween(crumb)
        .by(0.16, { x: 26 * (i - 2), y: 30 + 12 * (i % 3) }, { easing: 'outQuad' })
        .by(0.34, { x: 10 * (i - 2), y: -150 }, { easing: 'inQuad' })
        .to(0.1, { opacity: 0 })
        .start();
    });
  }
}
