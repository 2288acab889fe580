import type { Player } from '#sandbox/core/Player';
import { type Hero, heroesOf } from '../heroes/rosterOf';
import { pushHeroes } from '../heroes/strength';
import { swapEquips } from './equips';
import type { GearInventory, GearPiece } from './GearInventory';
import { magicals } from './magicals';
import { runes } from './runes';
import { toys } from './toys';

/** Puts a piece on a hero. Another piece in the same slot is taken off. */
export function putOnGear<P extends GearPiece>(
  player: Player,
  inventory: GearInventory<P>,
  uuid: string | undefined,
  hero: Hero,
  pos = 0,
): void {
  const { heroUuid: previousHeroUuid } = inventory.requirePiece(player, uuid);
  for (const otherPiece of inventory.wornBy(player, hero.uuid)) {
    if (otherPiece.pos === pos && otherPiece.uuid !== uuid) takeOffGear(player, inventory, otherPiece.uuid);
  }
  inventory.changePiece(player, uuid, (piece) => {
    Object.assign(piece, { heroUuid: hero.uuid, pos });
  });
  pushHeroesAfterGearChange(player, [previousHeroUuid, hero.uuid]);
}

export function takeOffGear<P extends GearPiece>(
  player: Player,
  inventory: GearInventory<P>,
  uuid: string | undefined,
): void {
  const { heroUuid } = inventory.requirePiece(player, uuid);
  if (!heroUuid) return;
  const piece = inventory.changePiece(player, uuid, (each) => {
    Object.assign(each, { heroUuid: '', pos: 0 });
  });
  inventory.returnToStack(player, piece);
  pushHeroesAfterGearChange(player, [heroUuid]);
}

/**
 * Pushes the heroes whose gear or team has changed. Includes all heroes in the formation, because a relic may affect
 * all of them.
 */
export function pushHeroesAfterGearChange(player: Player, heroUuids: readonly string[]): void {
  pushHeroes(
    player,
    heroesOf(player).filter(({ uuid, pos }) => pos > 0 || heroUuids.includes(uuid)),
  );
}

/** Swaps all gear of two heroes. */
export function swapGear(player: Player, a: Hero, b: Hero): void {
  swapEquips(player, a, b);
  swapPieces(player, toys, a, b);
  swapPieces(player, magicals, a, b);
  swapPieces(player, runes, a, b);
}

function swapPieces<P extends GearPiece>(player: Player, inventory: GearInventory<P>, a: Hero, b: Hero): void {
  const pieces = [a, b].map((hero) => inventory.wornBy(player, hero.uuid).map(({ uuid }) => uuid));
  for (const [i, hero] of [b, a].entries()) {
    for (const uuid of pieces[i]) {
      inventory.changePiece(player, uuid, (piece) => {
        piece.heroUuid = hero.uuid;
      });
    }
  }
}

/** Takes off all gear of a hero who leaves the player. The gear stays with the player. */
export function takeOffAllGear(player: Player, hero: Hero): void {
  for (const { uuid } of toys.wornBy(player, hero.uuid)) takeOffGear(player, toys, uuid);
  for (const { uuid } of magicals.wornBy(player, hero.uuid)) takeOffGear(player, magicals, uuid);
  for (const { uuid } of runes.wornBy(player, hero.uuid)) takeOffGear(player, runes, uuid);
}
