import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { localId } from '#sandbox/common/consoleIds';
import { testCommand } from '#sandbox/common/testCommand';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { heroesOf } from '../heroes/rosterOf';
import { pushHeroes } from '../heroes/strength';
import { changeEquip, equipsOf } from './equips';
import { magicals, recordMagical } from './magicals';

const allAsTriples = (type: Entity, rows: Iterable<{ code: number }>, num = 1): EntityTriple[] =>
  Array.from(rows, ({ code }) => [type, code, num]);

/** Sets all equipment of all heroes to the start of a section. */
testCommand('allNStartEquip', (player, star: number) => {
  const heroes = heroesOf(player);
  for (const piece of heroes.flatMap((hero) => equipsOf(player, hero))) {
    const section = HeroEquipUtils.getEquipSectionCostCfg(piece.code, star);
    if (!section) return `没有${star}星装备`;
    changeEquip(player, piece, { level: Math.max(1, section.equipLevel), sectionLevel: star });
  }
  pushHeroes(player, heroes);
  return undefined;
});

testCommand('allNStartArtifact', (_, star: number) =>
  allAsTriples(
    Entity.EEntityTypeHeroArtifact,
    HeroArtifactLO.store.getValues().filter(({ sectionLevel }) => sectionLevel === star),
  ),
);

testCommand('allRune', (_, level: number) =>
  allAsTriples(
    Entity.EEntityTypeRune,
    RuneLO.store.getValues().filter((row) => row.level === level),
  ),
);

testCommand('addAllMagical', (_, num: number) =>
  allAsTriples(Entity.EEntityTypeMagical, MagicalLO.store.getValues(), num),
);

/** Adds one of each 神器, with the given number of stars on all positions. */
testCommand('allNStartNewEquip', (player, star: number) => {
  if (!MagicalUtil.getMagicalUpStarPosCfg(1, star)) return `没有${star}星神器`;
  grant(player, allAsTriples(Entity.EEntityTypeMagical, MagicalLO.store.getValues()));
  for (const code of MagicalLO.store.getKeys()) {
    magicals.changePiece(player, magicals.unusedStack(player, code)?.uuid, (magical) => {
      const positions = magical.positions.map((position) => ({ ...position, level: star, isShow: true }));
      Object.assign(magical, { positions, starLevel: star, isLocked: true });
    });
    recordMagical(player, code, star);
  }
  return undefined;
});

/** Adds a toy, a rune or a 神器. Equipment can't be added, because each hero always has all four pieces. */
testCommand('addHeroEquip', (_, consoleId: number) => {
  const code = localId(consoleId);
  const { entity } = [HeroArtifactLO, RuneLO, MagicalLO].find((table) => table.has(code)) ?? {};
  return entity ? [[entity, code, 1]] : `没有装备${code}`;
});
