/** Runs `task` for each item. At most `limit` tasks run at the same time, which limits the use of memory. */
export async function forEachLimit<T>(
  limit: number,
  items: readonly T[],
  task: (item: T) => Promise<void>,
): Promise<void> {
  const queue = items.values();
  const runWorker = async () => {
    for (const item of queue) await task(item);
  };
  await Promise.all(Array.from({ length: limit }, runWorker));
}
