import type { Node } from '../scene/Node';

/**
 * Touch events, with the touch as argument. Of all nodes at the touched point that listen to any touch event, only the
 * topmost one gets them.
 */
export enum TouchEvent {
  Start = 'touch-start',
  Move = 'touch-move',
  /** The touch ended on the node. */
  End = 'touch-end',
  /** The touch ended elsewhere, another node captured it, or the node is no longer shown. */
  Cancel = 'touch-cancel',
  /** The touch ended on the node, and was neither held nor captured. */
  Tap = 'touch-tap',
  /** The touch has rested on the node for half a second. */
  Hold = 'touch-hold',
  /**
   * Emitted on the node and then on its ancestors, when a touch begins and while it is dragged, until a node captures
   * it.
   */
  Offer = 'touch-offer',
  /**
   * The player turned the mouse wheel while pointing at the node. Emitted on the node and its ancestors like `Offer`.
   */
  Wheel = 'touch-wheel',
}

/** Maximum seconds between the two taps of a double tap. */
export const DOUBLE_TAP_TIME = 0.3;

/**
 * Seconds that a player needs to react to something new on the screen. An earlier tap was meant for what was there
 * before.
 */
export const REACTION_TIME = 0.5;

/** Maximum distance that a finger can move and still count as resting. */
const DRAG_THRESHOLD = 10;

/** A touch by one finger or the mouse, from the moment it goes down. All coordinates are in world space. */
export class Touch {
  readonly startX: number;
  readonly startY: number;
  /** Horizontal distance of the last movement. */
  deltaX = 0;
  /** Vertical distance of the last movement. */
  deltaY = 0;
  /** Whether the finger has ever moved away from its starting point. */
  isDrag = false;
  /** Whether a node has captured the touch, so that it is no longer offered to others. */
  isCaptured = false;
  /** Whether the touch may still end as a tap. */
  canBeTap = true;
  /** Seconds since the touch began. */
  age = 0;
  private isStarted = false;

  constructor(
    readonly id: number,
    /** Node that gets the events. */
    public target: Node,
    public x: number,
    public y: number,
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Captures the touch for a node, which gets all further events. The previous target gets a cancel event. */
  capture(node: Node): void {
    const { target } = this;
    this.isCaptured = true;
    this.canBeTap = false;
    this.target = node;
    if (target !== node && this.isStarted) target.emit(TouchEvent.Cancel, this);
  }

  _start(): void {
    this.isStarted = true;
    this.target.emit(TouchEvent.Start, this);
  }

  _move(x: number, y: number): void {
    this.deltaX = x - this.x;
    this.deltaY = y - this.y;
    this.x = x;
    this.y = y;
    this.isDrag ||= Math.hypot(x - this.startX, y - this.startY) > DRAG_THRESHOLD;
  }

  _offer(type = TouchEvent.Offer): void {
    for (let node: Node | null = this.target; node && !this.isCaptured; node = node.parent) node.emit(type, this);
  }
}
