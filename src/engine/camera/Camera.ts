import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';

/** Looks at a part of its node's children, which stand for a world of their own. */
@RefClass
export class Camera extends Component {
  private lookX = 0;
  private lookY = 0;
  private closeness = 1;

  /** The point of the world in the middle. */
  get offsetX(): number {
    return this.lookX;
  }
  set offsetX(x: number) {
    this.lookX = x;
    this.aim();
  }
  get offsetY(): number {
    return this.lookY;
  }
  set offsetY(y: number) {
    this.lookY = y;
    this.aim();
  }
  get zoom(): number {
    return this.closeness;
  }
  set zoom(zoom: number) {
    this.closeness = zoom;
    this.aim();
  }

  protected override attach(): void {
    // The drawing library then moves the whole world at once instead of each figure in it.
    this.node.view.isRenderGroup = true;
    this.aim();
  }

  private aim(): void {
    this.node.setScale(this.closeness);
    this.node.setPosition(-this.lookX * this.closeness, -this.lookY * this.closeness);
  }
}
