import type { Player } from '#sandbox/core/Player';
import { robotIds } from '#sandbox/core/robots';
import { progress } from '../campaign/progress';

/** Returns all robots, ordered by how close their stage is to the player's. */
export function robotsNear(player: Player): Player[] {
  const stage = progress(player).sectionId;
  const stageDifference = (other: Player) => Math.abs(other.initialState.stage - stage);
  return robotIds
    .map((id) => player.world.findPlayer(id))
    .filter((other) => other !== player)
    .sort((a, b) => stageDifference(a) - stageDifference(b));
}
