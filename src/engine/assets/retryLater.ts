import { clock } from '../frame/Clock';
import { NetworkError } from './download';

/**
 * A downloaded file can't be decoded. Either it is broken or the device is short of memory: the browser doesn't say
 * which.
 */
export class DecodeError extends Error {}

/**
 * Calls `retry` after a pause if the error may be temporary. Returns whether `retry` will be called. For content that
 * stays visible for a long time.
 */
export function retryLater(error: unknown, retry: () => void): boolean {
  const pause = retryDelayOf(error);
  if (pause > 0) clock.after(pause, retry);
  return pause > 0;
}

/** Returns the milliseconds until the next try, or 0 if another try can't help. */
function retryDelayOf(error: unknown): number {
  if (error instanceof NetworkError) return 5000;
  // Waits a minute. After that time, unused assets have been freed, so there may be enough memory to decode the file.
  if (error instanceof DecodeError) return 60_000;
  return error instanceof Error ? retryDelayOf(error.cause) : 0;
}
