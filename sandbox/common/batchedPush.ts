import type { Player } from '#sandbox/core/Player';

/**
 * Combines the changes of a request into one push. The returned function collects ids. The callback receives all of
 * them when the request has succeeded, before its answer is sent.
 */
export function batchedPush(pushChanges: (player: Player, ids: readonly string[]) => void) {
  const collectedIds = new WeakMap<Player, Set<string>>();
  return (player: Player, ids: readonly string[]): void => {
    const idsToPush = collectedIds.get(player) ?? new Set();
    collectedIds.set(player, idsToPush);
    for (const id of ids) idsToPush.add(id);
    player.world.afterCommit(() => {
      const changed = [...idsToPush];
      idsToPush.clear();
      if (player.client && changed.length) pushChanges(player, changed);
    });
  };
}
