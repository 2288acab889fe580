import { clock } from '../frame/Clock';
import { NetworkError } from './download';

/** A file that came can't be read. It is broken, or the device is short of memory: the browser doesn't tell which. */
export class DecodeError extends Error {}

/** For what shows as long as the player stays: calls back when it is worth another try. Gives whether it ever is. */
export function retryLater(error: unknown, retry: () => void): boolean {
  const pause = pauseAfter(error);
  if (pause > 0) clock.after(pause, retry);
  return pause > 0;
}

/** Milliseconds, or 0 for what never comes. */
function pauseAfter(error: unknown): number {
  if (error instanceof NetworkError) return 5000;
  // By then whatever nobody holds has made room.
  if (error instanceof DecodeError) return 60_000;
  return error instanceof Error ? pauseAfter(error.cause) : 0;
}
