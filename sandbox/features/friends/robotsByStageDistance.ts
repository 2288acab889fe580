import type { Player } from '#sandbox/core/Player';
import { robotIds } from '#sandbox/core/robots';
import { campaignState } from '../campaign/campaignState';

/** Returns all robots, ordered by how close their stage is to the player's. */
export function robotsByStageDistance(player: Player): Player[] {
  const stage = campaignState(player).sectionId;
  const stageDifference = (other: Player) => Math.abs(other.initialState.stage - stage);
  return robotIds
    .map((id) => player.world.findPlayer(id))
    .filter((other) => other !== player)
    .sort((a, b) => stageDifference(a) - stageDifference(b));
}
