import { arranger } from '../arrange/arranger';
import { clock } from '../frame/Clock';
import { engine } from '../frame/Engine';
import type { Node } from '../scene/Node';
import { hitTest, isInFront, isShown, isWithin } from './hitTest';
import { DOUBLE_TAP, REACTION_TIME, Touch, TouchEvent } from './Touch';

/** Seconds after which a resting touch counts as held. */
const holdTime = 0.5;
/** How far from the first one the second of two quick taps may be. */
const doubleTapReach = 40;
const holdEvent = [TouchEvent.Hold];
const tapEvent = [TouchEvent.Tap];

/** Turns what fingers and the mouse do, in world space, into touch events on nodes. */
class Pointer {
  /** When the player last touched the scene, in milliseconds of the clock; 0 before the first time. */
  lastDown = 0;
  /** Milliseconds from when a finger did something until the page told of it. */
  lag = 0;
  /** The last tap that something heard, in the same time, and where it was. */
  readonly lastTap = { at: 0, x: 0, y: 0 };
  /** What the last tap hit, and for how many seconds a second one is still meant for that. */
  private readonly lastTapTarget: { target: Node | null; left: number } = { target: null, left: 0 };
  private readonly touches = new Map<number, Touch>();
  /** Nodes that take no touches yet, and for how many seconds. */
  private readonly deaf = new Map<Node, number>();
  /** Nodes that have come by themselves, and for how many seconds touches are still meant for what lies below. */
  private readonly unseen = new Map<Node, number>();

  /** Nobody has called the node: a finger that is on its way reaches what it was meant for. */
  passTouchesThrough(node: Node): void {
    this.unseen.set(node, REACTION_TIME);
  }

  /** For so many seconds whatever touches the node, or something in it, does nothing: not there, and not below it. */
  ignoreTouches(node: Node, seconds: number): void {
    this.deaf.set(node, seconds);
  }

  /** Whether a tap there would do nothing yet. */
  isIgnoringTouches(target: Node): boolean {
    return [...this.deaf.keys(), ...this.unseen.keys()].some((node) => isWithin(target, node));
  }

  down(x: number, y: number, id = 0): void {
    this.lastDown = clock.now();
    this.cancel(id);
    const target = this.hit(x, y);
    if (!target || this.isMissed(target) || this.isAfterthought(target, x, y)) return;
    const touch = new Touch(id, target, x, y);
    this.touches.set(id, touch);
    touch._offer();
    touch._start();
  }

  move(x: number, y: number, id = 0): void {
    const touch = this.touches.get(id);
    if (!touch || (touch.x === x && touch.y === y)) return;
    touch._move(x, y);
    if (touch.isDrag) touch._offer();
    touch.target.emit(TouchEvent.Move, touch);
  }

  up(x: number, y: number, id = 0): void {
    this.move(x, y, id);
    const touch = this.touches.get(id);
    if (!touch) return;
    if (!this.isOver(touch)) {
      this.cancel(id);
      return;
    }
    this.touches.delete(id);
    touch.target.emit(TouchEvent.End, touch);
    if (!touch.isTap) return;
    Object.assign(this.lastTap, { at: clock.now(), x, y });
    Object.assign(this.lastTapTarget, { target: touch.target, left: DOUBLE_TAP });
    touch.target.emit(TouchEvent.Tap, touch);
  }

  /** The platform took the finger away. */
  cancel(id = 0): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    touch.target.emit(TouchEvent.Cancel, touch);
  }

  /** Whether a finger rests on the node or something in it, and may still tap there. */
  isPressing(node: Node): boolean {
    for (const { isTap, target } of this.touches.values()) if (isTap && isWithin(target, node)) return true;
    return false;
  }

  /** Whether a tap there would do something. */
  canTap(x: number, y: number): boolean {
    return this.hit(x, y)?.hasListeners(tapEvent) ?? false;
  }

  /** The wheel moves things as a finger would that drags them by this much. */
  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    const target = this.hit(x, y);
    if (!target) return;
    const touch = new Touch(-1, target, x, y);
    touch.deltaX = deltaX;
    touch.deltaY = deltaY;
    touch._offer(TouchEvent.Wheel);
  }

  /** Runs after the updates, so that a node destroyed in them hears of it before it is gone. */
  step(dt: number): void {
    this.lastTapTarget.left -= dt;
    for (const [node, left] of this.deaf) {
      if (left > dt && node.isValid) this.deaf.set(node, left - dt);
      else this.deaf.delete(node);
    }
    for (const [node, left] of this.unseen) {
      // What a finger rests on keeps it.
      if (node.isValid && (left > dt || this.touches.size > 0)) this.unseen.set(node, left - dt);
      else this.unseen.delete(node);
    }
    for (const touch of this.touches.values()) {
      const { target } = touch;
      touch.age += dt;
      if (!isShown(target)) this.cancel(touch.id);
      else if (touch.age >= holdTime && touch.isTap && !touch.isDrag && target.hasListeners(holdEvent)) {
        touch.isTap = false;
        target.emit(TouchEvent.Hold, touch);
      }
    }
  }

  private hit(x: number, y: number): Node | null {
    // What has come since the last frame would still lie in the finger's way.
    arranger.settle();
    const passed = [...this.unseen.keys()].filter(({ touchable }) => touchable);
    for (const node of passed) node.touchable = false;
    const hit = hitTest(engine.root, x, y);
    for (const node of passed) node.touchable = true;
    return hit;
  }

  /** The second of two quick taps is meant for what the first one hit, and not for what has come to light in its place. */
  private isAfterthought(target: Node, x: number, y: number): boolean {
    const { lastTapTarget, lastTap } = this;
    if (lastTapTarget.left <= 0 || target === lastTapTarget.target) return false;
    return Math.hypot(x - lastTap.x, y - lastTap.y) < doubleTapReach;
  }

  /** Whoever hammers on something has not yet seen what lies over it now: that stays deaf until he pauses. */
  private isMissed(target: Node): boolean {
    if (!this.isIgnoringTouches(target)) return false;
    for (const [node, left] of this.deaf) {
      if (isWithin(target, node)) this.deaf.set(node, Math.max(left, DOUBLE_TAP));
    }
    return true;
  }

  private isOver({ target, isDrag, x, y }: Touch): boolean {
    if (!isShown(target)) return false;
    const hit = this.hit(x, y);
    if (isWithin(hit, target)) return true;
    // A pressed button may shrink away from under a finger that rests on its edge; a window that came over it takes it.
    return !isDrag && !isInFront(hit, target);
  }
}

export const pointer = new Pointer();

engine.after.push((dt) => pointer.step(dt));
