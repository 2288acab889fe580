// Loaded by development builds only.
import { assets } from '#engine/assets/AssetStore';
import { ClassUtils } from '#engine/base/ClassUtils';
import { Emitter } from '#engine/base/Emitter';
import { engine } from '#engine/frame/Engine';
import { shownOn } from '#engine/input/page';
import type { Node } from '#engine/scene/Node';
import type { Point } from '#engine/scene/Place';
import { tweens } from '#engine/tween/TweenGroup';
import { TimeMgr } from '#extension/time/TimeMgr';

const refreshed = 500;
const key = 'F8';

const box = document.createElement('pre');
box.style.cssText =
  'position:fixed;left:0;top:0;margin:0;padding:8px;font:12px monospace;color:#fff;background:#0009;pointer-events:none;white-space:pre-wrap';

const mouse: Point = { x: 0, y: 0 };
let parts = new Map<string, number>();
let frames = 0;
let drawCalls = 0;
let last = 0;
let since = 0;

const proto = WebGL2RenderingContext.prototype;
const { drawElements } = proto;
proto.drawElements = function (...args) {
  drawCalls++;
  drawElements.apply(this, args);
};

window.addEventListener('keydown', (event) => {
  if (event.key !== key) return;
  if (box.isConnected) {
    box.remove();
    engine.onPart = null;
  } else {
    document.body.append(box);
    engine.onPart = measure;
  }
});

window.addEventListener('pointermove', ({ clientX, clientY }) => {
  if (shownOn) Object.assign(mouse, shownOn.toWorld(clientX, clientY));
});

function measure(part: string): void {
  const now = performance.now();
  if (part === 'rest') {
    frames++;
    if (now - since > refreshed) show(now);
  } else {
    parts.set(part, (parts.get(part) ?? 0) + now - last);
  }
  last = now;
}

function show(now: number): void {
  const perFrame = [...parts].map(([part, time]) => `${part.padEnd(12)} ${(time / frames).toFixed(2)} ms`);
  const counts = {
    'frames/s': (frames * 1000) / (now - since),
    nodes: count(engine.root),
    'draw calls': drawCalls / frames,
    listeners: Emitter.total,
    timers: TimeMgr.Ins.size,
    tweens: tweens.size,
    'assets held': assets.cache.held().length,
  };
  const lines = Object.entries(counts).map(([name, value]) => `${name.padEnd(12)} ${Math.round(value)}`);
  const pointed = nodeAt(engine.root, mouse.x, mouse.y);
  box.textContent = [...perFrame, '', ...lines, '', ...(pointed ? describe(pointed) : [])].join('\n');
  parts = new Map();
  frames = 0;
  drawCalls = 0;
  since = now;
}

function count(node: Node): number {
  let sum = 1;
  for (const child of node.children) sum += count(child);
  return sum;
}

/** The uppermost node that draws something at a point of the world. */
function nodeAt(node: Node, x: number, y: number): Node | null {
  if (!node.active || !node.renderable) return null;
  const place = node.toLocal(x, y);
  if (node.clip && !node.clip.contains(place.x, place.y)) return null;
  for (const child of [...node.children].reverse()) {
    const found = nodeAt(child, x, y);
    if (found) return found;
  }
  return node.painted && node.contains(place.x, place.y) ? node : null;
}

/** Its path of names, what it consists of, and its size. */
function describe(node: Node): string[] {
  const path: string[] = [];
  for (let at: Node | null = node; at; at = at.parent) path.unshift(at.name || '-');
  const components = node.components.map((component) => ClassUtils.getClassName(component));
  return [path.join(' / '), components.join(', '), `${Math.round(node.width)} × ${Math.round(node.height)}`];
}
