import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** Returns the heap in use in kilobytes, after a garbage collection. */
export function heapInUse(): number {
  collectGarbage();
  return process.memoryUsage().heapUsed / 1024;
}

/** Returns the kilobytes that are still in use after `run`. */
export function heapGrowthOf(run: () => void): number {
  const before = heapInUse();
  run();
  return Math.max(0, heapInUse() - before);
}
