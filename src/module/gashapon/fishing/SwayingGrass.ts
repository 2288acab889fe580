import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SwayingGrass: SwayingGrass;
  }
}

const SWAY_DISTANCE = 9;

/** Grass that sways in the wind. Nearer strips move later. */
@RefClass
export class SwayingGrass extends BaseComponent {
  private time = 0;
  private homeX = 0;

  override onLoad(): void {
    this.homeX = this.node.x;
    this.time = this.node.y / 90;
  }

  override update(dt: number): void {
    this.time += dt;
    this.node.x = this.homeX + SWAY_DISTANCE * Math.sin(0.9 * this.time);
  }
}
