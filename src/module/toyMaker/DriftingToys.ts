import { RefClass } from '#engine/base/ClassUtils';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DriftingToys: DriftingToys;
  }
}

const TOY_COUNT = 6;
/** Distance in pixels from the centre to the points where toys appear and disappear. */
const MAX_DISTANCE = 400;
/** Speed at which the toys drift. */
const PIXELS_PER_SECOND = 26;

/** Pictures of the prizes that drift above the machine in an arc. */
@RefClass
export class DriftingToys extends BaseComponent {
  /** Template that is cloned for each visible toy. */
  driftNode: Node | null = null;

  private icons: readonly string[] = [];
  private nextIconIndex = 0;
  private readonly toys: Node[] = [];

  show(icons: readonly string[]): void {
    this.icons = icons;
    this.nextIconIndex = 0;
    for (const toy of this.toys) this.showNextIcon(toy);
  }

  override onLoad(): void {
    const { driftNode } = this;
    if (!driftNode) return;
    for (let i = 0; i < TOY_COUNT; i++) {
      const toy = clone(driftNode);
      toy.active = true;
      toy.x = MAX_DISTANCE * ((2 * i) / TOY_COUNT - 1);
      this.node.addChild(toy);
      this.toys.push(toy);
    }
  }

  override update(dt: number): void {
    for (const toy of this.toys) {
      toy.x += PIXELS_PER_SECOND * dt;
      if (toy.x > MAX_DISTANCE) {
        toy.x -= 2 * MAX_DISTANCE;
        this.showNextIcon(toy);
      }
      toy.y = -32 * (toy.x / MAX_DISTANCE) ** 2;
      toy.angle = 14 * Math.sin(toy.x / 36);
    }
  }

  private showNextIcon(toy: Node): void {
    toy.getComponent(GameSprite)?.replace(this.icons[this.nextIconIndex++ % this.icons.length] ?? '');
  }
}
