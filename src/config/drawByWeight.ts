/**
 * Draws an entry with a probability in proportion to its weight. `randomValue` is a number from 0 to 1. Returns
 * undefined for an empty list.
 */
export function drawByWeight<T>(entries: readonly T[], weightOf: (entry: T) => number, luck: number): T | undefined {
  let left = luck * entries.reduce((sum, entry) => sum + weightOf(entry), 0);
  const drawn = entries.find((entry) => {
    left -= weightOf(entry);
    return left < 0;
  });
  return drawn ?? entries[entries.length - 1];
}
