import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** Kilobytes. */
export function heapInUse(): number {
  collectGarbage();
  return process.memoryUsage().heapUsed / 1024;
}

/** Kilobytes that are still in use after something has run. */
export function keptBy(run: () => void): number {
  const before = heapInUse();
  run();
  return Math.max(0, heapInUse() - before);
}
