import { Listener } from '../event/Listener';
import { Monitor } from './Monitor';

/** Base of whoever keeps things for later use. */
export class BaseProfiler extends Listener {
  constructor() {
    super();
    Monitor.Ins.addProfiler(this);
  }

  /** Lets go of what nobody uses and gives the number of bytes freed. */
  freeMemory(): number {
    return 0;
  }
}
