import { clock } from '../frame/Clock';
import { retry } from './retry';

/** Milliseconds without data after which a request is cancelled. */
const STALL_TIMEOUT = 8000;

/** The server can't be reached at the moment. The same request may succeed later. */
export class NetworkError extends Error {}

type Bytes = Uint8Array<ArrayBuffer>;

/** Downloads a file. Failed or stalled requests are repeated after growing pauses. */
export const download = (url: string): Promise<Bytes> =>
  retry(
    () => request(url),
    (error) => error instanceof NetworkError,
  );

async function request(url: string): Promise<Bytes> {
  const abortController = new AbortController();
  let timer = 0;
  const restartTimer = () => {
    clock.cancel(timer);
    timer = clock.after(STALL_TIMEOUT, () => abortController.abort(new Error('no more data received')));
  };
  restartTimer();
  try {
    const response = await fetch(url, { signal: abortController.signal });
    if (response.status >= 400 && response.status < 500) throw new PermanentError(response.status);
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    const parts: Bytes[] = [];
    const reader = response.body!.getReader();
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      restartTimer();
      parts.push(part.value);
    }
    return joinParts(parts);
  } catch (error) {
    const reason = `${url}: ${error instanceof Error ? error.message : error}`;
    throw error instanceof PermanentError ? new Error(reason) : new NetworkError(reason);
  } finally {
    clock.cancel(timer);
  }
}

/**
 * Joins the parts of a download. A `Blob` could do this too, but would block the page while its bytes go to another
 * process and back.
 */
function joinParts(parts: readonly Bytes[]): Bytes {
  if (parts.length === 1) return parts[0];
  const joined = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
}

/** A response that a repeated request won't change. */
class PermanentError extends Error {
  constructor(status: number) {
    super(`the server answered ${status}`);
  }
}
