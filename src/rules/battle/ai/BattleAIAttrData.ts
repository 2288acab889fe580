import { type Attributes, addAttributes, getChangedAttribute, pointsTypeOf } from '#config/growth/attributes';
import type { AttrList } from '#config/tables/attribute';
import { Json } from '#extension/collection/Json';
import type { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';

/**
 * Attributes of a unit: the values at the start of the fight, and the current values with all buffs. Values in points
 * are whole numbers, ratios are fractions.
 */
export class BattleAIAttrData {
  private readonly init: Attributes;
  private readonly current: Attributes;
  /**
   * Sum of all changes by buffs, in the units of the tables. These are whole numbers, so that no rounding errors remain
   * when a buff ends.
   */
  private readonly buffChanges: Attributes = {};

  constructor(text: string) {
    this.init = Json.parse<Attributes>(text) ?? {};
    this.current = { ...this.init };
  }

  get(type: Attr): number {
    return this.current[type] ?? 0;
  }

  getInit(type: Attr): number {
    return this.init[type] ?? 0;
  }

  setInit(type: Attr, value: number): void {
    this.init[type] = value;
    this.refresh(type);
  }

  add(list: AttrList, sign: 1 | -1): void {
    addAttributes(this.buffChanges, list, sign);
    for (const [type] of list) this.refresh(pointsTypeOf(type));
  }

  private refresh(type: Attr): void {
    this.current[type] = getChangedAttribute(type, this.getInit(type), this.buffChanges);
  }
}
