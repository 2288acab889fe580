import { HeroUtils } from '#config/growth/HeroUtils';
import { ItemLO } from '#config/tables/item';
import { Json } from '#extension/collection/Json';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { heroesOf, requireHeroRow } from './rosterOf';

/**
 * Reward for a copy of a hero that the player already has: shards of the hero, or universal shards of its colour if the
 * hero has all stars.
 */
export function getShardsForCopy(player: Player, code: number): readonly EntityTriple[] {
  const { subType, color, chipRewards } = requireHeroRow(code);
  const shards = Json.parse(chipRewards) ?? [];
  const ownedHero = heroesOf(player).find((hero) => requireHeroRow(hero.code).subType === subType);
  if (!ownedHero || !HeroUtils.isHeroMaxStar(ownedHero.code)) return shards;
  const universalShard = ItemLO.store.find((item) => item.type === Prop.EPropTypeSecondChip && item.color === color);
  return universalShard ? shards.map(([type, , num]) => [type, universalShard.id, num]) : shards;
}
