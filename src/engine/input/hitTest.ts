import { engine } from '../frame/Engine';
import type { Point } from '../scene/BaseNode';
import type { Node } from '../scene/Node';
import { TouchEvent } from './Touch';

const touchEvents = Object.values(TouchEvent);
const spot: Point = { x: 0, y: 0 };

/** Returns the topmost shown node that listens to touches, at a point in the space of `node`. */
export function hitTest(node: Node, x: number, y: number): Node | null {
  if (node.clip && !node.clip.contains(x, y)) return null;
  const { children } = node;
  for (let i = children.length - 1; i >= 0; i--) {
    const child = children[i];
    // Skips nodes that only draw something, which are most of them.
    if (child.children.length === 0 && !child.hasListeners(touchEvents)) continue;
    // A node with scale 0 would contain every point.
    if (!isOn(child) || child.scaleX === 0 || child.scaleY === 0) continue;
    child.fromParent(x, y, spot);
    const hit = hitTest(child, spot.x, spot.y);
    if (hit) return hit;
  }
  return node.contains(x, y) && node.hasListeners(touchEvents) ? node : null;
}

/** Whether a node is in the scene, and neither the node nor an ancestor is hidden, untouchable or destroyed. */
export function isShown(node: Node): boolean {
  if (!node.activeInHierarchy) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!isOn(at)) return false;
  return true;
}

export function isWithin(node: Node | null, ancestor: Node): boolean {
  for (let at = node; at; at = at.parent) if (at === ancestor) return true;
  return false;
}

/** Whether a node lies above another one. False if one of them contains the other. */
export function isInFront(node: Node | null, other: Node): boolean {
  for (let at = node; at; at = at.parent) {
    for (let its: Node | null = other; its; its = its.parent) {
      if (at === its) return false;
      if (at.parent === its.parent) return at.siblingIndex > its.siblingIndex;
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

const isOn = (node: Node): boolean => node.active && node.renderable && node.touchable && node.isValid;
