import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { Magical_GameDef_S2C as Magical, MagicalPosition_GameDef_S2C as Position } from '#proxy/GameDefProto';
import { type Food, foodFor, type MagicalAttr, starAttrs } from '../treasure';

export const positionsOf = ({ positions }: Magical): Position[] => [...(positions ?? [])];

/** So many treasures does the next star of a position take; 0 at its top. */
export const costOf = ({ pos = 0, level = 0 }: Position): number => MagicalUtil.getMagicalUpStarCostNum(pos, level + 1);

/** The position that is due: the first of those that are behind. */
export const duePosition = (magical: Magical): Position | undefined =>
  positionsOf(magical).find(
    (position) => costOf(position) > 0 && MagicalUtil.isMagicalCanUpStar(magical, { level: position.level }),
  );

/** What a star is paid with: pieces by the ids of the treasures. */
export type StarPrice = ReadonlyMap<string, number>;

export const countOf = (price: StarPrice): number => [...price.values()].reduce((sum, num) => sum + num, 0);

/** The least that would do; nothing better than the treasure itself. */
export function leastPrice(foods: readonly Food[], need: number): StarPrice {
  const price = new Map<string, number>();
  let missing = need;
  for (const { magicalInfo, locked, isPrecious } of foods) {
    if (missing === 0) break;
    if (locked || isPrecious) continue;
    const num = Math.min(missing, magicalInfo.num ?? 1);
    price.set(magicalInfo.uuid ?? '', num);
    missing -= num;
  }
  return price;
}

/** Whether the player still has all of a price. */
export const canPay = (foods: readonly Food[], price: StarPrice): boolean =>
  [...price].every(([uuid, count]) =>
    foods.some(({ magicalInfo, locked }) => !locked && magicalInfo.uuid === uuid && (magicalInfo.num ?? 1) >= count),
  );

/** Whether a star waits for it. */
export function canStar(magical: Magical): boolean {
  const position = duePosition(magical);
  const need = position ? costOf(position) : 0;
  return need > 0 && countOf(leastPrice(foodFor(magical), need)) === need;
}

/** What a position gives; one that has no star yet keeps it a secret. */
export const attrOf = ({ id, level = 0 }: Position): MagicalAttr | undefined => starAttrs(id, level)[0];
