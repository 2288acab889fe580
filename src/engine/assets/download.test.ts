import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, useClock } from '../frame/Clock';
import { download, NetworkError } from './download';
import { WebFiles } from './FileSource';
import { DecodeError } from './retryLater';

type Answer = Response | 'lost' | 'silent';

let clock: ManualClock;
/** Times of the requests, in milliseconds. */
let asked: number[];

beforeEach(() => {
  clock = new ManualClock(0);
  useClock(clock);
  asked = [];
});

afterEach(() => {
  vi.unstubAllGlobals();
  useClock(null);
});

/** Returns the result of a download. The last response is repeated for all further requests. */
async function play(...answers: Answer[]): Promise<string | Error> {
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    const answer = answers[Math.min(asked.length, answers.length - 1)];
    asked.push(clock.now());
    if (answer instanceof Response) return Promise.resolve(answer);
    if (answer === 'lost') return Promise.reject(new TypeError('Failed to fetch'));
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
  expect(await play('lost', new Response('', { status: 502 }), 'silent', new Response('whole'))).toBe('whole');
  expect(asked).toEqual([0, 500, 1500, 11_500]);
});

test('an unreachable server is given up after growing pauses, but a 404 fails at once', async () => {
  expect(await play('lost')).toBeInstanceOf(NetworkError);
  expect(asked.splice(0)).toEqual([0, 500, 1500, 3500, 7500, 15_500]);
  const refusal = await play(new Response('', { status: 404 }));
  expect([refusal, asked.length]).toEqual([new Error('a.png: the server answered 404'), 1]);
});

test('a picture that was downloaded but can not be decoded fails with its own error', async () => {
  vi.stubGlobal('fetch', async () => new Response('no picture'));
  vi.stubGlobal('createImageBitmap', () => Promise.reject(new Error('it cannot be decoded')));
  await expect(new WebFiles('content/').image('a.png')).rejects.toEqual(new DecodeError('a.png: it cannot be decoded'));
});
