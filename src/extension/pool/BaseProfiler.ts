import { Listener } from '../event/Listener';

/** Base of whoever keeps things for later use. */
export class BaseProfiler extends Listener {
  /** Lets go of what nobody uses and gives the number of bytes freed. */
  freeMemory(): number {
    return 0;
  }
}
