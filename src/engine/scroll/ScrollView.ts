import { arranger } from '../arrange/arranger';
import { RefClass } from '../base/ClassUtils';
import { type Touch, TouchEvent } from '../input/Touch';
import { Mask } from '../mask/Mask';
import type { Point } from '../scene/BaseNode';
import { Component } from '../scene/Component';
import { type Node, NodeEvent } from '../scene/Node';
import { ScrollAxis } from './ScrollAxis';

/** Emitted on the node of a scroll view, with the scroll view as argument. */
export enum ScrollEvent {
  /** The player started to scroll. */
  Begin = 'scroll-begin',
  /** The content moved, for any reason. */
  Scrolling = 'scrolling',
  /** The content stopped. */
  End = 'scroll-end',
}

const wheelTime = 0.15;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    ScrollView: ScrollView;
  }
}

/** Shows a part of its content and lets the player scroll it. The content is a child of the view's node. */
@RefClass
export class ScrollView extends Component {
  static override readonly requires = [Mask];

  protected readonly x = new ScrollAxis(false);
  protected readonly y = new ScrollAxis(true);
  private moved: Node | null = null;
  /** Position of the content when it isn't scrolled. */
  private readonly home: Point = { x: 0, y: 0 };
  private touch: Touch | null = null;
  private isScrolling = false;
  private isWaiting = false;

  get content(): Node | null {
    return this.moved;
  }
  /** Scrolls the new content to its start. */
  set content(content: Node | null) {
    this.moved?.off(NodeEvent.SizeChanged, this.onResize, this);
    this.node.off(NodeEvent.SizeChanged, this.onResize, this);
    this.moved = content;
    if (!content) return;
    content.on(NodeEvent.SizeChanged, this.onResize, this);
    this.node.on(NodeEvent.SizeChanged, this.onResize, this);
    this.onResize();
    this.scrollTo(0, 0, 0);
  }

  /** Whether the content can be scrolled horizontally. A change scrolls it to its start. */
  get horizontal(): boolean {
    return this.x.isOn;
  }
  set horizontal(on: boolean) {
    this.switch(this.x, on);
  }
  get vertical(): boolean {
    return this.y.isOn;
  }
  set vertical(on: boolean) {
    this.switch(this.y, on);
  }

  /**
   * Position of the content's upper left corner relative to that of the view. Positive values are to the right and
   * upwards.
   */
  getScrollOffset(): Point {
    this.read();
    return { x: this.x.isOn ? 0 - this.x.at : 0, y: this.y.isOn ? this.y.at : 0 };
  }

  /** Maximum distances by which the content can be scrolled. Both are positive. */
  getMaxScrollOffset(): Point {
    this.read();
    return { x: this.x.max, y: this.y.max };
  }

  /** Scrolls to the point that is `x` to the right of and `y` below the content's upper left corner. */
  scrollToOffset(x: number, y: number, seconds = 0): void {
    this.scrollTo(x, y, seconds);
  }
  scrollToTop(seconds = 0): void {
    this.scrollTo(null, 0, seconds);
  }
  scrollToBottom(seconds = 0): void {
    this.scrollTo(null, Number.POSITIVE_INFINITY, seconds);
  }
  scrollToRight(seconds = 0): void {
    this.scrollTo(Number.POSITIVE_INFINITY, null, seconds);
  }

  /** Moves the content to the left and up at once. A running movement continues from there. */
  shift(x: number, y: number): void {
    this.read();
    this.x.shift(x);
    this.y.shift(y);
    this.write();
  }

  /** Stops the content, unless the player holds it. */
  stopAutoScroll(): void {
    if (this.touch) return;
    this.x.stop();
    this.y.stop();
  }

  override update(dt: number): void {
    if (this.touch) {
      this.x.track(dt);
      this.y.track(dt);
    } else if (this.isScrolling) {
      this.read();
      this.x.step(dt);
      this.y.step(dt);
      this.write();
      if (this.x.isMoving || this.y.isMoving) return;
      this.isScrolling = false;
      this.settle();
      this.node.emit(ScrollEvent.End, this);
    }
  }

  /** Called by `arranger` once all sizes are known. */
  onArranged(): void {
    this.isWaiting = false;
    if (this.touch || this.isScrolling || !this.enabledInHierarchy) return;
    this.read();
    this.align();
    this.write();
  }

  protected override attach(): void {
    const { node } = this;
    node.on(TouchEvent.Offer, this.onOffer, this);
    node.on(TouchEvent.Move, this.onMove, this);
    node.on(TouchEvent.End, this.onRelease, this);
    node.on(TouchEvent.Cancel, this.onRelease, this);
    node.on(TouchEvent.Wheel, this.onWheel, this);
    this.settle();
  }

  protected override detach(): void {
    const { node } = this;
    node.off(TouchEvent.Offer, this.onOffer, this);
    node.off(TouchEvent.Move, this.onMove, this);
    node.off(TouchEvent.End, this.onRelease, this);
    node.off(TouchEvent.Cancel, this.onRelease, this);
    node.off(TouchEvent.Wheel, this.onWheel, this);
    this.touch = null;
    this.isScrolling = false;
    this.x.stop();
    this.y.stop();
  }

  protected override dispose(): void {
    this.content = null;
  }

  // Overridden by page views

  /** Called when the player lifts the finger. */
  protected release(): void {
    this.x.release();
    this.y.release();
  }

