import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';

/** Moves and scales its node to show one part of the world that its children form. */
@RefClass
export class Camera extends Component {
  private lookX = 0;
  private lookY = 0;
  private zoomFactor = 1;

  /** Point of the world that is shown in the middle. */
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
    return this.zoomFactor;
  }
  set zoom(zoom: number) {
    this.zoomFactor = zoom;
    this.aim();
  }

  protected override attach(): void {
    // As a render group, the world is moved as a whole instead of node by node.
    this.node.view.isRenderGroup = true;
    this.aim();
  }

  private aim(): void {
    this.node.setScale(this.zoomFactor);
    this.node.setPosition(-this.lookX * this.zoomFactor, -this.lookY * this.zoomFactor);
  }
}
