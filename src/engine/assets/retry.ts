import { clock } from '../frame/Clock';

/** Milliseconds before the first retry. Each further pause is twice as long. */
const FIRST_PAUSE = 500;
/** Milliseconds after the first failure during which retries can start. */
const RETRY_WINDOW = 16_000;

/**
 * Calls `run`, and repeats the call after growing pauses if it fails. Throws the last error when `RETRY_WINDOW` is over
 * or `canRetry` returns false.
 */
export async function retry<T>(run: () => Promise<T>, canRetry = (_error: unknown) => true): Promise<T> {
  let deadline = 0;
  for (let pause = FIRST_PAUSE; ; pause *= 2) {
    try {
      return await run();
    } catch (error) {
      deadline ||= clock.now() + RETRY_WINDOW;
      if (!canRetry(error) || clock.now() + pause > deadline) throw error;
    }
    await new Promise<void>((done) => clock.after(pause, done));
  }
}
