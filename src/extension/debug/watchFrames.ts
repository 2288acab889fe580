/*
 * Adds up the time between the ends of frame phases and reports averages per frame. `addPhaseTime`
 * is the engine's phase callback: a phase lasts from the previous phase's end to its own. The
 * phase `rest` closes a frame and calls `reportCounts` once the interval is over, which then
 * resets the totals. Draw calls are counted through a patched WebGL2 prototype until the returned
 * function restores it.
 */
import { assets } from '#engine/assets/AssetStore';
import { Emitter } from '#engine/base/Emitter';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { tweens } from '#engine/tween/TweenGroup';
import { TimeMgr } from '../time/TimeMgr';

const REPORT_INTERVAL_MS = 500;

/**
 * Measures how long each part of a frame takes, and counts nodes, draw calls, timers and so on. `report` receives the
 * results twice a second. Call the returned function to stop. Only one watcher can run at a time.
 */
export function watchFrames(report: (lines: readonly string[]) => void): () => void {
  const phaseTimes = new Map<string, number>();
  let frameCount = 0;
  let reportStart = performance.now();
  let phaseStart = reportStart;
  const drawCallCounter = countDrawCalls();

  const reportCounts = (now: number): void => {
    // With 30 frames in 510 ms, the rate is 30 * 1000 / 510 = 58.8, shown as 59.
    const counts = {
      'frames/s': (frameCount * 1000) / (now - reportStart),
      nodes: countNodes(engine.root),
      'draw calls': drawCallCounter.takeCount() / frameCount,
      listeners: Emitter.totalRegistrations,
      timers: TimeMgr.Ins.size,
      tweens: tweens.size,
      'assets held': assets.cache.assetsInUse().length,
    };
    const formatLine = (name: string, figure: string) => `${name.padEnd(12)} ${figure}`;
    report([
      ...Array.from(phaseTimes, ([phase, time]) => formatLine(phase, `${(time / frameCount).toFixed(2)} ms`)),
      '',
      ...Object.entries(counts).map(([name, value]) => formatLine(name, `${Math.round(value)}`)),
    ]);
    phaseTimes.clear();
    frameCount = 0;
    reportStart = now;
  };

  const addPhaseTime = (phase: string): void => {
    const now = performance.now();
    if (phase === 'rest') {
      // Counted before the report, so `frameCount` is at least 1 when the averages are divided by
      // it.
      frameCount++;
      if (now - reportStart > REPORT_INTERVAL_MS) reportCounts(now);
    } else phaseTimes.set(phase, (phaseTimes.get(phase) ?? 0) + now - phaseStart);
    phaseStart = now;
  };

  engine.onPhaseEnd = addPhaseTime;
  return () => {
    // If another watcher has taken over the callback in the meantime, it must stay.
    if (engine.onPhaseEnd === addPhaseTime) engine.onPhaseEnd = null;
    drawCallCounter.end();
  };
}

/** Counts draw calls. Without WebGL, as in tests, the count stays 0. */
function countDrawCalls() {
  const context = globalThis.WebGL2RenderingContext?.prototype;
  const drawElements = context?.drawElements;
  let calls = 0;
  if (context && drawElements)
    context.drawElements = function (...args) {
      calls++;
      // The wrapper sits on the prototype, so `this` is the context that draws and has to be
      // passed on.
      drawElements.apply(this, args);
    };
  return {
    takeCount(): number {
      const callCount = calls;
      calls = 0;
      return callCount;
    },
    end(): void {
      if (context && drawElements) context.drawElements = drawElements;
    },
  };
}

/**
 * Counts the node itself too, so a node without children gives 1.
 */
function countNodes(node: Node): number {
  let nodeCount = 1;
  for (const child of node.children) nodeCount += countNodes(child);
  return nodeCount;
}
