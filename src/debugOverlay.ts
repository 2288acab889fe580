// Debug overlay, loaded by development builds only.
import { ClassUtils } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { activeScreen } from '#engine/input/domInput';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { watchFrames } from '#extension/debug/watchFrames';

const TOGGLE_KEY = 'F8';

const overlay = document.createElement('pre');
overlay.style.cssText =
  'position:fixed;left:0;top:0;margin:0;padding:8px;font:12px monospace;color:#fff;background:#0009;pointer-events:none;white-space:pre-wrap';

const mousePosition: Point = { x: 0, y: 0 };
let stopWatching = () => {};

window.addEventListener('keydown', (event) => {
  if (event.key !== TOGGLE_KEY) return;
  if (overlay.isConnected) {
    overlay.remove();
    stopWatching();
  } else {
    document.body.append(overlay);
    stopWatching = watchFrames(showOverlay);
  }
});

window.addEventListener('pointermove', ({ clientX, clientY }) => {
  if (activeScreen) Object.assign(mousePosition, activeScreen.toWorld(clientX, clientY));
});

function showOverlay(lines: readonly string[]): void {
  const hoveredNode = nodeAt(engine.root, mousePosition.x, mousePosition.y);
  overlay.textContent = [...lines, '', ...(hoveredNode ? describeNode(hoveredNode) : [])].join('\n');
}

/** Topmost node that draws something at a point in world space. */
function nodeAt(node: Node, x: number, y: number): Node | null {
  if (!node.active || !node.renderable) return null;
  const localPoint = node.toLocal(x, y);
  if (node.clip && !node.clip.contains(localPoint.x, localPoint.y)) return null;
  for (const child of [...node.children].reverse()) {
    const found = nodeAt(child, x, y);
    if (found) return found;
  }
  return node.renderer && node.contains(localPoint.x, localPoint.y) ? node : null;
}

/** Path of the node, its components and its size. */
function describeNode(node: Node): string[] {
  const path: string[] = [];
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) path.unshift(ancestor.name || '-');
  const components = node.components.map((component) => ClassUtils.getClassName(component));
  return [path.join(' / '), components.join(', '), `${Math.round(node.width)} × ${Math.round(node.height)}`];
}
