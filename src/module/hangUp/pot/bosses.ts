import { heroCodeOf } from '#config/tables/creep';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import type { HeroDataLoader } from '../../entity/loader/HeroDataLoader';
import { getRoundType, RoundType } from '../rounds';

/** Returns the stages with a boss that the player hasn't beaten yet, the next one first. */
export const listUpcomingBosses = (sectionId: number): HangUpLO[] =>
  [...HangUpLO.store.getValues()].filter(({ id }) => id >= sectionId && getRoundType(id, 1) === RoundType.Boss);

/** Returns the boss of a stage. */
export function bossOf({ round }: HangUpLO): HeroDataLoader {
  const [creep] = Json.parse(HangUpCreepLO.get(round?.[0] ?? 0)?.creep1) ?? [];
  return heroLoaderOf({ code: heroCodeOf(creep) });
}

/** Returns the rewards for passing a stage: heroes first, then items by falling quality. */
export const listStageRewards = ({ passRewards }: HangUpLO) => {
  const rank = ({ type, color }: { type: number; color: number }) => (type === Entity.EEntityTypeHero ? 100 : color);
  return [...(passRewards?.entites ?? [])].sort((a, b) => rank(b) - rank(a));
};
