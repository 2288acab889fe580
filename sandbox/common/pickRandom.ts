/** Returns a random element. All are equally likely. */
export const pickRandom = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];
