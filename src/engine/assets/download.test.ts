import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, useClock } from '../frame/Clock';
import { download, NetworkError } from './download';
import { WebFiles } from './FileSource';
import { DecodeError } from './retryLater';

type FakeResponse = Response | 'lost' | 'silent';

let clock: ManualClock;
/** Times of the requests, in milliseconds. */
let requestTimes: number[];

beforeEach(() => {
  clock = new ManualClock(0);
  useClock(clock);
  requestTimes = [];
});

afterEach(() => {
  vi.unstubAllGlobals();
  useClock(null);
});

/**
 * Returns the result of a download that gets the given responses in order. Any further request gets the last response
 * again.
 */
async function downloadWith(...responses: FakeResponse[]): Promise<string | Error> {
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    const response = responses[Math.min(requestTimes.length, responses.length - 1)];
    requestTimes.push(clock.now());
    if (response instanceof Response) return Promise.resolve(response);
    if (response === 'lost') return Promise.reject(new TypeError('Failed to fetch'));
    return new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
  });
  let outcome: string | Error | undefined;
  download('a.png').then(
    (bytes) => {
      outcome = new TextDecoder().decode(bytes);
    },
    (error) => {
      outcome = error;
    },
  );
  while (outcome === undefined) {
    await new Promise((done) => setImmediate(done));
    clock.step(500);
  }
  return outcome;
}

test('a download that fails or stalls is repeated', async () => {
  expect(await downloadWith('lost', new Response('', { status: 502 }), 'silent', new Response('whole'))).toBe('whole');
  expect(requestTimes).toEqual([0, 500, 1500, 11_500]);
});

test('an unreachable server is given up after growing pauses, but a 404 fails at once', async () => {
  expect(await downloadWith('lost')).toBeInstanceOf(NetworkError);
  expect(requestTimes.splice(0)).toEqual([0, 500, 1500, 3500, 7500, 15_500]);
  const notFound = await downloadWith(new Response('', { status: 404 }));
  expect([notFound, requestTimes.length]).toEqual([new Error('a.png: the server answered 404'), 1]);
});

test('a picture that was downloaded but can not be decoded fails with its own error', async () => {
  vi.stubGlobal('fetch', async () => new Response('no picture'));
  vi.stubGlobal('createImageBitmap', () => Promise.reject(new Error('it cannot be decoded')));
  await expect(new WebFiles('content/').image('a.png')).rejects.toEqual(new DecodeError('a.png: it cannot be decoded'));
});
