import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { testCommand } from '#sandbox/common/testCommand';
import type { Triple } from '#sandbox/common/trade';
import { heroesOf } from '../heroes/roster';
import { tellHeroes } from '../heroes/strength';
import { changeEquip, equipsOf } from './equips';

const all = (type: Entity, rows: Iterable<{ code: number }>, num = 1): Triple[] =>
  Array.from(rows, ({ code }) => [type, code, num]);

/** What all heroes wear comes to the beginning of that section. */
testCommand('allNStartEquip', (player, star: number) => {
  const heroes = heroesOf(player);
  for (const piece of heroes.flatMap((hero) => equipsOf(player, hero))) {
    const section = HeroEquipUtils.getEquipSectionCostCfg(piece.code, star);
    if (!section) return `没有${star}星装备`;
    changeEquip(player, piece, { level: Math.max(1, section.equipLevel), sectionLevel: star });
  }
  tellHeroes(player, heroes);
  return undefined;
});

testCommand('allNStartArtifact', (_, star: number) =>
  all(
    Entity.EEntityTypeHeroArtifact,
    HeroArtifactLO.store.getValues().filter(({ sectionLevel }) => sectionLevel === star),
  ),
);

testCommand('allRune', (_, level: number) =>
  all(
    Entity.EEntityTypeRune,
    RuneLO.store.getValues().filter((row) => row.level === level),
  ),
);

testCommand('addAllMagical', (_, num: number) => all(Entity.EEntityTypeMagical, MagicalLO.store.getValues(), num));
