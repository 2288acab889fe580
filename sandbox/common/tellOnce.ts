import type { Player } from '#sandbox/core/Player';

/**
 * For what a request changes step by step: the result notes ids, and `tell` gets them all when the request has succeeded,
 * before its answer.
 */
export function tellOnce(tell: (player: Player, ids: readonly string[]) => void) {
  const noted = new WeakMap<Player, Set<string>>();
  return (player: Player, ids: readonly string[]): void => {
    const all = noted.get(player) ?? new Set();
    noted.set(player, all);
    for (const id of ids) all.add(id);
    player.world.announce(() => {
      const changed = [...all];
      all.clear();
      if (player.client && changed.length) tell(player, changed);
    });
  };
}
