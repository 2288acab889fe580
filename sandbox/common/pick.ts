/** One of several, each as likely as the others. */
export const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];
