import type { Node } from '#engine/scene/Node';

/**
 * Changes the height of a window and its list. `body` contains all nodes of the window; those above and below the list
 * move along with the edges.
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
