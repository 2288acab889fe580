import { Json } from '#extension/collection/Json';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { AttrList } from '../../tables/attribute';
import { ItemLO } from '../../tables/item';
import {
  MagicalLO,
  MagicalPoolLO,
  MagicalPositionAttrLO,
  MagicalUpgradeLO,
  MagicalUpstarLO,
} from '../../tables/magical';
import { createRowFinder } from '../rows';
import type { StatBonus } from './StatBonus';

export interface StarPosition {
  readonly pos?: number;
  readonly id?: number;
  readonly level?: number;
}

export interface MagicalEntry {
  readonly type?: number;
  readonly value?: number;
  readonly skillId?: number;
}

/** A relic with its upgrades. */
export interface UpgradedMagical {
  readonly code?: number;
  readonly level?: number;
  readonly exp?: number;
  readonly starLevel?: number;
  readonly entries?: Iterable<MagicalEntry>;
  readonly positions?: Iterable<StarPosition>;
}

const levelRowOf = createRowFinder(MagicalUpgradeLO.store, 'code', 'level');
const starRowOf = createRowFinder(MagicalUpstarLO.store, 'pos', 'level');
const attrRowOf = createRowFinder(MagicalPositionAttrLO.store, 'id', 'level');

/** Rules for upgrading relics, a kind of hero gear. */
export class MagicalUtil {
  static getMagicalMaxLevel(code: number): number {
    let level = 1;
    while (levelRowOf(code, level + 1)) level++;
    return level;
  }

  static getMagicalLevelCfg(code: number, level: number): MagicalUpgradeLO | undefined {
    return levelRowOf(code, level);
  }

  /** Returns the experience needed for the next level, or 0 at the maximum level. */
  static getExpToNext(code: number, level: number): number {
    return levelRowOf(code, level + 1) ? (levelRowOf(code, level)?.exp ?? 0) : 0;
  }

  /**
   * Returns the level and the remaining experience after a gain of `gained` experience. At the maximum level,
   * additional experience has no effect.
   */
  static addExp({ code = 0, level = 1, exp = 0 }: UpgradedMagical, gained: number): { level: number; exp: number } {
    const expToNext = MagicalUtil.getExpToNext(code, level);
    const totalExp = exp + gained;
    if (expToNext === 0 || totalExp < expToNext) return { level, exp: totalExp };
    return MagicalUtil.addExp({ code, level: level + 1 }, totalExp - expToNext);
  }

  /** Returns the row with the cost of raising a star position to `level`; undefined beyond the maximum. */
  static getMagicalUpStarPosCfg(pos: number, level: number): MagicalUpstarLO | undefined {
    return starRowOf(pos, level);
  }

  /** Returns how many relics are consumed to raise a star position to `level`. */
  static getMagicalUpStarCostNum(pos: number, level: number): number {
    return starRowOf(pos, level)?.entityCost ?? 0;
  }

  static getMagicalAttrUpStarCfg(id: number, level: number): MagicalPositionAttrLO | undefined {
    return attrRowOf(id, level);
  }

  /** Whether a star position of a relic can be raised. No position can be more than one level above the lowest one. */
  static isMagicalCanUpStar({ starLevel = 0 }: UpgradedMagical, { level = 0 }: StarPosition): boolean {
    return level < starLevel + 1;
  }

  /** Returns the star positions of a new relic. */
  static getStartPositions(code: number): Required<StarPosition>[] {
    const ids = Json.parseOnce(MagicalLO.get(code)?.positions) ?? [];
    return ids.map((id, i) => ({ pos: i + 1, id, level: 0 }));
  }

  /** Returns the star level of a relic, which is the lowest level of its positions. */
  static getStarLevel(positions: readonly StarPosition[]): number {
    return positions.length ? Math.min(...positions.map(({ level = 0 }) => level)) : 0;
  }

  /** Returns the random attributes and skills that a relic can have, depending on its quality. */
  static getEntryPool(code: number): MagicalPoolLO[] {
    const { color = 0 } = MagicalLO.get(code) ?? {};
    return MagicalPoolLO.store.getValues().filter((entry) => entry.color > 0 && entry.color <= color);
  }

  /** Codes of the items that add an attribute or a skill to a relic by engraving it. */
  static get magicalSkillItemCodeList(): number[] {
    return ItemLO.store.getValues().flatMap(({ id, type }) => (type === Prop.EPropTypeMagicalEngrave ? id : []));
  }

  /** Returns the attribute or skill that an item engraves into a relic. */
  static getEngraving(itemCode: number): MagicalEntry | undefined {
    const { type, max, skill } = MagicalPoolLO.get(ItemLO.get(itemCode)?.subType ?? 0) ?? {};
    return skill || type ? { type, value: max, skillId: skill } : undefined;
  }

  static getStatBonus({ code = 0, level = 1, entries = [], positions = [] }: UpgradedMagical): StatBonus {
    const attributes: AttrList[] = [Json.parseOnce(levelRowOf(code, level)?.attr) ?? []];
    const skills: number[] = [];
    for (const { id = 0, level: stars = 0 } of positions) {
      const row = attrRowOf(id, stars);
      if (row?.skill) skills.push(row.skill);
      else if (row) attributes.push(Json.parseOnce(row.attr) ?? []);
    }
    for (const { type, value = 0, skillId } of entries) {
      if (skillId) skills.push(skillId);
      else if (type) attributes.push([[type, value]]);
    }
    return { attributes, skills };
  }
}
