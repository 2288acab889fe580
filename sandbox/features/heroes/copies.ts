import { HeroUtils } from '#config/growth/HeroUtils';
import { ItemLO } from '#config/tables/item';
import { Json } from '#extension/collection/Json';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { heroesOf, rowOf } from './roster';

/**
 * What comes in place of a hero whom the player has already: its shards, or those that any hero of its colour takes once it
 * has all its stars.
 */
export function shardsForCopy(player: Player, code: number): readonly Triple[] {
  const { subType, color, chipRewards } = rowOf(code);
  const shards = Json.parse(chipRewards) ?? [];
  const owned = heroesOf(player).find((hero) => rowOf(hero.code).subType === subType);
  if (!owned || !HeroUtils.isHeroMaxStar(owned.code)) return shards;
  const forAny = ItemLO.store.find((item) => item.type === Prop.EPropTypeSecondChip && item.color === color);
  return forAny ? shards.map(([type, , num]) => [type, forAny.id, num]) : shards;
}
