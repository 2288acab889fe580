import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { EquipOneKeyUpGrade_Equip_C2S, EquipUpSection_Equip_C2S } from '#proxy/EquipProto';
import { canPay } from '#sandbox/common/trade';
import { equipsOf } from '#sandbox/features/gear/equips';
import { maxHeroLevelOf } from '#sandbox/features/heroes/leader';
import { formationOf, type Hero } from '#sandbox/features/heroes/rosterOf';
import type { GearOwner } from './equipBestGear';

/** Raises the rank of every piece of equipment that is ready for it, if the player can pay for it. */
export function refineEquipment({ player, ask }: GearOwner): void {
  for (const { uuid, ...piece } of formationOf(player).flatMap((hero) => equipsOf(player, hero))) {
    const cost = HeroEquipUtils.getUpSectionCost(piece.code, piece.sectionLevel);
    if (!HeroEquipUtils.isUpSectionLevel(piece) || !canPay(player, cost)) continue;
    ask(EquipUpSection_Equip_C2S, { uuid, sectionLevel: piece.sectionLevel + 1 });
  }
}

/** Plans an upgrade of all equipment of a hero by one level. */
export function planLevelUp({ player, ask }: GearOwner, hero: Hero) {
  const pieces = equipsOf(player, hero);
  const level = Math.min(...pieces.map((piece) => piece.level));
  const { levels, cost } = HeroEquipUtils.planLevels(pieces, Math.min(maxHeroLevelOf(player), level + 1), () => true);
  const goals = pieces.flatMap(({ uuid }, i) => (levels[i] > pieces[i].level ? { uuid, level: levels[i] } : []));
  const raise = () => ask(EquipOneKeyUpGrade_Equip_C2S, { heroUuid: hero.uuid, goals });
  return { kind: 'level', level, cost, isBlocked: goals.length === 0, raise };
}
