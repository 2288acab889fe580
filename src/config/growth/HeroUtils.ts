import { Json } from '#extension/collection/Json';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { EntityTriple } from '../schema/entities';
import type { AttrList } from '../tables/attribute';
import { type HeroAwakeLO, HeroLO, HeroSectionLO, HeroUpgradeCostsLO, HeroUpstarCostsLO } from '../tables/hero';
import { SkillBaseLO } from '../tables/skill';
import { type Attributes, addAttributes } from './attributes';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from './GrowthStep';
import { awakeningRowOf, MAX_AWAKE_LEVEL, skillsOf } from './heroSkills';

/** A hero with its upgrades. */
export interface UpgradedHero {
  readonly code?: number;
  readonly level?: number;
  /** The hero's rank. */
  readonly sectionLevel?: number;
  readonly awakeLevel?: number;
  readonly dermaCode?: number;
}

/** Attributes that every hero has without upgrades, in the units of the tables. */
export const INNATE_ATTRIBUTES: AttrList = [
  [Attr.Crit, 1000],
  [Attr.CritHurt, 5000],
];

/** Stars required for each awakening level. */
const STARS_TO_AWAKE = [5, 8, 11, 14];

/** Rules for upgrading heroes, shared by client and server. */
export class HeroUtils {
  /** Returns the suffix of a hero's name, such as "+3" for rank 3. */
  static getHeroNameSuffix(sectionLevel = 0): string {
    return sectionLevel > 0 ? `+${sectionLevel}` : '';
  }

  /** Returns the maximum level of a hero at a rank. */
  static getHeroMaxLevel(code = 0, sectionLevel = 0): number {
    return Math.min(HeroLO.get(code)?.maxLevel ?? 0, HeroSectionLO.get(sectionLevel)?.level ?? 0);
  }

  /** Whether the hero needs the next rank before the next level. */
  static isUpSectionLevel({ code, level = 1, sectionLevel = 0 }: UpgradedHero): boolean {
    const rankMaxLevel = HeroUtils.getHeroMaxLevel(code, sectionLevel);
    return level >= rankMaxLevel && HeroUtils.getHeroMaxLevel(code, sectionLevel + 1) > rankMaxLevel;
  }

  /** Whether two heroes can exchange their levels. */
  static canSwapLevels(a: UpgradedHero, b: UpgradedHero): boolean {
    const canReach = ({ code = 0 }: UpgradedHero, { level = 1 }: UpgradedHero) =>
      (HeroLO.get(code)?.maxLevel ?? 0) >= level;
    return canReach(a, b) && canReach(b, a);
  }

  /** Returns the cost of the next level. */
  static getHeroLevelCfgCost(level: number): readonly EntityTriple[] {
    return Json.parse(HeroUpgradeCostsLO.get(level)?.costs) ?? [];
  }

  /**
   * Returns the levels of the heroes that can be levelled up with food. Heroes that need the next rank first are
   * omitted.
   */
  static getUpgradableLevels = (heroes: readonly UpgradedHero[]): number[] =>
    heroes.flatMap((hero) => (HeroUtils.isUpSectionLevel(hero) ? [] : (hero.level ?? 1)));

  /** Returns the cost of the next rank. */
  static getHeroUpSectionCost(sectionLevel = 0): readonly EntityTriple[] {
    return Json.parse(HeroSectionLO.get(sectionLevel)?.costs) ?? [];
  }

  /** Returns the cost of the next star, or an empty list at the maximum. */
  static getHeroUpStarCost(code = 0): readonly EntityTriple[] {
    return Json.parse(HeroUpstarCostsLO.get(code)?.costs) ?? [];
  }

  static isHeroMaxStar(code = 0): boolean {
    return HeroUtils.getHeroUpStarCost(code).length === 0;
  }

  /** Returns the row of the same hero with one more star. */
  static getNextStarRow(code = 0): HeroLO | undefined {
    const row = HeroLO.get(code);
    if (!row || HeroUtils.isHeroMaxStar(code)) return undefined;
    return HeroLO.store.find((each) => each.subType === row.subType && each.initStar === row.initStar + 1);
  }

  /** Returns the stars required for an awakening level, or undefined if there is no such level. */
  static getStarsToAwake(awakeLevel: number): number | undefined {
    return STARS_TO_AWAKE[awakeLevel - 1];
  }

  /**
   * Returns the row of a hero's next awakening level, which makes a skill stronger. Returns undefined if the hero has
   * too few stars.
   */
  static getNextAwakening({ code = 0, awakeLevel = 0 }: UpgradedHero): HeroAwakeLO | undefined {
    const row = HeroLO.get(code);
    const stars = HeroUtils.getStarsToAwake(awakeLevel + 1);
    if (!row || awakeLevel >= MAX_AWAKE_LEVEL || !stars || row.initStar < stars) return undefined;
    return awakeningRowOf(row.subType, awakeLevel + 1);
  }

  /**
   * Returns what a hero's upgrade button does next. `leaderLimit` is the maximum level that the player's leader allows.
   * `others` are the levels of the other heroes. Several levels are only bought at once if the player could also afford
   * to raise these heroes to the same level.
   */
  static getNextStep(
    hero: UpgradedHero,
    leaderLimit: number,
    canPay: CanPay,
    others: readonly number[] = [],
  ): GrowthStep {
    const { code, level = 1, sectionLevel = 0 } = hero;
    if (HeroUtils.isUpSectionLevel(hero)) {
      const cost = HeroUtils.getHeroUpSectionCost(sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: level >= leaderLimit };
    }
    const rankMaxLevel = HeroUtils.getHeroMaxLevel(code, sectionLevel);
    if (level >= rankMaxLevel) return NO_STEP;
    const cap = Math.min(rankMaxLevel, leaderLimit);
    return getCanUpLevelAndCostInfo(level, cap, HeroUtils.getHeroLevelCfgCost, canPay, others);
  }

  /**
   * Returns the sum of a hero's attributes from level, stars, rank, skills and awakening, in the units of the tables.
   */
  static getAttributes(hero: UpgradedHero): Attributes {
    const { code = 0, level = 1, sectionLevel = 0, awakeLevel = 0 } = hero;
    const sum = addAttributes({}, INNATE_ATTRIBUTES);
    const row = HeroLO.get(code);
    if (!row) return sum;
    addAttributes(sum, Json.parseOnce(row.baseAttr));
    addAttributes(sum, Json.parseOnce(row.upAttr), level - 1);
    addAttributes(sum, Json.parseOnce(HeroSectionLO.get(sectionLevel)?.attr));
    addAttributes(sum, Json.parseOnce(awakeningRowOf(row.subType, awakeLevel)?.attr));
    for (const { code: skill, isOpen } of skillsOf(hero)) {
      if (isOpen) addAttributes(sum, Json.parseOnce(SkillBaseLO.get(skill)?.attr));
    }
    return sum;
  }
}
