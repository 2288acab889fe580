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

const WHEEL_TIME = 0.15;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    ScrollView: ScrollView;
  }
}

/** Shows a part of its content and lets the player scroll it. The content is a child of the view's node. */
@RefClass
export class ScrollView extends Component {
  static override readonly requires = [Mask];

  protected readonly horizontalAxis = new ScrollAxis(false);
  protected readonly verticalAxis = new ScrollAxis(true);
  private contentNode: Node | null = null;
  /** Position of the content when it isn't scrolled. */
  private readonly contentOrigin: Point = { x: 0, y: 0 };
  private touch: Touch | null = null;
  private isScrolling = false;
  private isAlignRequested = false;

  get content(): Node | null {
    return this.contentNode;
  }
  /** Sets the node that is scrolled, and scrolls it to its start. */
  set content(content: Node | null) {
    this.contentNode?.off(NodeEvent.SizeChanged, this.onResize, this);
    this.node.off(NodeEvent.SizeChanged, this.onResize, this);
    this.contentNode = content;
    if (!content) return;
    content.on(NodeEvent.SizeChanged, this.onResize, this);
    this.node.on(NodeEvent.SizeChanged, this.onResize, this);
    this.onResize();
    this.scrollTo(0, 0, 0);
  }

  /** Whether the content can be scrolled horizontally. Changing this scrolls the content to its start. */
  get horizontal(): boolean {
    return this.horizontalAxis.isEnabled;
  }
  set horizontal(on: boolean) {
    this.setAxisEnabled(this.horizontalAxis, on);
  }
  get vertical(): boolean {
    return this.verticalAxis.isEnabled;
  }
  set vertical(on: boolean) {
    this.setAxisEnabled(this.verticalAxis, on);
  }

  /**
   * Position of the content's upper left corner relative to that of the view. Positive values are to the right and
   * upwards.
   */
  getScrollOffset(): Point {
    this.readPosition();
    return {
      x: this.horizontalAxis.isEnabled ? 0 - this.horizontalAxis.position : 0,
      y: this.verticalAxis.isEnabled ? this.verticalAxis.position : 0,
    };
  }

