import type { Node } from '../scene/Node';

/** Raised on the top-most node under a finger or the mouse that listens to any of these. Handlers get the touch. */
export enum TouchEvent {
  Start = 'touch-start',
  Move = 'touch-move',
  /** The touch ended on the node. */
  End = 'touch-end',
  /** The touch ended elsewhere, another node took it, or the node is no longer shown. */
  Cancel = 'touch-cancel',
  /** The touch ended on the node; it was not held and moved nothing. */
  Tap = 'touch-tap',
  /** The touch has rested on the node for a while. */
  Hold = 'touch-hold',
  /** Goes from the node up to the root when a touch begins and while it is dragged, until a node takes the touch. */
  Offer = 'touch-offer',
  /** The wheel turned over the node: a touch that moved. Goes up like an offer. */
  Wheel = 'touch-wheel',
}

/** Seconds in which a second tap is still the same thought. */
export const DOUBLE_TAP = 0.3;

/** Seconds for which a finger that has set out can't be stopped any more. */
export const REACTION_TIME = 0.5;

/** How far a finger may stray and still rest. */
const tolerance = 10;

/** One finger, or the mouse, from the moment it goes down. All places are in world space. */
export class Touch {
  readonly startX: number;
  readonly startY: number;
  /** The last movement. */
  deltaX = 0;
  deltaY = 0;
  /** Whether it ever left its starting point. */
  isDrag = false;
  /** Whether it belongs to a node for good, so that it is offered to no other. */
  isCaptured = false;
  /** Whether it may still end as a tap. */
  isTap = true;
  /** Seconds since it began. */
  age = 0;
  private isStarted = false;

  constructor(
    readonly id: number,
    /** The node that gets the events. */
    public target: Node,
    public x: number,
    public y: number,
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Makes the touch move that node: it gets all further events, the one touched before a cancel. */
  capture(node: Node): void {
    const { target } = this;
    this.isCaptured = true;
    this.isTap = false;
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
    this.isDrag ||= Math.hypot(x - this.startX, y - this.startY) > tolerance;
  }

  _offer(type = TouchEvent.Offer): void {
    for (let node: Node | null = this.target; node && !this.isCaptured; node = node.parent) node.emit(type, this);
  }
}
