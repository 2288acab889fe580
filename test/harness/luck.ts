import { RandomStream } from '#rules/RandomStream';

/** Changes the random numbers of all tests, except for measured runs that name their own seed. */
const { LUCK = '' } = process.env;

function follow(seed: string): void {
  const luck = new RandomStream(seed);
  Math.random = () => luck.next();
}

/** Makes `Math.random` return the same numbers each time the test runs. */
export const setLuck = (test: string): void => follow(LUCK + test);

/** Script that makes `Math.random` repeatable in a browser page. Each load of the page gets other numbers. */
export const luckOfPage = (test: string): string => `{
  window.name = Number(window.name) + 1;
  const luck = new (${RandomStream})(${JSON.stringify(`${LUCK + test} `)} + window.name);
  Math.random = () => luck.next();
}`;

/** Runs a function with a fixed seed for `Math.random`, so that its result is the same each time. */
export function withLuck<T>(seed: string, play: () => T): T {
  const { random } = Math;
  follow(seed);
  try {
    return play();
  } finally {
    Math.random = random;
  }
}
