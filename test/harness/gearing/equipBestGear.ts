import { addAttributes, strengthOf } from '#config/growth/attributes';
import { gearBonus, type WornGear } from '#config/growth/gear/gearBonus';
import { HeroUtils } from '#config/growth/HeroUtils';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import type { Player } from '#sandbox/core/Player';
import type { GearInventory, GearPiece } from '#sandbox/features/gear/GearInventory';
import { formationOf, type Hero } from '#sandbox/features/heroes/rosterOf';

/** Player whose gear is managed by sending requests to the server. */
export interface GearOwner {
  readonly player: Player;
  ask<C extends MessageClass>(request: C, message: MessageOut<C>): void;
}

/** Strength of a hero that wears only `gear`. */
export function strengthWithGear(hero: Hero, gear: Partial<WornGear>): number {
  const { attributes, skills } = gearBonus(hero.code, { equips: [], runes: [], ...gear });
  const totalAttributes = HeroUtils.getAttributes(hero);
  for (const list of attributes) addAttributes(totalAttributes, list);
  return strengthOf(totalAttributes, skills);
}

/** The first element with the highest value. */
export function findBest<T>(list: readonly T[], scoreOf: (each: T) => number): T | undefined {
  const values = list.map(scoreOf);
  return list[values.indexOf(Math.max(...values))];
}

/** Gives each hero the best piece of gear that is available. The heroes choose in the order of the formation. */
export function equipBestGear<P extends GearPiece>(
  player: Player,
  inventory: GearInventory<P>,
  toGear: (piece: P) => Partial<WornGear>,
  equip: (uuid: string, heroUuid: string) => void,
): void {
  const equippedHeroIds: string[] = [];
  for (const hero of formationOf(player)) {
    const wornPieces = inventory.wornBy(player, hero.uuid);
    const others = inventory
      .allPieces(player)
      .filter((piece) => !wornPieces.includes(piece) && !equippedHeroIds.includes(piece.heroUuid));
    const bestPiece = findBest([...wornPieces, ...others], (piece) => strengthWithGear(hero, toGear(piece)));
    if (bestPiece && !wornPieces.includes(bestPiece)) equip(bestPiece.uuid, hero.uuid);
    equippedHeroIds.push(hero.uuid);
  }
}
