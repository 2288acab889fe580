import { HeroLO } from '#config/tables/hero';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';

/** Sorts the strongest heroes first. */
export const byStrength = (a: Hero, b: Hero): number => (b.fightCap ?? 0) - (a.fightCap ?? 0);

/** Sorts by rarity, then by stars, then by level; the highest come first. */
export function byRarity(a: Hero, b: Hero): number {
  const [rowA, rowB] = [HeroLO.get(a.code ?? 0), HeroLO.get(b.code ?? 0)];
  return (
    (rowB?.color ?? 0) - (rowA?.color ?? 0) ||
    (rowB?.initStar ?? 0) - (rowA?.initStar ?? 0) ||
    (b.level ?? 0) - (a.level ?? 0)
  );
}
