import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import type { AttrList } from '../../tables/attribute';
import { EquipSuitLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '../../tables/equip';
import { priceBetween, sumTriples } from '../costs';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from '../GrowthStep';
import { findRow, fromRows } from '../rows';

/** A piece of equipment as its owner has raised it. */
export interface RaisedEquip {
  readonly code?: number;
  readonly level?: number;
  readonly sectionLevel?: number;
}

const levelRow = findRow(EquipUpgradeCostsLO.store, 'code', 'level');
const sectionRow = findRow(EquipUpsectionCostsLO.store, 'code', 'level');
/** The highest level of each code. */
const lastLevels = fromRows(EquipUpgradeCostsLO.store, () => {
  const levels = new Map<number, number>();
  for (const { code, level } of EquipUpgradeCostsLO.store) levels.set(code, Math.max(level, levels.get(code) ?? 0));
  return levels;
});
const suitRows = fromRows(EquipSuitLO.store, () => EquipSuitLO.store.getValues().getArray());

/** So many pieces does a hero wear. */
export const SUIT_SIZE = 4;

/** Whether the purse allows to go on for that price, up to a level. */
type CanReach = (level: number, cost: readonly EntityTriple[]) => boolean;

/** The rules by which equipment grows: a step pays the row of the level or section that it leads to. */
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

  /** The level that a section ends at; 0 for the last one. */
  static getSectionMaxLevel(code: number, sectionLevel: number): number {
    return sectionRow(code, sectionLevel + 1)?.equipLevel ?? 0;
  }

  static getMaxLevel(code: number, sectionLevel: number): number {
    return HeroEquipUtils.getSectionMaxLevel(code, sectionLevel) || (lastLevels().get(code) ?? 0);
  }

  /** Its next step is another section, not another level. */
  static isUpSectionLevel({ code = 0, level = 1, sectionLevel = 0 }: RaisedEquip): boolean {
    const end = HeroEquipUtils.getSectionMaxLevel(code, sectionLevel);
    return end > 0 && level >= end;
  }

  /** What leads out of a section. */
  static getUpSectionCost(code: number, sectionLevel: number): readonly EntityTriple[] {
    return Json.parseOnce(sectionRow(code, sectionLevel + 1)?.costs) ?? [];
  }

  /** What the button that raises a piece does next. `leaderLimit` is the level that the player's leader allows. */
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

  /** 全部强化: the pieces that gain a section or levels, as they are afterwards, and what that costs. */
  static planAll<E extends RaisedEquip>(pieces: readonly E[], leaderLimit: number, canReach: CanReach) {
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

  /** Pieces that only their section keeps from more levels go into the next one, the lowest first, as far as the purse allows. */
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

  /** The levels that the pieces come to when the lowest always goes first, as far as caps and purse allow. */
  static planLevels(pieces: readonly RaisedEquip[], leaderLimit: number, canReach: CanReach) {
    const levels = pieces.map(({ level = 1 }) => level);
    const order = evenOrder(pieces, leaderLimit);
    const prices = order.map(([place, level]) => HeroEquipUtils.getEquipLevelCfgCost(pieces[place].code ?? 0, level));
    let cost: readonly EntityTriple[] = [];
    // Halves what is left until it is known how many can be paid.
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

  /** What levels cost until a piece has come that far. */
  static getPriceTo(to: number, { code = 0, level = 1 }: RaisedEquip): EntityTriple[] {
    return priceBetween(level, to, priceFrom(code));
  }

  /** All that levels and sections have cost. */
  static getRefund({ code = 0, level = 1, sectionLevel = 0 }: RaisedEquip): EntityTriple[] {
    return sumTriples(
      HeroEquipUtils.getPriceTo(level, { code }),
      priceBetween(0, sectionLevel, (section) => HeroEquipUtils.getUpSectionCost(code, section)),
    );
  }

  /** Whether some pieces together give more than each on its own, from that section on. */
  static checkHaveSuit(sectionLevel: number): boolean {
    return EquipSuitLO.store.find(({ section }) => section === sectionLevel) !== undefined;
  }

  /** The sections that have a suit, from the lowest on. */
  static get suitSections(): number[] {
    return [...new Set(suitRows().map(({ section }) => section))].sort((a, b) => a - b);
  }

  /** So many pieces count for the suit of a section: those that have come that far. */
  static getHeroSuitNum(pieces: readonly RaisedEquip[], section: number): number {
    if (!HeroEquipUtils.checkHaveSuit(section)) return 0;
    return pieces.filter(({ sectionLevel = 0 }) => sectionLevel >= section).length;
  }

  /** What a suit gives for so many pieces of a section; the rows of one section add up. */
  static getSuitRows(section: number): EquipSuitLO[] {
    return suitRows().filter((row) => row.section === section);
  }

  /** What a piece gives by itself. */
  static getOwnAttributes({ code = 0, level = 1 }: RaisedEquip): AttrList {
    return Json.parseOnce(levelRow(code, Math.max(1, level))?.attr) ?? [];
  }

  /** What each piece gives, and what the best suit does. */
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

/** The levels that pieces can still gain, the lowest piece first: its place, and the level that it comes to. */
function evenOrder(pieces: readonly RaisedEquip[], leaderLimit: number): [place: number, level: number][] {
  const steps = pieces.flatMap(({ code = 0, level = 1, sectionLevel = 0 }, place) => {
    const end = Math.min(leaderLimit, HeroEquipUtils.getMaxLevel(code, sectionLevel));
    return Array.from({ length: Math.max(0, end - level) }, (_, i): [number, number] => [place, level + i + 1]);
  });
  return steps.sort(([placeA, a], [placeB, b]) => a - b || placeA - placeB);
}

/** What leads out of a level. */
const priceFrom = (code: number) => (level: number) => HeroEquipUtils.getEquipLevelCfgCost(code, level + 1);
