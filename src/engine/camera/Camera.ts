import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';

/** Moves and scales its node to show one part of the world that its children form. */
@RefClass
export class Camera extends Component {
  private centerX = 0;
  private centerY = 0;
  private zoomFactor = 1;

  /** X coordinate of the point in the world that the camera shows in the middle. */
  get offsetX(): number {
    return this.centerX;
  }
  set offsetX(x: number) {
    this.centerX = x;
    this.updateNode();
  }
  get offsetY(): number {
    return this.centerY;
  }
  set offsetY(y: number) {
    this.centerY = y;
    this.updateNode();
  }
  get zoom(): number {
    return this.zoomFactor;
  }
  set zoom(zoom: number) {
    this.zoomFactor = zoom;
    this.updateNode();
  }

  protected override attach(): void {
    // Makes the world a render group, so that it is moved as a whole instead of node by node.
    this.node.view.isRenderGroup = true;
    this.updateNode();
  }

  private updateNode(): void {
    this.node.setScale(this.zoomFactor);
    this.node.setPosition(-this.centerX * this.zoomFactor, -this.centerY * this.zoomFactor);
  }
}
