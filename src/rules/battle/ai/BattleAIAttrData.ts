import type { AttrList } from '#config/schema/forms';
import { Json } from '#extension/collection/Json';
import type { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { type Attributes, addAttributes, changed } from '../../attributes';

/** A unit's attributes, in whole points and fractions: as it began, and as buffs have changed them. */
export class BattleAIAttrData {
  private readonly init: Attributes;
  /** Sums of whole numbers, as tables keep them: nothing is left behind when a buff ends. */
  private readonly added: Attributes = {};

  constructor(text: string) {
    this.init = Json.parse<Attributes>(text) ?? {};
  }

  get(type: Attr): number {
    return changed(type, this.init[type] ?? 0, this.added);
  }

  getInit(type: Attr): number {
    return this.init[type] ?? 0;
  }

  setInit(type: Attr, value: number): void {
    this.init[type] = value;
  }

  add(list: AttrList, times: 1 | -1): void {
    addAttributes(this.added, list, times);
  }
}
