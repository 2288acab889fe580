import { type Attributes, toBattleAttributes } from '#config/growth/attributes';
import { HeroUtils, type UpgradedHero } from '#config/growth/HeroUtils';
import { skillsOf } from '#config/growth/heroSkills';
import { CreepLO, type StageEnemy } from '#config/tables/creep';
import { HeroLO } from '#config/tables/hero';
import { SkillBaseLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import { List, toList } from '#extension/collection/List';
import { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';

/**
 * Creates the battle data of a hero. Returns undefined if the table doesn't contain the hero's code. `sum` replaces the
 * hero's attributes, and `skills` are added to the hero's own skills. `strength` scales attack, life and defence, in
 * thousandths.
 */
export function createHeroUnit(
  entityId: number,
  hero: UpgradedHero,
  {
    sum = HeroUtils.getAttributes(hero),
    skills = [],
    strength = 1000,
  }: { sum?: Attributes; skills?: readonly number[]; strength?: number } = {},
): BattleEntity_BattleDef_S2C | undefined {
  const { code = 0, level = 1, dermaCode = 0 } = hero;
  const row = HeroLO.get(code);
  if (!row) return undefined;
  const attrs = toBattleAttributes(sum);
  for (const type of [Attr.Atk, Attr.Life, Attr.Defence] as const) {
    attrs[type] = Math.round(((attrs[type] ?? 0) * strength) / 1000);
  }
  const fighter = new BattleEntity_BattleDef_S2C();
  fighter.entityId = entityId;
  fighter.code = code;
  fighter.level = level;
  fighter.starLevel = row.initStar;
  fighter.dermaCode = dermaCode;
  fighter.life = fighter.lifeMax = attrs[Attr.Life] ?? 0;
  fighter.anger = row.initEnergy + Math.round(attrs[Attr.Anger] ?? 0);
  fighter.attr = JSON.stringify(attrs);
  const openSkills = skillsOf(hero).filter((skill) => skill.isOpen && SkillBaseLO.get(skill.code)?.skillEffect);
  fighter.skills = new List(...openSkills.map((skill) => skill.code), ...skills);
  return fighter;
}

/** Ratio of a leader's attack to the average attack of the team. */
const LEADER_ATTACK_RATIO = 0.5;

/** Creates the battle data of a team's leader. Enemies can't hit leaders. */
export function createLeaderUnit(
  heroes: readonly BattleEntity_BattleDef_S2C[],
  entityId: number,
  { level, dermaCode, skills }: { level: number; dermaCode: number; skills: readonly number[] },
): BattleEntity_BattleDef_S2C {
  const attack = heroes.reduce((sum, { attr }) => sum + (Json.parse<Attributes>(attr)?.[Attr.Atk] ?? 0), 0);
  const leader = new BattleEntity_BattleDef_S2C();
  const attributes: Attributes = { [Attr.Atk]: Math.round((LEADER_ATTACK_RATIO * attack) / heroes.length) };
  return Object.assign(leader, {
    entityId,
    level,
    dermaCode,
    life: 1,
    lifeMax: 1,
    attr: JSON.stringify(attributes),
    skills: toList(skills),
  });
}

/** Creates the battle data of a stage enemy. */
export function createEnemyUnit(
  entityId: number,
  [creep, level, strength]: StageEnemy,
): BattleEntity_BattleDef_S2C | undefined {
  return createHeroUnit(entityId, { code: CreepLO.get(creep)?.heroId ?? 0, level }, { strength });
}
