import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import type { AttrList } from '../../tables/attribute';
import { EquipSuitLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '../../tables/equip';
import { priceBetween, sumTriples } from '../costs';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from '../GrowthStep';
import { computedFromRows, findRow } from '../rows';

/** A piece of equipment with its upgrades. */
export interface RaisedEquip {
  readonly code?: number;
  readonly level?: number;
  readonly sectionLevel?: number;
}

const levelRow = findRow(EquipUpgradeCostsLO.store, 'code', 'level');
const sectionRow = findRow(EquipUpsectionCostsLO.store, 'code', 'level');
/** Maximum level by equipment code. */
const lastLevels = computedFromRows(EquipUpgradeCostsLO.store, () => {
  const levels = new Map<number, number>();
  for (const { code, level } of EquipUpgradeCostsLO.store) levels.set(code, Math.max(level, levels.get(code) ?? 0));
  return levels;
});
const suitRows = computedFromRows(EquipSuitLO.store, () => EquipSuitLO.store.getValues().getArray());

/** Number of equipment pieces that a hero wears. */
export const SUIT_SIZE = 4;

/**
 * Whether the player can pay the total `cost` of raising equipment to `level`. The caller may also reserve currency for
 * other equipment.
 */
type CanPayForLevel = (level: number, cost: readonly EntityTriple[]) => boolean;

/** Rules for upgrading equipment. The cost of an upgrade is in the row of the level or section to reach. */
export class HeroEquipUtils {
  static getEquipLevelCostCfg(code: number, level: number): EquipUpgradeCostsLO | undefined {
    return levelRow(code, level);
  }

  static getEquipLevelCfgCost(code: number, level: number): readonly EntityTriple[] {
    return Json.parseOnce(levelRow(code, level)?.costs) ?? [];
  }

  static getEquipSectionCostCfg(code: number, sectionLevel: number): EquipUpsectionCostsLO | undefined {
    return sectionRow(code, sectionLevel);
  }

  /** Returns the maximum level of a section, or 0 for the last section. */
  static getSectionMaxLevel(code: number, sectionLevel: number): number {
    return sectionRow(code, sectionLevel + 1)?.equipLevel ?? 0;
  }

  static getMaxLevel(code: number, sectionLevel: number): number {
    return HeroEquipUtils.getSectionMaxLevel(code, sectionLevel) || (lastLevels().get(code) ?? 0);
  }

  /** Whether the piece needs the next section before the next level. */
  static isUpSectionLevel({ code = 0, level = 1, sectionLevel = 0 }: RaisedEquip): boolean {
    const end = HeroEquipUtils.getSectionMaxLevel(code, sectionLevel);
    return end > 0 && level >= end;
  }

  /** Returns the cost of the next section. */
  static getUpSectionCost(code: number, sectionLevel: number): readonly EntityTriple[] {
    return Json.parseOnce(sectionRow(code, sectionLevel + 1)?.costs) ?? [];
  }

  /**
   * Returns the next step of a piece's upgrade button. `leaderLimit` is the maximum level that the player's leader
   * allows.
   */
  static getNextStep(equip: RaisedEquip, leaderLimit: number, canPay: CanPay): GrowthStep {
    const { code = 0, level = 1, sectionLevel = 0 } = equip;
    if (HeroEquipUtils.isUpSectionLevel(equip)) {
      const cost = HeroEquipUtils.getUpSectionCost(code, sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: false };
    }
    const end = HeroEquipUtils.getMaxLevel(code, sectionLevel);
    if (level >= end) return NO_STEP;
    return getCanUpLevelAndCostInfo(level, Math.min(end, leaderLimit), priceFrom(code), canPay);
  }

  /**
   * Plans 全部强化, which upgrades several pieces at once. Returns the upgraded pieces with their new values, and the
   * total cost.
   */
  static planAll<E extends RaisedEquip>(pieces: readonly E[], leaderLimit: number, canReach: CanPayForLevel) {
    const { next, cost: price } = HeroEquipUtils.planSections(pieces, leaderLimit, (cost) => canReach(0, cost));
    const { levels, cost: food } = HeroEquipUtils.planLevels(next, leaderLimit, (level, cost) =>
      canReach(level, sumTriples(cost, price)),
    );
    const hasRisen = next.map((piece, i) => piece !== pieces[i]);
    const goals = next
      .map((piece, i) => ({ ...piece, level: levels[i] }))
      .filter(({ level }, i) => hasRisen[i] || level > (pieces[i].level ?? 1));
    return { goals, cost: sumTriples(food, price), isPromotion: hasRisen.includes(true) };
  }

  /**
   * Plans the next section for pieces that need it before the next level. Starts with the lowest pieces, as long as the
   * player can pay.
   */
  private static planSections<E extends RaisedEquip>(pieces: readonly E[], leaderLimit: number, canPay: CanPay) {
    const next = [...pieces];
    let cost: readonly EntityTriple[] = [];
    const levelAt = (place: number) => pieces[place].level ?? 1;
    const isRipe = (place: number) => levelAt(place) < leaderLimit && HeroEquipUtils.isUpSectionLevel(pieces[place]);
    for (const place of [...pieces.keys()].filter(isRipe).sort((a, b) => levelAt(a) - levelAt(b))) {
      const { code = 0, sectionLevel = 0 } = pieces[place];
      const more = sumTriples(cost, HeroEquipUtils.getUpSectionCost(code, sectionLevel));
      if (!canPay(more)) continue;
      next[place] = { ...pieces[place], sectionLevel: sectionLevel + 1 };
      cost = more;
    }
    return { next, cost };
  }

  /**
   * Plans levels by always raising the lowest piece, as long as limits and currency allow. Returns the new levels and
   * the cost.
   */
  static planLevels(pieces: readonly RaisedEquip[], leaderLimit: number, canReach: CanPayForLevel) {
    const levels = pieces.map(({ level = 1 }) => level);
    const order = lowestLevelsFirst(pieces, leaderLimit);
    const prices = order.map(([place, level]) => HeroEquipUtils.getEquipLevelCfgCost(pieces[place].code ?? 0, level));
    let cost: readonly EntityTriple[] = [];
    // Binary search for the number of levels that the player can pay.
    let [count, tooMany] = [0, order.length + 1];
    while (tooMany - count > 1) {
      const middle = (count + tooMany) >> 1;
      const more = sumTriples(cost, ...prices.slice(count, middle));
      const [, level] = order[middle - 1];
      if (canReach(level, more)) [count, cost] = [middle, more];
      else tooMany = middle;
    }
    for (const [place, level] of order.slice(0, count)) levels[place] = level;
    return { levels, cost };
  }

  /** Returns the cost of raising a piece to the level `to`. */
  static getPriceTo(to: number, { code = 0, level = 1 }: RaisedEquip): EntityTriple[] {
    return priceBetween(level, to, priceFrom(code));
  }

  /** Returns the total cost of a piece's levels and sections. */
  static getRefund({ code = 0, level = 1, sectionLevel = 0 }: RaisedEquip): EntityTriple[] {
    return sumTriples(
      HeroEquipUtils.getPriceTo(level, { code }),
      priceBetween(0, sectionLevel, (section) => HeroEquipUtils.getUpSectionCost(code, section)),
    );
  }

  /** Whether there is a suit bonus for the section. */
  static checkHaveSuit(sectionLevel: number): boolean {
    return EquipSuitLO.store.find(({ section }) => section === sectionLevel) !== undefined;
  }

  /** Sections that have a suit bonus, in ascending order. */
  static get suitSections(): number[] {
    return [...new Set(suitRows().map(({ section }) => section))].sort((a, b) => a - b);
  }

  /** Returns the number of pieces that count for the suit of a section: those at this section or above. */
  static getHeroSuitNum(pieces: readonly RaisedEquip[], section: number): number {
    if (!HeroEquipUtils.checkHaveSuit(section)) return 0;
    return pieces.filter(({ sectionLevel = 0 }) => sectionLevel >= section).length;
  }

  /** Returns the suit bonuses of a section, by number of pieces. All reached bonuses are added up. */
  static getSuitRows(section: number): EquipSuitLO[] {
    return suitRows().filter((row) => row.section === section);
  }

  /** Returns the attributes that a piece gives without a suit bonus. */
  static getOwnAttributes({ code = 0, level = 1 }: RaisedEquip): AttrList {
    return Json.parseOnce(levelRow(code, Math.max(1, level))?.attr) ?? [];
  }

  /** Returns the attributes from all pieces, and from the highest suit for which they have a bonus. */
  static getAttributes(pieces: readonly RaisedEquip[]): AttrList[] {
    const own = pieces.map(HeroEquipUtils.getOwnAttributes);
    const sections = [...new Set(pieces.map(({ sectionLevel = 0 }) => sectionLevel))].sort((a, b) => b - a);
    const suits = sections.map((section) => {
      const num = HeroEquipUtils.getHeroSuitNum(pieces, section);
      return HeroEquipUtils.getSuitRows(section).filter((row) => row.num <= num);
    });
    const best = suits.find((rows) => rows.length > 0) ?? [];
    return [...own, ...best.map(({ attr }) => Json.parseOnce(attr) ?? [])];
  }
}

/**
 * Returns the levels that the pieces can still gain, lowest first. Each entry has the index of the piece and the level
 * to reach.
 */
function lowestLevelsFirst(pieces: readonly RaisedEquip[], leaderLimit: number): [place: number, level: number][] {
  const steps = pieces.flatMap(({ code = 0, level = 1, sectionLevel = 0 }, place) => {
    const end = Math.min(leaderLimit, HeroEquipUtils.getMaxLevel(code, sectionLevel));
    return Array.from({ length: Math.max(0, end - level) }, (_, i): [number, number] => [place, level + i + 1]);
  });
  return steps.sort(([placeA, a], [placeB, b]) => a - b || placeA - placeB);
}

/** Returns a function for the cost of the next level. */
const priceFrom = (code: number) => (level: number) => HeroEquipUtils.getEquipLevelCfgCost(code, level + 1);
