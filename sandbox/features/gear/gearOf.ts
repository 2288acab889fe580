/*
 * Gathers a hero's equipment and worn pieces from the separate inventories into one object, built
 * anew at each call.
 */
import type { Player } from '#sandbox/core/Player';
import type { Hero } from '../heroes/rosterOf';
import { type Equip, equipsOf } from './equips';
import type { GearPiece } from './GearInventory';
import { magicals, type OwnedMagical } from './magicals';
import { runes } from './runes';
import { toys } from './toys';

/** All gear that a hero wears. */
export interface Gear {
  readonly equips: readonly Equip[];
  readonly toy?: GearPiece;
  readonly magical?: OwnedMagical;
  readonly runes: readonly GearPiece[];
}

/**
 * The toy and the relic are the first worn piece of their kind, or undefined if there is none.
 * Runes stay a list, since they're worn by slot.
 */
export const gearOf = (player: Player, hero: Hero): Gear => ({
  equips: equipsOf(player, hero),
  toy: toys.wornBy(player, hero.uuid)[0],
  magical: magicals.wornBy(player, hero.uuid)[0],
  runes: runes.wornBy(player, hero.uuid),
});
