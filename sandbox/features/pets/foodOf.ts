import { MINUTE } from '#define/Time';
import { payFor } from '#rules/friend/pets';
import type { Player } from '../../Player';
import type { Triple } from '../../trade';
import { incomeOf } from '../campaign/pot';

/** What the player's pot gets in so many minutes, of what pets work for. */
export function foodOf(player: Player, minutes: number): Triple[] {
  const [type, code] = payFor(0);
  return incomeOf(player, minutes * MINUTE).filter((each) => each[0] === type && each[1] === code);
}
