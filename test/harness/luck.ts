import { RandomStream } from '#rules/RandomStream';

/** Gives all tests another luck. */
const { LUCK = '' } = process.env;

/** From now on all that is left to chance follows from the seed. */
export function setLuck(seed: string): void {
  const luck = new RandomStream(LUCK + seed);
  Math.random = () => luck.next();
}

/** Does something with a luck that is the same each time. */
export function withLuck<T>(seed: string, play: () => T): T {
  const { random } = Math;
  setLuck(seed);
  try {
    return play();
  } finally {
    Math.random = random;
  }
}

/** A script that does the same for a page, which has another luck with each load. */
export const luckOfPage = (seed: string): string => `{
  window.name = Number(window.name) + 1;
  const luck = new (${RandomStream})(${JSON.stringify(`${LUCK + seed} `)} + window.name);
  Math.random = () => luck.next();
}`;
