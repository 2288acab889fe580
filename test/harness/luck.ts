import { RandomStream } from '#rules/RandomStream';

/** Does something with a luck that is the same each time. */
export function withLuck<T>(seed: string, play: () => T): T {
  const { random } = Math;
  const luck = new RandomStream(seed);
  Math.random = () => luck.next();
  try {
    return play();
  } finally {
    Math.random = random;
  }
}
