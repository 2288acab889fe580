import type { Player } from '#sandbox/core/Player';

/**
 * Combines the changes of a request into one push. The returned function collects ids. The callback receives all of
 * them when the request has succeeded, before its answer is sent.
 */
export function batchedPush(tell: (player: Player, ids: readonly string[]) => void) {
  const noted = new WeakMap<Player, Set<string>>();
  return (player: Player, ids: readonly string[]): void => {
    const all = noted.get(player) ?? new Set();
    noted.set(player, all);
    for (const id of ids) all.add(id);
    player.world.afterCommit(() => {
      const changed = [...all];
      all.clear();
      if (player.client && changed.length) tell(player, changed);
    });
  };
}
