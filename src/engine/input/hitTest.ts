import { engine } from '../frame/Engine';
import type { Point } from '../scene/BaseNode';
import type { Node } from '../scene/Node';
import { TouchEvent } from './Touch';

const TOUCH_EVENTS = Object.values(TouchEvent);
const childPoint: Point = { x: 0, y: 0 };

/** Returns the topmost shown node that listens to touches, at a point in the space of `node`. */
export function hitTest(node: Node, x: number, y: number): Node | null {
  if (node.clip && !node.clip.contains(x, y)) return null;
  const { children } = node;
  for (let i = children.length - 1; i >= 0; i--) {
    const child = children[i];
    // Skips nodes that only draw something, which are most of them.
    if (child.children.length === 0 && !child.hasListeners(TOUCH_EVENTS)) continue;
    // Skips nodes with scale 0, because every point would seem to lie inside them.
    if (!isInteractive(child) || child.scaleX === 0 || child.scaleY === 0) continue;
    child.fromParent(x, y, childPoint);
    const hit = hitTest(child, childPoint.x, childPoint.y);
    if (hit) return hit;
  }
  return node.contains(x, y) && node.hasListeners(TOUCH_EVENTS) ? node : null;
}

/** Whether a node is in the scene, and neither the node nor an ancestor is hidden, untouchable or destroyed. */
export function isShown(node: Node): boolean {
  if (!node.activeInHierarchy) return false;
  for (let current: Node | null = node; current; current = current.parent) if (!isInteractive(current)) return false;
  return true;
}

export function isWithin(node: Node | null, ancestor: Node): boolean {
  for (let current = node; current; current = current.parent) if (current === ancestor) return true;
  return false;
}

/** Whether a node lies above another one. False if one of them contains the other. */
export function isInFront(node: Node | null, other: Node): boolean {
  for (let current = node; current; current = current.parent) {
    for (let otherCurrent: Node | null = other; otherCurrent; otherCurrent = otherCurrent.parent) {
      if (current === otherCurrent) return false;
      if (current.parent === otherCurrent.parent) return current.siblingIndex > otherCurrent.siblingIndex;
    }
  }
  return false;
}

/** Returns the centre of a node if a touch there would reach the node or a descendant, otherwise null. */
export function touchableCenter(node: Node): Point | null {
  const { x, y, width, height } = node.worldRect();
  const middle = { x: x + width / 2, y: y + height / 2 };
  return isWithin(hitTest(engine.root, middle.x, middle.y), node) ? middle : null;
}

const isInteractive = (node: Node): boolean => node.active && node.renderable && node.touchable && node.isValid;
