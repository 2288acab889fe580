import type { Node } from '#engine/scene/Node';

/**
 * Makes a window and its list higher. `body` holds the parts of the window, the list among them: what lies above the list and
 * below it moves with the edges.
 */
export function resizeWindow(window: Node, body: Node, list: Node, change: number): void {
  window.height += change;
  let room = list;
  room.height += change;
  while (room.parent !== body) {
    room = room.parent!;
    room.height += change;
  }
  for (const part of body.children) if (part !== room) part.y += (Math.sign(part.y - room.y) * change) / 2;
}
