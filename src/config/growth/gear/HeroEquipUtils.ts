import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import type { AttrList } from '../../tables/attribute';
import { EquipSuitLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '../../tables/equip';
import { getPriceBetween, sumTriples } from '../costs';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from '../GrowthStep';
import { createRowCache, createRowFinder } from '../rows';

/** A piece of equipment with its upgrades. */
export interface UpgradedEquip {
  readonly code?: number;
  readonly level?: number;
  readonly sectionLevel?: number;
}

const levelRowOf = createRowFinder(EquipUpgradeCostsLO.store, 'code', 'level');
const sectionRowOf = createRowFinder(EquipUpsectionCostsLO.store, 'code', 'level');
/** Returns the maximum level of each piece of equipment, by equipment code. */
const getMaxLevels = createRowCache(EquipUpgradeCostsLO.store, () => {
  const levels = new Map<number, number>();
  for (const { code, level } of EquipUpgradeCostsLO.store) levels.set(code, Math.max(level, levels.get(code) ?? 0));
  return levels;
});
const getAllSuitRows = createRowCache(EquipSuitLO.store, () => EquipSuitLO.store.getValues().getArray());

/** Number of equipment pieces that a hero wears. */
export const SUIT_SIZE = 4;

/**
 * Function that returns whether the player can pay the total `cost` of raising equipment to `level`. The function can
 * also reserve currency for other equipment.
 */
type CanPayForLevel = (level: number, cost: readonly EntityTriple[]) => boolean;

/** Rules for upgrading equipment. The cost of an upgrade is in the row of the level or rank to reach. */
export class HeroEquipUtils {
  static getEquipLevelCostCfg(code: number, level: number): EquipUpgradeCostsLO | undefined {
    return levelRowOf(code, level);
  }

  static getEquipLevelCfgCost(code: number, level: number): readonly EntityTriple[] {
    return Json.parseOnce(levelRowOf(code, level)?.costs) ?? [];
  }

  static getEquipSectionCostCfg(code: number, sectionLevel: number): EquipUpsectionCostsLO | undefined {
    return sectionRowOf(code, sectionLevel);
  }

  /** Returns the maximum level of a rank; 0 for the last rank, which has no limit of its own. */
  static getSectionMaxLevel(code: number, sectionLevel: number): number {
    return sectionRowOf(code, sectionLevel + 1)?.equipLevel ?? 0;
  }

  static getMaxLevel(code: number, sectionLevel: number): number {
    return HeroEquipUtils.getSectionMaxLevel(code, sectionLevel) || (getMaxLevels().get(code) ?? 0);
  }

  /** Whether a piece of equipment must reach the next rank before it can gain another level. */
  static isUpSectionLevel({ code = 0, level = 1, sectionLevel = 0 }: UpgradedEquip): boolean {
    const maxLevel = HeroEquipUtils.getSectionMaxLevel(code, sectionLevel);
    return maxLevel > 0 && level >= maxLevel;
  }

  /** Returns the cost of raising a piece of equipment to its next rank. */
  static getUpSectionCost(code: number, sectionLevel: number): readonly EntityTriple[] {
    return Json.parseOnce(sectionRowOf(code, sectionLevel + 1)?.costs) ?? [];
  }

  /**
   * Returns what the upgrade button of a piece of equipment does next. `leaderLimit` is the maximum level that the
   * player's leader allows.
   */
  static getNextStep(equip: UpgradedEquip, leaderLimit: number, canPay: CanPay): GrowthStep {
    const { code = 0, level = 1, sectionLevel = 0 } = equip;
    if (HeroEquipUtils.isUpSectionLevel(equip)) {
      const cost = HeroEquipUtils.getUpSectionCost(code, sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: false };
    }
    const maxLevel = HeroEquipUtils.getMaxLevel(code, sectionLevel);
    if (level >= maxLevel) return NO_STEP;
    return getCanUpLevelAndCostInfo(level, Math.min(maxLevel, leaderLimit), createPriceOfNextLevel(code), canPay);
  }

  /**
   * Plans 全部强化, which upgrades several pieces at once. Returns the upgraded pieces with their new values, and the
   * total cost.
   */
  static planUpgradeAll<E extends UpgradedEquip>(
    pieces: readonly E[],
    leaderLimit: number,
    canPayForLevel: CanPayForLevel,
  ) {
    const { next, cost: sectionCost } = HeroEquipUtils.planSections(pieces, leaderLimit, (cost) =>
      canPayForLevel(0, cost),
    );
    const { levels, cost: levelCost } = HeroEquipUtils.planLevels(next, leaderLimit, (level, cost) =>
      canPayForLevel(level, sumTriples(cost, sectionCost)),
    );
    const hasNewSection = next.map((piece, i) => piece !== pieces[i]);
    const goals = next
      .map((piece, i) => ({ ...piece, level: levels[i] }))
      .filter(({ level }, i) => hasNewSection[i] || level > (pieces[i].level ?? 1));
    return { goals, cost: sumTriples(levelCost, sectionCost), isPromotion: hasNewSection.includes(true) };
  }

  /**
   * Plans which pieces of equipment reach the next rank. These are the pieces that have reached the maximum level of
   * their rank. Pieces with the lowest level come first, as long as the player can pay.
   */
  private static planSections<E extends UpgradedEquip>(pieces: readonly E[], leaderLimit: number, canPay: CanPay) {
    const next = [...pieces];
    let cost: readonly EntityTriple[] = [];
    const levelAt = (index: number) => pieces[index].level ?? 1;
    const needsSection = (index: number) =>
      levelAt(index) < leaderLimit && HeroEquipUtils.isUpSectionLevel(pieces[index]);
    for (const index of [...pieces.keys()].filter(needsSection).sort((a, b) => levelAt(a) - levelAt(b))) {
      const { code = 0, sectionLevel = 0 } = pieces[index];
      const newCost = sumTriples(cost, HeroEquipUtils.getUpSectionCost(code, sectionLevel));
      if (!canPay(newCost)) continue;
      next[index] = { ...pieces[index], sectionLevel: sectionLevel + 1 };
      cost = newCost;
    }
    return { next, cost };
  }

  /**
   * Plans which levels to buy. The piece with the lowest level is always raised next, as long as limits and currency
   * allow it. Returns the new levels and the total cost.
   */
  static planLevels(pieces: readonly UpgradedEquip[], leaderLimit: number, canPayForLevel: CanPayForLevel) {
    const levels = pieces.map(({ level = 1 }) => level);
    const order = listRemainingLevels(pieces, leaderLimit);
    const prices = order.map(([index, level]) => HeroEquipUtils.getEquipLevelCfgCost(pieces[index].code ?? 0, level));
    let cost: readonly EntityTriple[] = [];
    // Binary search for the number of levels that the player can pay.
    let [count, unaffordableCount] = [0, order.length + 1];
    while (unaffordableCount - count > 1) {
      const middle = (count + unaffordableCount) >> 1;
      const newCost = sumTriples(cost, ...prices.slice(count, middle));
      const [, level] = order[middle - 1];
      if (canPayForLevel(level, newCost)) [count, cost] = [middle, newCost];
      else unaffordableCount = middle;
    }
    for (const [index, level] of order.slice(0, count)) levels[index] = level;
    return { levels, cost };
  }

  /** Returns the cost of raising a piece to the level `to`. */
  static getPriceToLevel(to: number, { code = 0, level = 1 }: UpgradedEquip): EntityTriple[] {
    return getPriceBetween(level, to, createPriceOfNextLevel(code));
  }

  /** Returns the refund for a piece of equipment: the total cost of its levels and ranks. */
  static getRefund({ code = 0, level = 1, sectionLevel = 0 }: UpgradedEquip): EntityTriple[] {
    return sumTriples(
      HeroEquipUtils.getPriceToLevel(level, { code }),
      getPriceBetween(0, sectionLevel, (section) => HeroEquipUtils.getUpSectionCost(code, section)),
    );
  }

  /** Whether there is a suit bonus for the rank. */
  static checkHaveSuit(sectionLevel: number): boolean {
    return EquipSuitLO.store.find(({ section }) => section === sectionLevel) !== undefined;
  }

  /** Ranks that have a suit bonus, in ascending order. */
  static get suitSections(): number[] {
    return [...new Set(getAllSuitRows().map(({ section }) => section))].sort((a, b) => a - b);
  }

  /**
   * Returns the number of pieces that count for a rank's suit bonus. These are the pieces of this rank or a higher one.
   */
  static getHeroSuitNum(pieces: readonly UpgradedEquip[], section: number): number {
    if (!HeroEquipUtils.checkHaveSuit(section)) return 0;
    return pieces.filter(({ sectionLevel = 0 }) => sectionLevel >= section).length;
  }

  /**
   * Returns the suit bonuses of a rank. Each row contains the number of pieces that its bonus requires. A hero who
   * wears enough pieces for several bonuses gets all of them.
   */
  static getSuitRows(section: number): EquipSuitLO[] {
    return getAllSuitRows().filter((row) => row.section === section);
  }

  /** Returns the attributes that a piece gives without a suit bonus. */
  static getOwnAttributes({ code = 0, level = 1 }: UpgradedEquip): AttrList {
    return Json.parseOnce(levelRowOf(code, Math.max(1, level))?.attr) ?? [];
  }

  /**
   * Returns the attributes that a hero gets from all worn pieces. They include the suit bonuses of the highest rank for
   * which the hero wears enough pieces.
   */
  static getAttributes(pieces: readonly UpgradedEquip[]): AttrList[] {
    const ownAttributes = pieces.map(HeroEquipUtils.getOwnAttributes);
    const sections = [...new Set(pieces.map(({ sectionLevel = 0 }) => sectionLevel))].sort((a, b) => b - a);
    const suits = sections.map((section) => {
      const num = HeroEquipUtils.getHeroSuitNum(pieces, section);
      return HeroEquipUtils.getSuitRows(section).filter((row) => row.num <= num);
    });
    const bestSuitRows = suits.find((rows) => rows.length > 0) ?? [];
    return [...ownAttributes, ...bestSuitRows.map(({ attr }) => Json.parseOnce(attr) ?? [])];
  }
}

/**
 * Returns the levels that the pieces can still gain, lowest level first. Each entry contains the index of a piece and
 * the level that the piece reaches.
 */
function listRemainingLevels(pieces: readonly UpgradedEquip[], leaderLimit: number): [place: number, level: number][] {
  const steps = pieces.flatMap(({ code = 0, level = 1, sectionLevel = 0 }, index) => {
    const maxLevel = Math.min(leaderLimit, HeroEquipUtils.getMaxLevel(code, sectionLevel));
    return Array.from({ length: Math.max(0, maxLevel - level) }, (_, i): [number, number] => [index, level + i + 1]);
  });
  return steps.sort(([indexA, a], [indexB, b]) => a - b || indexA - indexB);
}

/** Returns a function that calculates the cost of the next level for a piece of equipment. */
const createPriceOfNextLevel = (code: number) => (level: number) =>
  HeroEquipUtils.getEquipLevelCfgCost(code, level + 1);
