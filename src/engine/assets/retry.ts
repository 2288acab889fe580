import { clock } from '../frame/Clock';

/** Milliseconds before the first retry. Each further pause is twice as long. */
const firstPause = 500;
/** Milliseconds after the first failure during which retries can start. */
const retryWindow = 16_000;

/**
 * Calls `run`, and repeats the call after growing pauses if it fails. Throws the last error when `retryWindow` is over
 * or `canRetry` returns false.
 */
export async function retry<T>(run: () => Promise<T>, canRetry = (_error: unknown) => true): Promise<T> {
  let deadline = 0;
  for (let pause = firstPause; ; pause *= 2) {
    try {
      return await run();
    } catch (error) {
      deadline ||= clock.now() + retryWindow;
      if (!canRetry(error) || clock.now() + pause > deadline) throw error;
    }
    await new Promise<void>((done) => clock.after(pause, done));
  }
}
