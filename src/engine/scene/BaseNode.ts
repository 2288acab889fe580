import type { Matrix } from '../render/pixi';
import { View } from '../render/View';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

/** Computes the size of a node from its content. */
export interface Sizer {
  /** Sets the node's size, and resets `sizer` to null. */
  measure(): void;
}

/**
 * Position, size and appearance of a node. The y axis points up, and the origin is the anchor point. Size and anchor
 * don't scale or move children. Position, scale and angle are stored only in the view, because a second copy would slow
 * down moving nodes.
 */
export abstract class BaseNode {
  readonly view = new View();
  abstract parent: BaseNode | null;

  /** Increases with each change of the node itself that affects layouts. */
  shapeVersion = 0;
  /** Increases with each change of the node's children that affects layouts. */
  childrenVersion = 0;
  /** Computes the node's size when it is next read. Null while the size is up to date. */
  sizer: Sizer | null = null;

  private w = 0;
  private h = 0;
  private ax = 0.5;
  private ay = 0.5;

  get x(): number {
    return this.view.position.x;
  }
  set x(x: number) {
    this.view.position.x = x;
  }
  get y(): number {
    return this.view.position.y;
  }
  set y(y: number) {
    this.view.position.y = y;
  }
  setPosition(x: number, y: number): void {
    this.view.position.set(x, y);
  }

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(x: number) {
    this.setScale(x, this.scaleY);
  }
  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(y: number) {
    this.setScale(this.scaleX, y);
  }
  /** Horizontal scale. Setting it also sets the vertical scale. */
  get scale(): number {
    return this.view.scale.x;
  }
  set scale(scale: number) {
    this.setScale(scale);
  }
  /**
   * Negative values mirror the node. A change of scale doesn't update layouts, so a pressed button doesn't move its
   * neighbours.
   */
  setScale(x: number, y = x): void {
    this.view.scale.set(x, y);
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.view.angle;
  }
  set angle(degrees: number) {
    this.view.angle = degrees;
  }

  get width(): number {
    this.sizer?.measure();
    return this.w;
  }
  set width(width: number) {
    this.setSize(width, this.h);
  }
  get height(): number {
    this.sizer?.measure();
    return this.h;
  }
  set height(height: number) {
    this.setSize(this.w, height);
  }
  setSize(width: number, height: number): void {
    if (this.w === width && this.h === height) return;
    this.w = width;
    this.h = height;
    this.markShapeChanged();
    this.onResize();
  }

  get anchorX(): number {
    return this.ax;
  }
  get anchorY(): number {
    return this.ay;
  }
  setAnchor(x: number, y: number): void {
    if (this.ax === x && this.ay === y) return;
    this.ax = x;
    this.ay = y;
    this.markShapeChanged();
    this.onResize();
  }

  /** From 0 to 255. Multiplied by the opacity of all ancestors. */
  get opacity(): number {
    return this.view.alpha * 255;
  }
  set opacity(opacity: number) {
    this.view.alpha = Math.min(255, Math.max(0, opacity)) / 255;
  }
  /** Colour as 0xRRGGBB. Multiplied by the colours of all ancestors. */
  get color(): number {
    return this.view.tint as number;
  }
  set color(color: number) {
    this.view.tint = color;
  }

  /** Whether the node and its descendants are drawn. Their components run in any case. */
  get renderable(): boolean {
    return this.view.renderable;
  }
  set renderable(on: boolean) {
    this.view.renderable = on;
  }

  /** Converts a point from this node's space to world space, which is the space of the scene's root. */
  toWorld(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    for (let node: BaseNode = this; node.parent; node = node.parent) {
      const { a, b, c, d, tx, ty } = node.matrix;
      const px = a * x + c * y + tx;
      y = b * x + d * y + ty;
      x = px;
    }
    out.x = x;
    out.y = y;
    return out;
  }

  /** Converts a point from world space to this node's space. */
  toLocal(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    if (!this.parent) {
      out.x = x;
      out.y = y;
      return out;
    }
    this.parent.toLocal(x, y, out);
    return this.fromParent(out.x, out.y, out);
  }

  /** Converts a point from the parent's space to this node's space. */
  fromParent(x: number, y: number, out: Point): Point {
    const { a, b, c, d, tx, ty } = this.matrix;
    const determinant = a * d - b * c || Number.MIN_VALUE;
    const dx = x - tx;
    const dy = y - ty;
    out.x = (d * dx - c * dy) / determinant;
    out.y = (a * dy - b * dx) / determinant;
    return out;
  }

  /** Returns the node's bounding box in world space. `x` and `y` are its lower left corner. */
  worldRect(out: Rect = { x: 0, y: 0, width: 0, height: 0 }): Rect {
    const { width, height } = this;
    const left = -this.ax * width;
    const bottom = -this.ay * height;
    let minX = Number.POSITIVE_INFINITY;
    let minY = Number.POSITIVE_INFINITY;
    let maxX = Number.NEGATIVE_INFINITY;
    let maxY = Number.NEGATIVE_INFINITY;
    for (let corner = 0; corner < 4; corner++) {
      const point = this.toWorld(left + (corner & 1 ? width : 0), bottom + (corner & 2 ? height : 0), cornerPoint);
      minX = Math.min(minX, point.x);
      minY = Math.min(minY, point.y);
      maxX = Math.max(maxX, point.x);
      maxY = Math.max(maxY, point.y);
    }
    out.x = minX;
    out.y = minY;
    out.width = maxX - minX;
    out.height = maxY - minY;
    return out;
  }

  /** Whether a point in this node's space lies in the node's rectangle. */
  contains(x: number, y: number): boolean {
    const { width, height } = this;
    const fromLeft = x + this.ax * width;
    const fromBottom = y + this.ay * height;
    return fromLeft >= 0 && fromBottom >= 0 && fromLeft <= width && fromBottom <= height;
  }

  protected abstract onResize(): void;

  protected markShapeChanged(): void {
    this.shapeVersion++;
    if (this.parent) this.parent.childrenVersion++;
  }

  private get matrix(): Matrix {
    this.view.updateLocalTransform();
    return this.view.localTransform;
  }
}

const cornerPoint: Point = { x: 0, y: 0 };
