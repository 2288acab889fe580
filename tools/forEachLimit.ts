/** Runs `task` for each item. At most `limit` tasks run at the same time, which limits the use of memory. */
export async function forEachLimit<T>(
  lanes: number,
  things: readonly T[],
  work: (thing: T) => Promise<void>,
): Promise<void> {
  const queue = things.values();
  const go = async () => {
    for (const thing of queue) await work(thing);
  };
  await Promise.all(Array.from({ length: lanes }, go));
}
