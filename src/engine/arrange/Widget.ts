import { RefClass } from '../base/ClassUtils';
import { engine } from '../frame/Engine';
import { Component } from '../scene/Component';
import { type ArrangingComponent, arranger } from './arranger';

/** Design pixels, or a percentage of the parent's size like '10%'. With null the side isn't aligned. */
export type Margin = number | `${number}%` | null;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Widget: Widget;
  }
}

/**
 * Aligns its node to the edges or the centre of the parent; with two opposite edges the node is stretched. The node is
 * moved only when the result changes, so it can be moved freely in between. Scale is ignored.
 */
@RefClass
export class Widget extends Component implements ArrangingComponent {
  top: Margin = null;
  bottom: Margin = null;
  left: Margin = null;
  right: Margin = null;
  /** Distance of the node's centre from the parent's, to the right and upwards. */
  horizontalCenter: Margin = null;
  verticalCenter: Margin = null;
  /** Whether the upper and lower edges avoid the areas that a notch or home bar covers. */
  isInSafeArea = false;
  /**
   * Whether the node extends beyond the upper or lower edge of its parent to the edge of the screen. For parents that
   * avoid the notch and the home bar.
   */
  extendsToTop = false;
  extendsToBottom = false;

  private lastX: number | null = null;
  private lastY: number | null = null;

  /** Aligns the node now, even if it has been moved since. */
  updateAlignment(): void {
    this.lastX = this.lastY = null;
    this.arrange();
  }

  arrange(): boolean {
    const { node } = this;
    const { parent } = node;
    if (!parent) return false;
    const { safeTop, safeBottom } = engine.viewport;
    const left = toPixels(this.left, parent.width);
    const right = toPixels(this.right, parent.width);
    const topInset = safeTop * (Number(this.isInSafeArea) - Number(this.extendsToTop));
    const bottomInset = safeBottom * (Number(this.isInSafeArea) - Number(this.extendsToBottom));
    const top = toPixels(this.top, parent.height, topInset);
    const bottom = toPixels(this.bottom, parent.height, bottomInset);

    const width = left !== null && right !== null ? Math.max(0, parent.width - left - right) : node.width;
    const height = top !== null && bottom !== null ? Math.max(0, parent.height - top - bottom) : node.height;
    const isResized = width !== node.width || height !== node.height;
    if (isResized) node.setSize(width, height);

    const fromLeft = edgeDistance(left, right, toPixels(this.horizontalCenter, parent.width), parent.width - width);
    const fromBottom = edgeDistance(bottom, top, toPixels(this.verticalCenter, parent.height), parent.height - height);
    const x = fromLeft === null ? null : fromLeft - parent.anchorX * parent.width + node.anchorX * width;
    const y = fromBottom === null ? null : fromBottom - parent.anchorY * parent.height + node.anchorY * height;
    if (x !== null && x !== this.lastX) node.x = x;
    if (y !== null && y !== this.lastY) node.y = y;
    const isChanged = isResized || x !== this.lastX || y !== this.lastY;
    this.lastX = x;
    this.lastY = y;
    return isChanged;
  }

  protected override attach(): void {
    this.lastX = this.lastY = null;
    arranger.add(this);
  }

  protected override detach(): void {
    arranger.remove(this);
  }
}

function toPixels(margin: Margin, parentLength: number, inset = 0): number | null {
  if (margin === null) return null;
  return (typeof margin === 'number' ? margin : (Number.parseFloat(margin) / 100) * parentLength) + inset;
}

/**
 * Distance between the left or lower edges of node and parent. `freeLength` is the parent's length minus the node's.
 */
function edgeDistance(
  nearMargin: number | null,
  farMargin: number | null,
  center: number | null,
  freeLength: number,
): number | null {
  if (nearMargin !== null) return nearMargin;
  if (farMargin !== null) return freeLength - farMargin;
  return center === null ? null : freeLength / 2 + center;
}
