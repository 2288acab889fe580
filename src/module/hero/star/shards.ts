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
  readonly otherCosts: readonly EntityTriple[];
  readonly owned: number;
  readonly missing: number;
  /** Code of the item that can be used as shards of any hero of the same colour; undefined if there is no such item. */
  readonly wildShardCode: number | undefined;
  readonly ownedWildShards: number;
}

/** Returns what a hero's next star needs; undefined if the hero has all its stars. */
export function shardNeedOf(heroCode: number | undefined): ShardNeed | undefined {
  const [price, ...otherCosts] = HeroUtils.getHeroUpStarCost(heroCode);
  if (!price) return undefined;
  const [, code, required] = price;
  const wildShardCode = HeroModule.Ins.heroColor2UpStarItemCodeMap[HeroLO.get(heroCode ?? 0)?.color ?? 0];
  const owned = BagModule.Ins.getItemNumByID(code);
  const ownedWildShards = wildShardCode ? BagModule.Ins.getItemNumByID(wildShardCode) : 0;
  return {
    price,
    otherCosts,
    owned,
    missing: Math.max(0, required - owned),
    wildShardCode,
    ownedWildShards,
  };
}

/** Whether the player can replace the missing shards with shards for any hero. */
export const canUseWildShards = ({ missing, ownedWildShards }: ShardNeed): boolean =>
  missing > 0 && ownedWildShards >= missing;
