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
import { findRow } from '../rows';
import type { Gain } from './Gain';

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

/** A treasure as its owner has raised it. */
export interface RaisedMagical {
  readonly code?: number;
  readonly level?: number;
  readonly exp?: number;
  readonly starLevel?: number;
  readonly entries?: Iterable<MagicalEntry>;
  readonly positions?: Iterable<StarPosition>;
}

const levelRow = findRow(MagicalUpgradeLO.store, 'code', 'level');
const starRow = findRow(MagicalUpstarLO.store, 'pos', 'level');
const attrRow = findRow(MagicalPositionAttrLO.store, 'id', 'level');

/** The rules by which 神器 grow. */
export class MagicalUtil {
  static getMagicalMaxLevel(code: number): number {
    let level = 1;
    while (levelRow(code, level + 1)) level++;
    return level;
  }

  static getMagicalLevelCfg(code: number, level: number): MagicalUpgradeLO | undefined {
    return levelRow(code, level);
  }

  /** The experience that leads out of a level; 0 at the top, whatever its row says. */
  static getExpToNext(code: number, level: number): number {
    return levelRow(code, level + 1) ? (levelRow(code, level)?.exp ?? 0) : 0;
  }

  /** Where more experience leads. Beyond the top level it stays in `exp`, and is lost. */
  static raise({ code = 0, level = 1, exp = 0 }: RaisedMagical, gained: number): { level: number; exp: number } {
    const need = MagicalUtil.getExpToNext(code, level);
    const sum = exp + gained;
    if (need === 0 || sum < need) return { level, exp: sum };
    return MagicalUtil.raise({ code, level: level + 1 }, sum - need);
  }

  /** The step that leads a position to a level; nothing beyond its top. */
  static getMagicalUpStarPosCfg(pos: number, level: number): MagicalUpstarLO | undefined {
    return starRow(pos, level);
  }

  /** So many treasures does that step consume. */
  static getMagicalUpStarCostNum(pos: number, level: number): number {
    return starRow(pos, level)?.entityCost ?? 0;
  }

  static getMagicalAttrUpStarCfg(id: number, level: number): MagicalPositionAttrLO | undefined {
    return attrRow(id, level);
  }

  /** No position gets ahead of the others by more than a star. */
  static isMagicalCanUpStar({ starLevel = 0 }: RaisedMagical, { level = 0 }: StarPosition): boolean {
    return level < starLevel + 1;
  }

  /** The positions of a treasure as it came. */
  static getStartPositions(code: number): Required<StarPosition>[] {
    const ids = Json.parseOnce(MagicalLO.get(code)?.positions) ?? [];
    return ids.map((id, i) => ({ pos: i + 1, id, level: 0 }));
  }

  /** Its stars are those that all positions have. */
  static getStarLevel(positions: readonly StarPosition[]): number {
    return positions.length ? Math.min(...positions.map(({ level = 0 }) => level)) : 0;
  }

  /** What entries can be that come by chance to a treasure of that quality. */
  static getPool(code: number): MagicalPoolLO[] {
    const { color = 0 } = MagicalLO.get(code) ?? {};
    return MagicalPoolLO.store.getValues().filter((entry) => entry.color > 0 && entry.color <= color);
  }

  /** The items that engrave. */
  static get magicalSkillItemCodeList(): number[] {
    return ItemLO.store.getValues().flatMap(({ id, type }) => (type === Prop.EPropTypeMagicalEngrave ? id : []));
  }

  /** What an item engraves. */
  static getEngraving(itemCode: number): MagicalEntry | undefined {
    const { type, max, skill } = MagicalPoolLO.get(ItemLO.get(itemCode)?.subType ?? 0) ?? {};
    return skill || type ? { type, value: max, skillId: skill } : undefined;
  }

  static getGain({ code = 0, level = 1, entries = [], positions = [] }: RaisedMagical): Gain {
    const attributes: AttrList[] = [Json.parseOnce(levelRow(code, level)?.attr) ?? []];
    const skills: number[] = [];
    for (const { id = 0, level: stars = 0 } of positions) {
      const row = attrRow(id, stars);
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
