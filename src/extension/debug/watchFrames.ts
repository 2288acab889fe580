import { assets } from '#engine/assets/AssetStore';
import { Emitter } from '#engine/base/Emitter';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { tweens } from '#engine/tween/TweenGroup';
import { TimeMgr } from '../time/TimeMgr';

const REFRESHED = 500;

/**
 * Reports twice a second, line by line, how long each part of a frame takes, and the number of nodes, draw calls,
 * timers and so on. Call the returned function to stop. Only one watcher can run at a time.
 */
export function watchFrames(tell: (lines: readonly string[]) => void): () => void {
  const parts = new Map<string, number>();
  let frames = 0;
  let since = performance.now();
  let last = since;
  const drawing = countDrawing();

  const show = (now: number): void => {
    const counts = {
      'frames/s': (frames * 1000) / (now - since),
      nodes: count(engine.root),
      'draw calls': drawing.take() / frames,
      listeners: Emitter.total,
      timers: TimeMgr.Ins.size,
      tweens: tweens.size,
      'assets held': assets.cache.held().length,
    };
    const line = (name: string, figure: string) => `${name.padEnd(12)} ${figure}`;
    tell([
      ...Array.from(parts, ([part, time]) => line(part, `${(time / frames).toFixed(2)} ms`)),
      '',
      ...Object.entries(counts).map(([name, value]) => line(name, `${Math.round(value)}`)),
    ]);
    parts.clear();
    frames = 0;
    since = now;
  };

  const measure = (part: string): void => {
    const now = performance.now();
    if (part === 'rest') {
      frames++;
      if (now - since > REFRESHED) show(now);
    } else parts.set(part, (parts.get(part) ?? 0) + now - last);
    last = now;
  };

  engine.onPhaseEnd = measure;
  return () => {
    if (engine.onPhaseEnd === measure) engine.onPhaseEnd = null;
    drawing.end();
  };
}

/** Counts draw calls. Without WebGL, as in tests, the count stays 0. */
function countDrawing() {
  const context = globalThis.WebGL2RenderingContext?.prototype;
  const drawElements = context?.drawElements;
  let calls = 0;
  if (context && drawElements)
    context.drawElements = function (...args) {
      calls++;
      drawElements.apply(this, args);
    };
  return {
    take(): number {
      const taken = calls;
      calls = 0;
      return taken;
    },
    end(): void {
      if (context && drawElements) context.drawElements = drawElements;
    },
  };
}

function count(node: Node): number {
  let sum = 1;
  for (const child of node.children) sum += count(child);
  return sum;
}
