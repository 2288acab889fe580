import { HeroUtils } from '#config/growth/HeroUtils';
import type { EntityTriple } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { BagModule } from '../../bag/BagModule';
import { HeroModule } from '../HeroModule';

/** What the next star of a hero asks for, and what the player has for it. */
export interface ShardNeed {
  /** The hero's own shards. */
  readonly price: EntityTriple;
  /** The rest of what the star costs. */
  readonly others: readonly EntityTriple[];
  readonly owned: number;
  readonly missing: number;
  /** The item that stands for shards of any hero of that colour, where there is one. */
  readonly wildCode: number | undefined;
  readonly wildOwned: number;
}

/** Nothing for a hero that has all its stars. */
export function shardsFor(heroCode: number | undefined): ShardNeed | undefined {
  const [price, ...others] = HeroUtils.getHeroUpStarCost(heroCode);
  if (!price) return undefined;
  const [, code, need] = price;
  const wildCode = HeroModule.Ins.heroColor2UpStarItemCodeMap[HeroLO.get(heroCode ?? 0)?.color ?? 0];
  const owned = BagModule.Ins.getItemNumByID(code);
  const wildOwned = wildCode ? BagModule.Ins.getItemNumByID(wildCode) : 0;
  return { price, others, owned, missing: Math.max(0, need - owned), wildCode, wildOwned };
}

/** Shards for any hero would fill what is missing. */
export const canExchange = ({ missing, wildOwned }: ShardNeed): boolean => missing > 0 && wildOwned >= missing;
