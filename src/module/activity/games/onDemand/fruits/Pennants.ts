import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Pennants: Pennants;
  }
}

/** Pennants that flutter more strongly as the pile of fruits comes closer to the red line. */
@RefClass
export class Pennants extends BaseComponent {
  /** How close the pile of fruits is to the red line: from 0 for far away to 1 for touching. */
  danger = 0;
  private time = 0;

  override update(dt: number): void {
    this.time += dt * (1 + 2 * this.danger);
    const amplitude = 3 + 24 * this.danger;
    const { children } = this.node;
    for (let i = 0; i < children.length; i++) children[i].angle = amplitude * Math.sin(this.time * 5 + i * 0.9);
  }
}
