import { clock } from '../frame/Clock';
import { insist } from './insist';

/** Milliseconds without a byte after which a request is given up. */
const patience = 8000;

/** The server can't be reached now: the same request may succeed later. */
export class Unreachable extends Error {}

/** Fetches a file. What fails or stands still on its way is asked for again, after growing pauses. */
export const download = (address: string): Promise<Blob> =>
  insist(
    () => request(address),
    (error) => error instanceof Unreachable,
  );

async function request(address: string): Promise<Blob> {
  const control = new AbortController();
  let timer = 0;
  const awaitSign = () => {
    clock.cancel(timer);
    timer = clock.after(patience, () => control.abort(new Error('nothing came any more')));
  };
  awaitSign();
  try {
    const response = await fetch(address, { signal: control.signal });
    if (response.status >= 400 && response.status < 500) throw new Refusal(response.status);
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    const parts: BlobPart[] = [];
    const reader = response.body!.getReader();
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      awaitSign();
      parts.push(part.value);
    }
    return new Blob(parts);
  } catch (error) {
    const reason = `${address}: ${error instanceof Error ? error.message : error}`;
    throw error instanceof Refusal ? new Error(reason) : new Unreachable(reason);
  } finally {
    clock.cancel(timer);
  }
}

/** An answer that asking again won't change. */
class Refusal extends Error {
  constructor(status: number) {
    super(`the server answered ${status}`);
  }
}
