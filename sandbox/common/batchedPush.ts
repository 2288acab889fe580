import type { Player } from '#sandbox/core/Player';

/**
 * Returns a function that collects the ids of changed objects during a request. When the request has succeeded,
 * `pushChanges` gets all ids at once, before the answer is sent.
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
