import { Listener } from '../event/Listener';
import { Monitor } from './Monitor';

/** Base of classes that keep objects for later use. */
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
