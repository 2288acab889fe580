import { Json } from '#extension/collection/Json';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { EntityTriple } from '../schema/entities';
import type { AttrList } from '../tables/attribute';
import { type HeroAwakeLO, HeroLO, HeroSectionLO, HeroUpgradeCostsLO, HeroUpstarCostsLO } from '../tables/hero';
import { SkillBaseLO } from '../tables/skill';
import { type Attributes, addAttributes } from './attributes';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from './GrowthStep';
import { awakeningOf, skillsOf, TOP_AWAKENING } from './heroSkills';

/** A hero as its owner has raised it. */
export interface RaisedHero {
  readonly code?: number;
  readonly level?: number;
  /** The rank. */
  readonly sectionLevel?: number;
  readonly awakeLevel?: number;
  readonly dermaCode?: number;
}

/** What every hero has from birth, in the form of tables. */
export const BORN: AttrList = [
  [Attr.Crit, 1000],
  [Attr.CritHurt, 5000],
];

/** The stars that each awakening needs. */
const AWAKENING_STARS = [5, 8, 11, 14];

/** The rules by which heroes grow. Client and server go by the same ones. */
export class HeroUtils {
  /** "+3" behind the name of a hero of the third rank. */
  static getHeroNameSuffix(sectionLevel = 0): string {
    return sectionLevel > 0 ? `+${sectionLevel}` : '';
  }

  /** The level that a rank ends at. */
  static getHeroMaxLevel(code = 0, sectionLevel = 0): number {
    return Math.min(HeroLO.get(code)?.maxLevel ?? 0, HeroSectionLO.get(sectionLevel)?.level ?? 0);
  }

  /** Its next step is another rank, not another level. */
  static isUpSectionLevel({ code, level = 1, sectionLevel = 0 }: RaisedHero): boolean {
    const end = HeroUtils.getHeroMaxLevel(code, sectionLevel);
    return level >= end && HeroUtils.getHeroMaxLevel(code, sectionLevel + 1) > end;
  }

  /** Whether each of two heroes can have the level of the other. */
  static canSwapLevels(a: RaisedHero, b: RaisedHero): boolean {
    const canReach = ({ code = 0 }: RaisedHero, { level = 1 }: RaisedHero) =>
      (HeroLO.get(code)?.maxLevel ?? 0) >= level;
    return canReach(a, b) && canReach(b, a);
  }

  /** What leads out of a level. */
  static getHeroLevelCfgCost(level: number): readonly EntityTriple[] {
    return Json.parse(HeroUpgradeCostsLO.get(level)?.costs) ?? [];
  }

  /** The levels of those heroes who can use food. Who stands at the end of a rank waits for something else. */
  static hungryLevels = (heroes: readonly RaisedHero[]): number[] =>
    heroes.flatMap((hero) => (HeroUtils.isUpSectionLevel(hero) ? [] : (hero.level ?? 1)));

  /** What leads out of a rank. */
  static getHeroUpSectionCost(sectionLevel = 0): readonly EntityTriple[] {
    return Json.parse(HeroSectionLO.get(sectionLevel)?.costs) ?? [];
  }

  /** What turns a hero into that with one more star; nothing for the highest. */
  static getHeroUpStarCost(code = 0): readonly EntityTriple[] {
    return Json.parse(HeroUpstarCostsLO.get(code)?.costs) ?? [];
  }

  static isHeroMaxStar(code = 0): boolean {
    return HeroUtils.getHeroUpStarCost(code).length === 0;
  }

  /** The same hero with one more star. */
  static withNextStar(code = 0): HeroLO | undefined {
    const row = HeroLO.get(code);
    if (!row || HeroUtils.isHeroMaxStar(code)) return undefined;
    return HeroLO.store.find((each) => each.subType === row.subType && each.initStar === row.initStar + 1);
  }

  /** The stars that an awakening needs; nothing where there is no such one. */
  static starsToAwake(awakeLevel: number): number | undefined {
    return AWAKENING_STARS[awakeLevel - 1];
  }

  /** The next awakening, if the hero has the stars for it. */
  static getNextAwakening({ code = 0, awakeLevel = 0 }: RaisedHero): HeroAwakeLO | undefined {
    const row = HeroLO.get(code);
    const stars = HeroUtils.starsToAwake(awakeLevel + 1);
    if (!row || awakeLevel >= TOP_AWAKENING || !stars || row.initStar < stars) return undefined;
    return awakeningOf(row.subType, awakeLevel + 1);
  }

  /**
   * What the button that raises a hero does next. `leaderLimit` is the level that its leader allows; of the purse, enough is left to
   * bring those of the other levels as far.
   */
  static getNextStep(
    hero: RaisedHero,
    leaderLimit: number,
    canPay: CanPay,
    others: readonly number[] = [],
  ): GrowthStep {
    const { code, level = 1, sectionLevel = 0 } = hero;
    if (HeroUtils.isUpSectionLevel(hero)) {
      const cost = HeroUtils.getHeroUpSectionCost(sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: level >= leaderLimit };
    }
    const end = HeroUtils.getHeroMaxLevel(code, sectionLevel);
    if (level >= end) return NO_STEP;
    const cap = Math.min(end, leaderLimit);
    return getCanUpLevelAndCostInfo(level, cap, HeroUtils.getHeroLevelCfgCost, canPay, others);
  }

  /** All that level, stars, rank, skills and awakening of a hero come to, in the form of tables. */
  static getAttributes(hero: RaisedHero): Attributes {
    const { code = 0, level = 1, sectionLevel = 0, awakeLevel = 0 } = hero;
    const sum = addAttributes({}, BORN);
    const row = HeroLO.get(code);
    if (!row) return sum;
    addAttributes(sum, Json.parseOnce(row.baseAttr));
    addAttributes(sum, Json.parseOnce(row.upAttr), level - 1);
    addAttributes(sum, Json.parseOnce(HeroSectionLO.get(sectionLevel)?.attr));
    addAttributes(sum, Json.parseOnce(awakeningOf(row.subType, awakeLevel)?.attr));
    for (const { code: skill, isOpen } of skillsOf(hero)) {
      if (isOpen) addAttributes(sum, Json.parseOnce(SkillBaseLO.get(skill)?.attr));
    }
    return sum;
  }
}
