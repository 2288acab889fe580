// Debug overlay, loaded by development builds only.
import { ClassUtils } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { activeScreen } from '#engine/input/page';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { watchFrames } from '#extension/debug/watchFrames';

const key = 'F8';

const box = document.createElement('pre');
box.style.cssText =
  'position:fixed;left:0;top:0;margin:0;padding:8px;font:12px monospace;color:#fff;background:#0009;pointer-events:none;white-space:pre-wrap';

const mouse: Point = { x: 0, y: 0 };
let stop = () => {};

window.addEventListener('keydown', (event) => {
  if (event.key !== key) return;
  if (box.isConnected) {
    box.remove();
    stop();
  } else {
    document.body.append(box);
    stop = watchFrames(show);
  }
});

window.addEventListener('pointermove', ({ clientX, clientY }) => {
  if (activeScreen) Object.assign(mouse, activeScreen.toWorld(clientX, clientY));
});

function show(lines: readonly string[]): void {
  const pointed = nodeAt(engine.root, mouse.x, mouse.y);
  box.textContent = [...lines, '', ...(pointed ? describe(pointed) : [])].join('\n');
}

/** Topmost node that draws something at a point in world space. */
function nodeAt(node: Node, x: number, y: number): Node | null {
  if (!node.active || !node.renderable) return null;
  const place = node.toLocal(x, y);
  if (node.clip && !node.clip.contains(place.x, place.y)) return null;
  for (const child of [...node.children].reverse()) {
    const found = nodeAt(child, x, y);
    if (found) return found;
  }
  return node.renderer && node.contains(place.x, place.y) ? node : null;
}

/** Path of the node, its components and its size. */
function describe(node: Node): string[] {
  const path: string[] = [];
  for (let at: Node | null = node; at; at = at.parent) path.unshift(at.name || '-');
  const components = node.components.map((component) => ClassUtils.getClassName(component));
  return [path.join(' / '), components.join(', '), `${Math.round(node.width)} × ${Math.round(node.height)}`];
}