  /** Moves the content to its correct position while it isn't being scrolled. */
  protected align(): void {
    this.x.at = this.x.clamp();
    this.y.at = this.y.clamp();
  }

  /** Scrolls by the mouse wheel. Returns false if the content is already at the end. */
  protected roll(axis: ScrollAxis, by: number): boolean {
    return axis.push(by, wheelTime);
  }

  /** Scrolls to a position. Null keeps the current position on that axis. */
  protected scrollTo(x: number | null, y: number | null, seconds: number): void {
    this.touch = null;
    this.read();
    this.send(this.x, x, seconds);
    this.send(this.y, y, seconds);
    this.write();
  }

  private send(axis: ScrollAxis, to: number | null, seconds: number): void {
    if (to === null || !axis.isOn) return;
    if (seconds > 0 && this.enabledInHierarchy) {
      axis.travel(axis.clamp(to), seconds);
      this.isScrolling = true;
    } else {
      axis.stop();
      axis.at = axis.clamp(to);
    }
  }

  // Touches

  private onOffer(touch: Touch): void {
    // A touch on gliding content only stops it, and doesn't reach the buttons inside.
    const isCaptured = touch.isDrag ? this.fits(touch) : this.touch || this.x.isGliding || this.y.isGliding;
    if (!isCaptured) return;
    touch.capture(this.node);
    if (this.touch) return;
    this.touch = touch;
    this.isScrolling = true;
    this.read();
    this.x.grab();
    this.y.grab();
    this.node.emit(ScrollEvent.Begin, this);
  }

  /**
   * Whether the view scrolls in the direction of the finger. A nested view that has nothing to scroll leaves the touch
   * to the view around it.
   */
  private fits(touch: Touch): boolean {
    this.read();
    const { x, y } = this.toLocal(touch.startX, touch.startY, touch);
    const axis = Math.abs(x) > Math.abs(y) ? this.x : this.y;
    return axis.isOn && (axis.max > 0 || !this.isNested());
  }

  private onMove(touch: Touch): void {
    if (touch !== this.touch) return;
    const { x, y } = this.toLocal(touch.x - touch.deltaX, touch.y - touch.deltaY, touch);
    this.read();
    if (this.x.isOn) this.x.drag(-x);
    if (this.y.isOn) this.y.drag(y);
    this.write();
  }

  private onRelease(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = null;
    this.read();
    this.release();
  }

  private onWheel(touch: Touch): void {
    if (this.touch) return;
    this.read();
    const isMoved = this.y.isOn
      ? this.roll(this.y, touch.deltaY)
      : this.x.isOn && this.roll(this.x, -touch.deltaX || touch.deltaY);
    if (!isMoved) return;
    touch.capture(this.node);
    if (!this.isScrolling) this.node.emit(ScrollEvent.Begin, this);
    this.isScrolling = true;
  }

  /** Converts a movement from world space to the view's own space. */
  private toLocal(fromX: number, fromY: number, to: Point): Point {
    const from = this.node.toLocal(fromX, fromY);
    const end = this.node.toLocal(to.x, to.y);
    return { x: end.x - from.x, y: end.y - from.y };
  }

  private isNested(): boolean {
    for (let node = this.node.parent; node; node = node.parent) if (node.getComponent(ScrollView)) return true;
    return false;
  }

  // Position of the content

  /** Keeps the scroll offset when sizes change: the content's upper left corner stays in place, not its centre. */
  private onResize(): void {
    const { node, home: contentOrigin } = this;
    const content = this.moved!;
    const x = content.anchorX * content.width - node.anchorX * node.width;
    const y = (1 - node.anchorY) * node.height - (1 - content.anchorY) * content.height;
    if (this.x.isOn) content.x += x - contentOrigin.x;
    if (this.y.isOn) content.y += y - contentOrigin.y;
    contentOrigin.x = x;
    contentOrigin.y = y;
    this.settle();
  }

  /** Moves the content into range once all sizes of this frame are known. */
  private settle(): void {
    if (this.isWaiting || !this.enabledInHierarchy) return;
    this.isWaiting = true;
    arranger.rest(this);
  }

  private switch(axis: ScrollAxis, on: boolean): void {
    if (axis.isOn === on) return;
    axis.isOn = true;
    axis.stop();
    this.read();
    axis.at = 0;
    this.write();
    axis.isOn = on;
  }

  /** Reads the position of the content, because other code may have moved it. */
  private read(): void {
    const { node, moved: contentNode, home: contentOrigin } = this;
    if (!contentNode?.isValid) return;
    // The sizes must be read first: this may update them, and `contentOrigin` with them.
    this.x.max = Math.max(0, contentNode.width - node.width);
    this.y.max = Math.max(0, contentNode.height - node.height);
    this.x.at = roundOffset(contentOrigin.x - contentNode.x);
    this.y.at = roundOffset(contentNode.y - contentOrigin.y);
  }

  private write(): void {
    const { node, moved: contentNode, home: contentOrigin } = this;
    if (!contentNode?.isValid) return;
    const x = this.x.isOn ? contentOrigin.x - this.x.at : contentNode.x;
    const y = this.y.isOn ? contentOrigin.y + this.y.at : contentNode.y;
    if (roundOffset(x - contentNode.x) === 0 && roundOffset(y - contentNode.y) === 0) return;
    contentNode.setPosition(x, y);
    node.emit(ScrollEvent.Scrolling, this);
  }
}

/** Removes rounding errors, because callers compare offsets with 0. */
const roundOffset = (length: number): number => Math.round(length * 1024) / 1024;
