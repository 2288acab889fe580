import { clock } from '../frame/Clock';
import { retry } from './retry';

/** Milliseconds without data after which a request is cancelled. */
const patience = 8000;

/** The server can't be reached at the moment. The same request may succeed later. */
export class NetworkError extends Error {}

type Bytes = Uint8Array<ArrayBuffer>;

/** Downloads a file. Failed or stalled requests are repeated after growing pauses. */
export const download = (address: string): Promise<Bytes> =>
  retry(
    () => request(address),
    (error) => error instanceof NetworkError,
  );

async function request(address: string): Promise<Bytes> {
  const control = new AbortController();
  let timer = 0;
  const awaitSign = () => {
    clock.cancel(timer);
    timer = clock.after(patience, () => control.abort(new Error('no more data received')));
  };
  awaitSign();
  try {
    const response = await fetch(address, { signal: control.signal });
    if (response.status >= 400 && response.status < 500) throw new PermanentError(response.status);
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    const parts: Bytes[] = [];
    const reader = response.body!.getReader();
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      awaitSign();
      parts.push(part.value);
    }
    return join(parts);
  } catch (error) {
    const reason = `${address}: ${error instanceof Error ? error.message : error}`;
    throw error instanceof PermanentError ? new Error(reason) : new NetworkError(reason);
  } finally {
    clock.cancel(timer);
  }
}

/**
 * Joins the parts of a download. A `Blob` could do this too, but would block the page while its bytes go to another
 * process and back.
 */
function join(parts: readonly Bytes[]): Bytes {
  if (parts.length === 1) return parts[0];
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** A response that a repeated request won't change. */
class PermanentError extends Error {
  constructor(status: number) {
    super(`the server answered ${status}`);
  }
}
