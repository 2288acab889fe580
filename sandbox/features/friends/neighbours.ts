import { madeIds } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { progress } from '../campaign/progress';

/** Returns all robots, ordered by how close their stage is to the player's. */
export function neighboursOf(player: Player): Player[] {
  const stage = progress(player).sectionId;
  const distance = (other: Player) => Math.abs(other.origin.stage - stage);
  return madeIds
    .map((id) => player.world.findPlayer(id))
    .filter((other) => other !== player)
    .sort((a, b) => distance(a) - distance(b));
}
