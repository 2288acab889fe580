import { engine } from '../frame/Engine';
import type { Point } from '../scene/BaseNode';
import type { Node } from '../scene/Node';
import { FocusRing } from './FocusRing';
import { isShown, touchableCenter } from './hitTest';
import { pointer } from './Pointer';
import { TouchEvent } from './Touch';

/** Emitted on the engine when the player presses Escape to go back. */
export const BACK_PRESSED_EVENT = 'back-pressed';

/** Emitted on a node when it gets the keyboard focus. */
export const FOCUSED_EVENT = 'focused';

const ARROW_DIRECTIONS: Record<string, Point> = {
  ArrowLeft: { x: -1, y: 0 },
  ArrowRight: { x: 1, y: 0 },
  ArrowUp: { x: 0, y: 1 },
  ArrowDown: { x: 0, y: -1 },
};

/** Touch id for taps by keyboard. No pointer of the page uses it. */
const KEYBOARD_TOUCH_ID = -2;
const TAP_EVENT = [TouchEvent.Tap];
/** Row number for the reading order. Nodes with about the same vertical position are in the same row. */
const rowOf = (stop: Point): number => Math.round(stop.y / 40);

interface TabStop extends Point {
  node: Node;
}

/** Keyboard control: moves a focus between the nodes that can be tapped, and taps them. */
class Focus {
  private node: Node | null = null;
  private ring: FocusRing | null = null;
  /** Nodes that are tapped by pressing a certain key, by the name of that key. */
  private readonly keyBindings = new Map<string, Node>();

  /**
   * Binds a key to a node: pressing the key taps the node, wherever the focus is. The returned function removes the
   * binding.
   */
  bind(key: string, node: Node): () => void {
    this.keyBindings.set(key, node);
    return () => this.keyBindings.delete(key);
  }

  /**
   * Handles a key, named as in DOM events, with the prefix "Shift+" if Shift is held. Returns whether the key had a
   * function.
   */
  press(key: string): boolean {
    const arrow = ARROW_DIRECTIONS[key];
    if (arrow) return this.moveTowards(arrow);
    if (key === 'Tab') return this.moveInOrder(1);
    if (key === 'Shift+Tab') return this.moveInOrder(-1);
    if (key === 'Enter' || key === ' ') return this.tap(this.node);
    const boundNode = this.keyBindings.get(key.toLowerCase());
    if (boundNode) return this.tap(boundNode);
    if (key === 'Escape') engine.events.emit(BACK_PRESSED_EVENT);
    return key === 'Escape';
  }

  /** Sets the node from which the next arrow key or Tab moves on, without showing the focus ring. */
  continueFrom(node: Node): void {
    this.node = node;
  }

  /** Removes the focus. Called when the player touches the screen or clicks. */
  clear(): void {
    this.node = null;
    this.ring?.node.destroy();
    this.ring = null;
  }

  private tap(node: Node | null): boolean {
    const at = node && isShown(node) && touchableCenter(node);
    if (!at) return false;
    pointer.down(at.x, at.y, KEYBOARD_TOUCH_ID);
    pointer.up(at.x, at.y, KEYBOARD_TOUCH_ID);
    return true;
  }

  /** Moves the focus forwards or backwards in reading order. */
  private moveInOrder(by: number): boolean {
    const tabStops = findTabStops().sort((a, b) => rowOf(b) - rowOf(a) || a.x - b.x);
    const at = tabStops.findIndex(({ node }) => node === this.node);
    const next = at < 0 ? (by > 0 ? 0 : tabStops.length - 1) : (at + by + tabStops.length) % tabStops.length;
    return this.focusOn(tabStops[next]);
  }

  /** Moves the focus to the nearest node in a direction. */
  private moveTowards(direction: Point): boolean {
    const tabStops = findTabStops();
    const from = tabStops.find(({ node }) => node === this.node);
    if (!from) return this.moveInOrder(1);
    let nearest: TabStop | undefined;
    let minDistance = Number.POSITIVE_INFINITY;
    for (const stop of tabStops) {
      const forwardDistance = (stop.x - from.x) * direction.x + (stop.y - from.y) * direction.y;
      const sidewaysDistance = Math.abs((stop.x - from.x) * direction.y) + Math.abs((stop.y - from.y) * direction.x);
      const distance = forwardDistance + sidewaysDistance * 2;
      if (forwardDistance < 1 || forwardDistance < sidewaysDistance / 2 || distance >= minDistance) continue;
      nearest = stop;
      minDistance = distance;
    }
    if (nearest) return this.focusOn(nearest);
    // Scrolls if there is no node in this direction, because the next row of a list may be out of sight.
    const { width, height } = from.node.worldRect();
    pointer.wheel(from.x, from.y, -direction.x * width, -direction.y * height);
    return true;
  }

  private focusOn(stop: TabStop | undefined): boolean {
    if (!stop) return false;
    this.node = stop.node;
    if (!this.ring?.isValid) this.ring = FocusRing.create();
    this.ring.target = stop.node;
    stop.node.emit(FOCUSED_EVENT);
    return true;
  }
}

export const focus = new Focus();

/** Returns the nodes that can be tapped now, each with its centre. Backdrops that fill the screen are left out. */
function findTabStops(node = engine.root, found: TabStop[] = []): TabStop[] {
  for (const child of node.children) if (isShown(child)) findTabStops(child, found);
  if (!node.hasListeners(TAP_EVENT)) return found;
  const { width, height } = node.worldRect();
  if (width >= engine.root.width && height >= engine.root.height) return found;
  const middle = touchableCenter(node);
  if (middle) found.push({ node, ...middle });
  return found;
}
