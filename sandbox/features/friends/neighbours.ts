import { madeIds } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { progress } from '../campaign/progress';

/** Made players, from the one who stands nearest in the campaign. */
export function neighboursOf(player: Player): Player[] {
  const stage = progress(player).sectionId;
  const distance = (other: Player) => Math.abs(other.origin.stage - stage);
  return madeIds
    .map((id) => player.world.findPlayer(id))
    .filter((other) => other !== player)
    .sort((a, b) => distance(a) - distance(b));
}
