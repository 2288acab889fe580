import { RandomStream } from '#rules/RandomStream';

/**
 * Environment variable that changes the random numbers of all tests. Simulations that name their own seed ignore it.
 */
const { SEED = '' } = process.env;

function useSeed(seed: string): void {
  const stream = new RandomStream(seed);
  Math.random = () => stream.next();
}

/** Makes `Math.random` return the same numbers each time the test runs. */
export const seedRandom = (testName: string): void => useSeed(SEED + testName);

/** Script that makes `Math.random` repeatable in a browser page. Each load of the page gets other numbers. */
export const pageSeedScript = (testName: string): string => `{
  window.name = Number(window.name) + 1;
  const stream = new (${RandomStream})(${JSON.stringify(`${SEED + testName} `)} + window.name);
  Math.random = () => stream.next();
}`;

/** Runs a function with a fixed seed for `Math.random`, so that its result is the same each time. */
export function withSeed<T>(seed: string, action: () => T): T {
  const { random } = Math;
  useSeed(seed);
  try {
    return action();
  } finally {
    Math.random = random;
  }
}
