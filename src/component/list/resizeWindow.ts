import type { Node } from '#engine/scene/Node';

/**
 * Changes the height of a window and its list by `change` pixels. `body` contains all nodes of the window. The nodes
 * above and below the list move with the edges of the window.
 */
export function resizeWindow(window: Node, body: Node, list: Node, change: number): void {
  window.height += change;
  let container = list;
  container.height += change;
  while (container.parent !== body) {
    container = container.parent!;
    container.height += change;
  }
  for (const child of body.children)
    if (child !== container) child.y += (Math.sign(child.y - container.y) * change) / 2;
}