  /** Maximum distances by which the content can be scrolled. Both are positive. */
  getMaxScrollOffset(): Point {
    this.readPosition();
    return { x: this.horizontalAxis.max, y: this.verticalAxis.max };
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

  /**
   * Moves the content to the left by `x` and up by `y`, without animation. A running movement continues from the new
   * position.
   */
  shift(x: number, y: number): void {
    this.readPosition();
    this.horizontalAxis.shift(x);
    this.verticalAxis.shift(y);
    this.applyPosition();
  }

  /** Stops the content, unless the player holds it. */
  stopAutoScroll(): void {
    if (this.touch) return;
    this.horizontalAxis.stop();
    this.verticalAxis.stop();
  }

  override update(dt: number): void {
    if (this.touch) {
      this.horizontalAxis.trackSpeed(dt);
      this.verticalAxis.trackSpeed(dt);
    } else if (this.isScrolling) {
      this.readPosition();
      this.horizontalAxis.step(dt);
      this.verticalAxis.step(dt);
      this.applyPosition();
      if (this.horizontalAxis.isMoving || this.verticalAxis.isMoving) return;
      this.isScrolling = false;
      this.requestAlign();
      this.node.emit(ScrollEvent.End, this);
    }
  }

  /** Called by `arranger` once all sizes are known. */
  onArranged(): void {
    this.isAlignRequested = false;
    if (this.touch || this.isScrolling || !this.enabledInHierarchy) return;
    this.readPosition();
    this.alignContent();
    this.applyPosition();
  }

  protected override attach(): void {
    const { node } = this;
    node.on(TouchEvent.Offer, this.onOffer, this);
    node.on(TouchEvent.Move, this.onMove, this);
    node.on(TouchEvent.End, this.onRelease, this);
    node.on(TouchEvent.Cancel, this.onRelease, this);
    node.on(TouchEvent.Wheel, this.onWheel, this);
    this.requestAlign();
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
    this.horizontalAxis.stop();
    this.verticalAxis.stop();
  }

  protected override dispose(): void {
    this.content = null;
  }

  // Page views override the protected methods below.

  /** Called when the player lifts the finger. */
  protected onFingerLifted(): void {
    this.horizontalAxis.endDrag();
    this.verticalAxis.endDrag();
  }

  /** Moves the content to a valid position while the player isn't scrolling. */
  protected alignContent(): void {
    this.horizontalAxis.position = this.horizontalAxis.clamp();
    this.verticalAxis.position = this.verticalAxis.clamp();
  }

  /** Scrolls by the mouse wheel. Returns false if the content is already at the end. */
  protected scrollByWheel(axis: ScrollAxis, by: number): boolean {
    return axis.moveBy(by, WHEEL_TIME);
  }

  /** Scrolls to a position. Null keeps the current position on that axis. */
  protected scrollTo(x: number | null, y: number | null, seconds: number): void {
    this.touch = null;
    this.readPosition();
    this.scrollAxisTo(this.horizontalAxis, x, seconds);
    this.scrollAxisTo(this.verticalAxis, y, seconds);
    this.applyPosition();
  }

  private scrollAxisTo(axis: ScrollAxis, to: number | null, seconds: number): void {
    if (to === null || !axis.isEnabled) return;
    if (seconds > 0 && this.enabledInHierarchy) {
      axis.moveTo(axis.clamp(to), seconds);
      this.isScrolling = true;
    } else {
      axis.stop();
      axis.position = axis.clamp(to);
    }
  }

  // The members below handle touches.

  private onOffer(touch: Touch): void {
    // A touch on gliding content only stops it, and doesn't reach the buttons inside.
    const isCaptured = touch.isDrag
      ? this.canScrollAlong(touch)
      : this.touch || this.horizontalAxis.isGliding || this.verticalAxis.isGliding;
    if (!isCaptured) return;
    touch.capture(this.node);
    if (this.touch) return;
    this.touch = touch;
    this.isScrolling = true;
    this.readPosition();
    this.horizontalAxis.startDrag();
    this.verticalAxis.startDrag();
    this.node.emit(ScrollEvent.Begin, this);
  }

  /**
   * Whether the view scrolls in the direction of the finger. A nested view that has nothing to scroll leaves the touch
   * to the view around it.
   */
  private canScrollAlong(touch: Touch): boolean {
    this.readPosition();
    const { x, y } = this.toLocalMovement(touch.startX, touch.startY, touch);
    const axis = Math.abs(x) > Math.abs(y) ? this.horizontalAxis : this.verticalAxis;
    return axis.isEnabled && (axis.max > 0 || !this.isNested());
  }

  private onMove(touch: Touch): void {
    if (touch !== this.touch) return;
    const { x, y } = this.toLocalMovement(touch.x - touch.deltaX, touch.y - touch.deltaY, touch);
    this.readPosition();
    if (this.horizontalAxis.isEnabled) this.horizontalAxis.drag(-x);
    if (this.verticalAxis.isEnabled) this.verticalAxis.drag(y);
    this.applyPosition();
  }

  private onRelease(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = null;
    this.readPosition();
    this.onFingerLifted();
  }

  private onWheel(touch: Touch): void {
    if (this.touch) return;
    this.readPosition();
    const isMoved = this.verticalAxis.isEnabled
      ? this.scrollByWheel(this.verticalAxis, touch.deltaY)
      : this.horizontalAxis.isEnabled && this.scrollByWheel(this.horizontalAxis, -touch.deltaX || touch.deltaY);
    if (!isMoved) return;
    touch.capture(this.node);
    if (!this.isScrolling) this.node.emit(ScrollEvent.Begin, this);
    this.isScrolling = true;
  }

  /** Converts a movement from world space to the view's own space. */
  private toLocalMovement(fromX: number, fromY: number, to: Point): Point {
    const from = this.node.toLocal(fromX, fromY);
    const end = this.node.toLocal(to.x, to.y);
    return { x: end.x - from.x, y: end.y - from.y };
  }

  private isNested(): boolean {
    for (let node = this.node.parent; node; node = node.parent) if (node.getComponent(ScrollView)) return true;
    return false;
  }

  // The members below position the content.

  /** Keeps the scroll offset when sizes change: the content's upper left corner stays in place, not its centre. */
  private onResize(): void {
    const { node, contentOrigin } = this;
    const content = this.contentNode!;
    const x = content.anchorX * content.width - node.anchorX * node.width;
    const y = (1 - node.anchorY) * node.height - (1 - content.anchorY) * content.height;
    if (this.horizontalAxis.isEnabled) content.x += x - contentOrigin.x;
    if (this.verticalAxis.isEnabled) content.y += y - contentOrigin.y;
    contentOrigin.x = x;
    contentOrigin.y = y;
    this.requestAlign();
  }

  /** Moves the content into range once all sizes of this frame are known. */
  private requestAlign(): void {
    if (this.isAlignRequested || !this.enabledInHierarchy) return;
    this.isAlignRequested = true;
    arranger.requestOnArranged(this);
  }

  private setAxisEnabled(axis: ScrollAxis, on: boolean): void {
    if (axis.isEnabled === on) return;
    axis.isEnabled = true;
    axis.stop();
    this.readPosition();
    axis.position = 0;
    this.applyPosition();
    axis.isEnabled = on;
  }

  /** Reads the position of the content, because other code may have moved it. */
  private readPosition(): void {
    const { node, contentNode, contentOrigin } = this;
    if (!contentNode?.isValid) return;
    // Reads the sizes before `contentOrigin`, because reading a size can update both.
    this.horizontalAxis.max = Math.max(0, contentNode.width - node.width);
    this.verticalAxis.max = Math.max(0, contentNode.height - node.height);
    this.horizontalAxis.position = roundOffset(contentOrigin.x - contentNode.x);
    this.verticalAxis.position = roundOffset(contentNode.y - contentOrigin.y);
  }

  private applyPosition(): void {
    const { node, contentNode, contentOrigin } = this;
    if (!contentNode?.isValid) return;
    const x = this.horizontalAxis.isEnabled ? contentOrigin.x - this.horizontalAxis.position : contentNode.x;
    const y = this.verticalAxis.isEnabled ? contentOrigin.y + this.verticalAxis.position : contentNode.y;
    if (roundOffset(x - contentNode.x) === 0 && roundOffset(y - contentNode.y) === 0) return;
    contentNode.setPosition(x, y);
    node.emit(ScrollEvent.Scrolling, this);
  }
}

/** Removes rounding errors, because callers compare offsets with 0. */
const roundOffset = (length: number): number => Math.round(length * 1024) / 1024;
