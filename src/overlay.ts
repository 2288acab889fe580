// Loaded by development builds only.
import { assets } from '#engine/assets/AssetStore';
import { Emitter } from '#engine/base/Emitter';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { tweens } from '#engine/tween/TweenGroup';
import { TimeMgr } from '#extension/time/TimeMgr';

const refreshed = 500;
const key = 'F8';

const box = document.createElement('pre');
box.style.cssText =
  'position:fixed;left:0;top:0;margin:0;padding:8px;font:12px monospace;color:#fff;background:#0009;pointer-events:none';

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
  box.textContent = [...perFrame, '', ...lines].join('\n');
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
