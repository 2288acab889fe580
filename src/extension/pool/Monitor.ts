import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { singleton } from '../base/singleton';

interface Profiler {
  freeMemory(): number;
}

/** Asks all who keep things for later use to free memory while nobody looks at the game. */
@RefClass
export class Monitor {
  static get Ins(): Monitor {
    return singleton(Monitor);
  }

  private readonly profilers = new Set<Profiler>();

  addProfiler(profiler: Profiler): void {
    this.profilers.add(profiler);
  }

  /** Gives the number of bytes freed. */
  freeMemory(): number {
    let freed = 0;
    for (const profiler of this.profilers) freed += profiler.freeMemory();
    return freed;
  }
}

engine.events.on(EngineEvent.Hide, () => Monitor.Ins.freeMemory());
