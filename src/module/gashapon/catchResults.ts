import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { EColorType_Common_Enum as Color, EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';
import type { Catch_Gashapon_S2C as Catch } from '#proxy/GashaponProto';
import { BagModule } from '../bag/BagModule';
import type { BaseEntityDataLoader } from '../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { HeroModule } from '../hero/HeroModule';

/** Shards that the player gets instead of a hero whom they already have. */
export interface ShardGain {
  readonly loader: BaseEntityDataLoader;
  /** Number of shards before the catch. */
  readonly countBefore: number;
  /** Number of shards after the catch. */
  readonly countAfter: number;
  /** Number of shards of this kind that the hero's next star costs; 0 if the star costs another kind. */
  readonly neededForStar: number;
}

/** Result of one draw, as it is shown to the player. */
export interface CatchResult {
  /** What the player has drawn: a hero, or shards that fit any hero. */
  readonly loader: BaseEntityDataLoader;
  readonly isHero: boolean;
  /** Shards that the player gets instead of a hero whom they already have; undefined for a new hero. */
  readonly gain?: ShardGain;
}

export const isNewHero = ({ isHero, gain }: CatchResult): boolean => isHero && !gain;

/** Whether the catch is a rare hero who is new to the player. Such heroes get a view of their own. */
export const isRareNewHero = (result: CatchResult): boolean =>
  isNewHero(result) && result.loader.color >= Color.EColorTypeRed;

const loaderOf = ({ type = 0, code = 0, num }: Reward) => EntityDataLoader.Ins.getDataLoader({ type, code, num });

/**
 * Converts the catches of a draw to results that can be shown. Call this after the reward has been applied, because the
 * number of shards before each catch is calculated from the current number.
 */
export function toCatchResults(catches: Iterable<Catch>): CatchResult[] {
  const shardsGainedLater = new Map<number, number>();
  return [...catches]
    .reverse()
    .flatMap(({ prize = {}, shards }): CatchResult[] => {
      const loader = loaderOf(prize);
      if (!loader?.isKnown) return [];
      const { code = 0, num = 0 } = shards ?? prize;
      const countAfter = BagModule.Ins.getItemNumByID(code) - (shardsGainedLater.get(code) ?? 0);
      shardsGainedLater.set(code, (shardsGainedLater.get(code) ?? 0) + num);
      const shardLoader = shards && loaderOf(shards);
      const gain = shardLoader && {
        loader: shardLoader,
        countBefore: countAfter - num,
        countAfter,
        neededForStar: shardsForNextStar(loader.code, code),
      };
      return [{ loader, isHero: loader.type === Entity.EEntityTypeHero, gain }];
    })
    .reverse();
}

/**
 * Returns how many shards of the kind `shardCode` the next star of the player's hero costs; 0 if the star costs another
 * kind.
 */
function shardsForNextStar(heroCode: number, shardCode: number): number {
  const ownHero = HeroModule.Ins.getHeroBySubType(HeroLO.get(heroCode)?.subType ?? 0);
  const [price] = HeroUtils.getHeroUpStarCost(ownHero?.code);
  return price?.[1] === shardCode ? price[2] : 0;
}
