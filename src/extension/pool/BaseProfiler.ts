import { Listener } from '../event/Listener';
import { Monitor } from './Monitor';

/** Base of pools and caches. `Monitor` can free their memory. */
export class BaseProfiler extends Listener {
  constructor() {
    super();
    Monitor.Ins.addProfiler(this);
  }

  /** Frees unused objects and returns the number of bytes freed. */
  freeMemory(): number {
    return 0;
  }
}
