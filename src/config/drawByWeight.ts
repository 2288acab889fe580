/** One of the entries, each as likely as its weight says; `luck` lies between 0 and 1. Nothing of none. */
export function drawByWeight<T>(entries: readonly T[], weightOf: (entry: T) => number, luck: number): T | undefined {
  let left = luck * entries.reduce((sum, entry) => sum + weightOf(entry), 0);
  const drawn = entries.find((entry) => {
    left -= weightOf(entry);
    return left < 0;
  });
  return drawn ?? entries[entries.length - 1];
}
