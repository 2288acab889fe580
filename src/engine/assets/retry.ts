import { clock } from '../frame/Clock';

/** Milliseconds before the first repetition; each further pause is twice as long. */
const firstPause = 500;
/** Milliseconds after the first failure in which something is repeated. */
const retryWindow = 16_000;

/** Repeats what failed, after growing pauses. What still fails then, or isn't worth it, fails for the caller. */
export async function retry<T>(run: () => Promise<T>, isWorthwhile = (_error: unknown) => true): Promise<T> {
  let end = 0;
  for (let pause = firstPause; ; pause *= 2) {
    try {
      return await run();
    } catch (error) {
      end ||= clock.now() + retryWindow;
      if (!isWorthwhile(error) || clock.now() + pause > end) throw error;
    }
    await new Promise<void>((done) => clock.after(pause, done));
  }
}
