/**
 * Draws an entry with a probability in proportion to its weight. `randomValue` is a number from 0 to 1. Returns
 * undefined for an empty list.
 */
export function drawByWeight<T>(
  entries: readonly T[],
  weightOf: (entry: T) => number,
  randomValue: number,
): T | undefined {
  let remaining = randomValue * entries.reduce((sum, entry) => sum + weightOf(entry), 0);
  const drawn = entries.find((entry) => {
    remaining -= weightOf(entry);
    return remaining < 0;
  });
  return drawn ?? entries[entries.length - 1];
}
