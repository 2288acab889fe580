import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MoonTreeScene: MoonTreeScene;
  }
}

const ui = (name: string): string => `activity/ui/19/${name}`;

/** Seconds between two hits of the axe. */
const HIT_INTERVAL = 1.6;
/** Angle of the axe between two hits, in degrees. */
const AXE_REST_ANGLE = -24;
const GROUND_Y = 20;

/** Scene with the tree on the moon, and the woodcutter who hits the tree again and again. */
@RefClass
export class MoonTreeScene extends BaseComponent {
  trunk: GameSprite | null = null;
  crown: Node | null = null;
  woodcutter: Node | null = null;
  swung: Node | null = null;
  pestle: Node | null = null;
  chips: Node | null = null;
  fruits: Node | null = null;
  /** Called with each hit of the axe. */
  onHit: (() => void) | null = null;
  private tweens: Tween[] = [];

  override onEnable(): void {
    const { swung, woodcutter, pestle } = this;
    swung!.angle = AXE_REST_ANGLE;
    this.chips!.active = false;
    for (const fruit of this.fruits!.children) fruit.active = false;
    const swing = tween(swung!)
      .to(0.5, { angle: AXE_REST_ANGLE + 66 }, { easing: 'outQuad' })
      .to(0.12, { angle: AXE_REST_ANGLE - 42 }, { easing: 'inQuad' })
      .call(() => this.hitTree())
      .to(0.3, { angle: AXE_REST_ANGLE }, { easing: 'outQuad' })
      .delay(HIT_INTERVAL - 0.92);
    const lean = tween(woodcutter!)
      .to(0.5, { angle: 5 })
      .to(0.12, { angle: -7 })
      .to(0.3, { angle: 0 })
      .delay(HIT_INTERVAL - 0.92);
    const pound = tween(pestle!).by(0.3, { y: 30 }, { easing: 'outQuad' }).by(0.14, { y: -30 }, { easing: 'inQuad' });
    this.tweens = [
      tween(swung!).repeatForever(swing),
      tween(woodcutter!).repeatForever(lean),
      tween(pestle!).repeatForever(pound.delay(0.4)),
    ];
    for (const motion of this.tweens) motion.start();
  }

  override onDisable(): void {
    for (const motion of this.tweens) motion.stop();
  }

  /** The moon cakes fall, bounce and roll to the rabbit. */
  dropCakes(icons: readonly string[]): Tween {
    const falling = this.fruits!.children.slice(0, icons.length).map((fruit, i) => {
      fruit.getComponent(GameSprite)!.replace(icons[i]);
      const x = 40 + ((i * 83) % 240);
      Object.assign(fruit, { x, y: 300 + ((i * 37) % 80), opacity: 255, active: true });
      return tween(fruit)
        .delay(0.07 * i)
        .to(0.42, { y: GROUND_Y }, { easing: 'inQuad' })
        .by(0.14, { y: 34 }, { easing: 'outQuad' })
        .by(0.14, { y: -34 }, { easing: 'inQuad' })
        .delay(0.25)
        .parallel(
          tween(fruit).to(0.4, { x: -270, angle: 360 }, { easing: 'inQuad' }),
          tween(fruit).to(0.4, { opacity: 0 }, { easing: 'inCubic' }),
        )
        .call(() => Object.assign(fruit, { active: false, angle: 0 }));
    });
    return tween(this.fruits!).parallel(...falling);
  }

  private hitTree(): void {
    const { trunk, crown, chips } = this;
    trunk!.source = ui('trunk_hit');
    tween(trunk!.node)
      .delay(0.5)
      .call(() => {
        trunk!.source = ui('trunk');
      })
      .start();
    for (const [i, side] of [-1, 1, -1, 0].entries()) {
      tween(crown!)
        .delay(0.08 * i)
        .to(0.08, { angle: 2.4 * side })
        .start();
    }
    chips!.active = true;
    chips!.children.forEach((chip, i) => {
      Object.assign(chip, { x: 0, y: 0, opacity: 255 });
      tween(chip)
        .by(0.16, { x: -20 - 12 * i, y: 34 - 14 * i }, { easing: 'outQuad' })
        .by(0.26, { x: -18 - 6 * i, y: -92 }, { easing: 'inQuad' })
        .to(0.1, { opacity: 0 })
        .start();
    });
    this.onHit?.();
  }
}
