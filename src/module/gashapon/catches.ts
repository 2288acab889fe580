import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { EColorType_Common_Enum as Color, EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';
import type { Catch_Gashapon_S2C as Catch } from '#proxy/GashaponProto';
import { BagModule } from '../bag/BagModule';
import type { BaseEntityDataLoader } from '../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { HeroModule } from '../hero/HeroModule';

/** Shards that came in place of a hero whom the player has already. */
export interface ShardGain {
  readonly loader: BaseEntityDataLoader;
  /** What the player had before, and after it. */
  readonly from: number;
  readonly to: number;
  /** So many are the next star; 0 when these shards are none of the hero's own. */
  readonly need: number;
}

/** What one draw is to the player. */
export interface Caught {
  /** A hero, or shards for any. */
  readonly loader: BaseEntityDataLoader;
  readonly isHero: boolean;
  /** Nothing for somebody new. */
  readonly gain?: ShardGain;
}

export const isNew = ({ isHero, gain }: Caught): boolean => isHero && !gain;

/** Such heroes have a view to themselves when they come for the first time. */
export const isGreat = (caught: Caught): boolean => isNew(caught) && caught.loader.color >= Color.EColorTypeRed;

const loaderOf = ({ type = 0, code = 0, num }: Reward) => EntityDataLoader.Ins.getDataLoader({ type, code, num });

/** To be asked when the reward has been taken up: what came before it is worked out from the last catch to the first. */
export function describeCatches(catches: Iterable<Catch>): Caught[] {
  const later = new Map<number, number>();
  return [...catches]
    .reverse()
    .flatMap(({ prize = {}, shards }): Caught[] => {
      const loader = loaderOf(prize);
      if (!loader?.isKnown) return [];
      const { code = 0, num = 0 } = shards ?? prize;
      const to = BagModule.Ins.getItemNumByID(code) - (later.get(code) ?? 0);
      later.set(code, (later.get(code) ?? 0) + num);
      const shardLoader = shards && loaderOf(shards);
      const gain = shardLoader && { loader: shardLoader, from: to - num, to, need: needOf(loader.code, code) };
      return [{ loader, isHero: loader.type === Entity.EEntityTypeHero, gain }];
    })
    .reverse();
}

/** Of the player's own hero of that kind, as many stars as it has by now. */
function needOf(heroCode: number, shardCode: number): number {
  const own = HeroModule.Ins.getHeroBySubType(HeroLO.get(heroCode)?.subType ?? 0);
  const [price] = HeroUtils.getHeroUpStarCost(own?.code);
  return price?.[1] === shardCode ? price[2] : 0;
}
