import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { singleton } from '../base/singleton';

interface Profiler {
  freeMemory(): number;
}

/** Frees the memory of all pools and caches when the game is hidden. */
@RefClass
export class Monitor {
  static get Ins(): Monitor {
    return singleton(Monitor);
  }

  private readonly profilers = new Set<Profiler>();

  addProfiler(profiler: Profiler): void {
    this.profilers.add(profiler);
  }

  /** Returns the number of bytes freed. */
  freeMemory(): number {
    let freedBytes = 0;
    for (const profiler of this.profilers) freedBytes += profiler.freeMemory();
    return freedBytes;
  }
}

engine.events.on(EngineEvent.Hide, () => Monitor.Ins.freeMemory());
