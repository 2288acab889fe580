/*
 * Registers console commands that hand out or upgrade gear for testing. Some commands return a
 * list of entities, while others change the player's state themselves and return undefined. A
 * returned text tells the tester that the requested star level or code doesn't exist.
 */
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { toLocalId } from '#sandbox/common/consoleIds';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { heroesOf } from '../heroes/rosterOf';
import { pushHeroes } from '../heroes/strength';
import { changeEquip, equipsOf } from './equips';
import { magicals, recordMagical } from './magicals';

const toTriples = (type: Entity, rows: Iterable<{ code: number }>, num = 1): EntityTriple[] =>
  Array.from(rows, ({ code }) => [type, code, num]);

/** Sets all equipment of all heroes to the start of a section. */
registerTestCommand('allNStartEquip', (player, star: number) => {
  const heroes = heroesOf(player);
  for (const piece of heroes.flatMap((hero) => equipsOf(player, hero))) {
    // The section is looked up for each piece, since its first level can differ by code.
    const section = HeroEquipUtils.getEquipSectionCostCfg(piece.code, star);
    if (!section) return `没有${star}星装备`;
    // A section that starts at level 0 still gives level 1, the lowest that equipment has.
    changeEquip(player, piece, { level: Math.max(1, section.equipLevel), sectionLevel: star });
  }
  // Changing a piece pushes only the equipment, so the heroes are pushed once at the end, after
  // all their pieces are set.
  pushHeroes(player, heroes);
  return undefined;
});

registerTestCommand('allNStartArtifact', (_, star: number) =>
  toTriples(
    Entity.EEntityTypeHeroArtifact,
    HeroArtifactLO.store.getValues().filter(({ sectionLevel }) => sectionLevel === star),
  ),
);

registerTestCommand('allRune', (_, level: number) =>
  toTriples(
    Entity.EEntityTypeRune,
    RuneLO.store.getValues().filter((row) => row.level === level),
  ),
);

registerTestCommand('addAllMagical', (_, num: number) =>
  toTriples(Entity.EEntityTypeMagical, MagicalLO.store.getValues(), num),
);

/** Adds one of each relic, and gives all of its positions the requested number of stars. */
registerTestCommand('allNStartNewEquip', (player, star: number) => {
  // Only position 1 is looked up, and the answer is taken to hold for the other positions.
  if (!MagicalUtil.getMagicalUpStarPosCfg(1, star)) return `没有${star}星神器`;
  // Comes first, so that the loop below finds an unused stack for each code.
  grant(player, toTriples(Entity.EEntityTypeMagical, MagicalLO.store.getValues()));
  for (const code of MagicalLO.store.getKeys()) {
    magicals.changePiece(player, magicals.unusedStack(player, code)?.uuid, (magical) => {
      // Sets the stars directly without spending relics, so a later reset has nothing to refund
      // for them.
      const positions = magical.positions.map((position) => ({ ...position, level: star, isShow: true }));
      // The lock is set by hand because this skips the request handlers. The inventory treats an
      // unlocked relic as unchanged, so it has to be locked to count as upgraded.
      Object.assign(magical, { positions, starLevel: star, isLocked: true });
    });
    // The history isn't updated by the change above, and handbook points depend on it.
    recordMagical(player, code, star);
  }
  return undefined;
});

/** Adds a toy, a rune or a relic. Equipment can't be added, because each hero always has all four pieces. */
registerTestCommand('addHeroEquip', (_, consoleId: number) => {
  const code = toLocalId(consoleId);
  // The first table that has the code decides the type of the entity. If none has it, the empty
  // object leaves the entity undefined and the text is returned.
  const { entity } = [HeroArtifactLO, RuneLO, MagicalLO].find((table) => table.has(code)) ?? {};
  return entity ? [[entity, code, 1]] : `没有装备${code}`;
});
