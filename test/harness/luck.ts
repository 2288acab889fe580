import { RandomStream } from '#rules/RandomStream';

/** Gives all tests another luck; only plays that are measured keep the one that they name. */
const { LUCK = '' } = process.env;

function follow(seed: string): void {
  const luck = new RandomStream(seed);
  Math.random = () => luck.next();
}

/** From now on all that is left to chance follows from the name of the test. */
export const setLuck = (test: string): void => follow(LUCK + test);

/** A script that does the same for a page, which has another luck with each load. */
export const luckOfPage = (test: string): string => `{
  window.name = Number(window.name) + 1;
  const luck = new (${RandomStream})(${JSON.stringify(`${LUCK + test} `)} + window.name);
  Math.random = () => luck.next();
}`;

/** Does something with a luck that is the same each time. */
export function withLuck<T>(seed: string, play: () => T): T {
  const { random } = Math;
  follow(seed);
  try {
    return play();
  } finally {
    Math.random = random;
  }
}
