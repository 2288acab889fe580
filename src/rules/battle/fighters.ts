import type { AttrList } from '#config/tables/attribute';
import { CreepLO, type CreepPlace } from '#config/tables/creep';
import { HeroLO, HeroSectionLO } from '#config/tables/hero';
import { SkillBaseLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import { List } from '#extension/collection/List';
import { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { type Attributes, addAttributes, inBattle } from '../attributes';

/** A hero as its owner has raised it. */
export interface RaisedHero {
  code: number;
  level: number;
  /** The rank. */
  sectionLevel?: number;
  dermaCode?: number;
}

/** What every hero has from birth, in the form of tables. */
const BORN: AttrList = [
  [Attr.Crit, 1000],
  [Attr.CritHurt, 5000],
];

/** The skills that the hero's rank has opened. */
function skillsOf(row: HeroLO, rank: number): SkillBaseLO[] {
  const ranks = Json.parse(row.skillUnlock) ?? [];
  return [row.normalSkill, row.actSkill, row.posSkill1, row.posSkill2, row.posSkill3]
    .filter((_, slot) => (ranks[slot] ?? 0) <= rank)
    .flatMap((id) => SkillBaseLO.get(id) ?? []);
}

/** What a hero has by its kind and level, in the form of tables. */
export function grownAttributes({ code, level }: RaisedHero): Attributes {
  const row = HeroLO.get(code);
  return addAttributes(addAttributes({}, Json.parse(row?.baseAttr)), Json.parse(row?.upAttr), level - 1);
}

/** All that level, rank and skills of a hero come to, in the same form. */
export function heroAttributes(hero: RaisedHero): Attributes {
  const { code, sectionLevel = 0 } = hero;
  const row = HeroLO.get(code);
  const sum = addAttributes(grownAttributes(hero), BORN);
  if (!row) return sum;
  addAttributes(sum, Json.parse(HeroSectionLO.get(sectionLevel)?.attr));
  for (const { attr } of skillsOf(row, sectionLevel)) addAttributes(sum, Json.parse(attr));
  return sum;
}

/** A hero as it goes into a fight; nothing for a code without a row. `strength` is in thousandths of its kind. */
export function fighterOf(entityId: number, hero: RaisedHero, strength = 1000): BattleEntity_BattleDef_S2C | undefined {
  const row = HeroLO.get(hero.code);
  if (!row) return undefined;
  const attrs = inBattle(heroAttributes(hero));
  for (const type of [Attr.Atk, Attr.Life, Attr.Defence] as const) {
    attrs[type] = Math.round(((attrs[type] ?? 0) * strength) / 1000);
  }
  const fighter = new BattleEntity_BattleDef_S2C();
  fighter.entityId = entityId;
  fighter.code = hero.code;
  fighter.level = hero.level;
  fighter.starLevel = row.initStar;
  fighter.dermaCode = hero.dermaCode ?? 0;
  fighter.life = fighter.lifeMax = attrs[Attr.Life] ?? 0;
  fighter.anger = row.initEnergy + Math.round(attrs[Attr.Anger] ?? 0);
  fighter.attr = JSON.stringify(attrs);
  const skills = skillsOf(row, hero.sectionLevel ?? 0).filter(({ skillEffect }) => skillEffect);
  fighter.skills = new List(...skills.map(({ id }) => id));
  return fighter;
}

/** An enemy of a stage. */
export function foeOf(entityId: number, [creep, level, strength]: CreepPlace): BattleEntity_BattleDef_S2C | undefined {
  return fighterOf(entityId, { code: CreepLO.get(creep)?.heroId ?? 0, level }, strength);
}
