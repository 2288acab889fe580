import { HeroUtils } from '#config/growth/HeroUtils';
import type { EntityTriple } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { BagModule } from '../../bag/BagModule';
import { HeroModule } from '../HeroModule';

/** Cost of a hero's next star, and the shards that the player has for it. */
export interface ShardNeed {
  /** Cost of the star in shards of this hero. */
  readonly price: EntityTriple;
  /** Everything that the star costs besides shards of this hero. */
  readonly others: readonly EntityTriple[];
  readonly owned: number;
  readonly missing: number;
  /** Item that replaces shards of any hero of this colour; undefined if there is none. */
  readonly wildCode: number | undefined;
  readonly wildOwned: number;
}

/** Returns what a hero's next star needs; undefined if the hero has all its stars. */
export function shardNeedOf(heroCode: number | undefined): ShardNeed | undefined {
  const [price, ...others] = HeroUtils.getHeroUpStarCost(heroCode);
  if (!price) return undefined;
  const [, code, required] = price;
  const wildCode = HeroModule.Ins.heroColor2UpStarItemCodeMap[HeroLO.get(heroCode ?? 0)?.color ?? 0];
  const owned = BagModule.Ins.getItemNumByID(code);
  const wildOwned = wildCode ? BagModule.Ins.getItemNumByID(wildCode) : 0;
  return { price, others, owned, missing: Math.max(0, required - owned), wildCode, wildOwned };
}

/** Whether the player can replace the missing shards with shards for any hero. */
export const canUseWildShards = ({ missing, wildOwned }: ShardNeed): boolean => missing > 0 && wildOwned >= missing;
