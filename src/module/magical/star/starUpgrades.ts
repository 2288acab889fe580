import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { Magical_GameDef_S2C as Magical, MagicalPosition_GameDef_S2C as Position } from '#proxy/GameDefProto';
import { getStarAttrs, type MagicalAttr, type UpgradeMaterial, upgradeMaterialsFor } from '../magicalData';

export const starPositionsOf = ({ positions }: Magical): Position[] => [...(positions ?? [])];

/** Number of relics that the next star of a position costs; 0 at the maximum. */
export const starCostOf = ({ pos = 0, level = 0 }: Position): number =>
  MagicalUtil.getMagicalUpStarCostNum(pos, level + 1);

/** Returns the next position to get a star: the first one with the fewest stars. */
export const findNextStarPosition = (magical: Magical): Position | undefined =>
  starPositionsOf(magical).find(
    (position) => starCostOf(position) > 0 && MagicalUtil.isMagicalCanUpStar(magical, { level: position.level }),
  );

/** Price of a star: number of pieces by the uuid of the relic. */
export type StarPrice = ReadonlyMap<string, number>;

export const pieceCountOf = (price: StarPrice): number => [...price.values()].reduce((sum, num) => sum + num, 0);

/**
 * Returns the least valuable relics that pay for a star. Skips locked relics, and those of a higher quality than the
 * upgraded one.
 */
export function findCheapestStarPrice(materials: readonly UpgradeMaterial[], neededCount: number): StarPrice {
  const price = new Map<string, number>();
  let missingCount = neededCount;
  for (const { magicalInfo, locked, isPrecious } of materials) {
    if (missingCount === 0) break;
    if (locked || isPrecious) continue;
    const num = Math.min(missingCount, magicalInfo.num ?? 1);
    price.set(magicalInfo.uuid ?? '', num);
    missingCount -= num;
  }
  return price;
}

/** Whether the player still has everything in `price`. */
export const canPay = (materials: readonly UpgradeMaterial[], price: StarPrice): boolean =>
  [...price].every(([uuid, count]) =>
    materials.some(
      ({ magicalInfo, locked }) => !locked && magicalInfo.uuid === uuid && (magicalInfo.num ?? 1) >= count,
    ),
  );

/** Whether the player can pay for another star. */
export function canAddStar(magical: Magical): boolean {
  const position = findNextStarPosition(magical);
  const neededCount = position ? starCostOf(position) : 0;
  return (
    neededCount > 0 && pieceCountOf(findCheapestStarPrice(upgradeMaterialsFor(magical), neededCount)) === neededCount
  );
}

/** Attribute that a position gives; undefined before its first star. */
export const starAttrOf = ({ id, level = 0 }: Position): MagicalAttr | undefined => getStarAttrs(id, level)[0];
