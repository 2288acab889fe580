import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { engine } from '#engine/frame/Engine';
import { hitTest, isWithin } from '#engine/input/hitTest';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';

/** Returns the topmost visible node with this name or caption. `list_items:2` is the third item of a list. */
export function findVisibleNode(target: string): Node {
  const [name, index] = target.split(':');
  const [node] = findVisibleNodes((candidate) => candidate.name === name || captionOf(candidate) === name).slice(-1);
  const found = index && node ? node.getComponent(ScrollerListComponent)?.getItemByIndex(Number(index)) : node;
  if (found) return found;
  const buttons = findVisibleNodes((candidate) => candidate.getComponent(GameButton) !== null).map(
    (candidate) => candidate.name,
  );
  throw new Error(
    `No visible node has the name or caption "${target}". Visible buttons: ${[...new Set(buttons)].join(', ')}`,
  );
}

/** Returns the centre of a visible node, where a finger would touch it. Throws if something covers the node. */
export function tapPointOf(target: string): Point {
  const node = findVisibleNode(target);
  const { x, y, width, height } = node.worldRect();
  const centre = { x: x + width / 2, y: y + height / 2 };
  const touchedNode = hitTest(engine.root, centre.x, centre.y);
  // A touch on a caption reaches the button that contains the caption.
  if (!isWithin(touchedNode, node) && !isWithin(node, touchedNode ?? node))
    throw new Error(`Something covers "${target}"`);
  return centre;
}

export const isNodeShown = (name: string): boolean => findVisibleNodes((node) => node.name === name).length > 0;

/** Returns all matching visible nodes, from the lowest to the topmost. */
function findVisibleNodes(matches: (node: Node) => boolean, node: Node = engine.root): Node[] {
  if (!node.active) return [];
  const found = node.children.flatMap((child) => findVisibleNodes(matches, child));
  return matches(node) ? [node, ...found] : found;
}

const captionOf = (node: Node): string | undefined => node.getComponent(Label)?.string.replaceAll(' ', '');
