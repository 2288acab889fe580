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
const BITES = 7;
/** Horizontal positions of the dog and of the moon's edge, and how far the edge moves with each bite. */
const SEAT = 232;
const EDGE = 196;
const STEP = 50;
/** Heights of the moon: below the hills, and at the top. */
const SET = -330;
const ZENITH = 284;

/** Scene with the moon, which is a cake, and the dog that eats it. */
@RefClass
export class MoonEatingScene extends BaseComponent {
  moon: GameSprite | null = null;
  eater: GameSprite | null = null;
  crumbs: Node | null = null;
  private bites = 0;

  /** Shows the scene at rest. `eatenRatio` is the eaten part of the moon, 0 to 1. */
  show(share: number): void {
    this.setBites(share);
    Object.assign(this.moon!.node, { y: ZENITH, angle: 0 });
    Object.assign(this.eater!.node, { x: SEAT, scale: 1 });
    this.eater!.source = ui('eater');
    this.crumbs!.active = false;
  }

  /** The dog leans over, takes a bite and chews. */
  bite(share: number): Tween {
    const { node } = this.eater!;
    return tween(node)
      .call(() => {
        this.eater!.source = ui('eater_bites');
      })
      .to(0.2, { x: Math.min(SEAT, EDGE - this.bites * STEP + 60) }, { easing: 'outQuad' })
      .call(() => {
        this.setBites(share);
        this.scatter();
        this.eater!.source = ui('eater');
        tween(this.moon!.node).to(0.05, { angle: 2 }).to(0.08, { angle: -2 }).to(0.08, { angle: 0 }).start();
      })
      .to(0.24, { x: SEAT }, { easing: 'inOutQuad' })
      .repeat(2, tween(node).to(0.09, { scaleX: 1.07, scaleY: 0.95 }).to(0.09, { scaleX: 1, scaleY: 1 }));
  }

  /** The rest of the old moon sets, and a new one rises. */
  rise(share: number): Tween {
    const { node } = this.moon!;
    return tween(node)
      .to(0.3, { y: SET }, { easing: 'inQuad' })
      .call(() => this.setBites(share))
      .to(0.45, { y: ZENITH }, { easing: 'outBack' });
  }

  private setBites(share: number): void {
    this.bites = Math.min(BITES, Math.floor(Math.max(0, share) * (BITES + 1)));
    this.moon!.source = ui(`moon${this.bites}`);
  }

  private scatter(): void {
    const { crumbs } = this;
    crumbs!.active = true;
    crumbs!.x = EDGE - this.bites * STEP;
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
