import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { Attributes } from '#config/growth/attributes';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroUpgradeAttrItem: HeroUpgradeAttrItem;
  }
}

/** A value before and after an upgrade. */
export interface ValueChange {
  readonly name: string;
  readonly leftAttr: number;
  readonly leftAttrSuffix?: string;
  readonly rightAttr: number;
  readonly rightAttrSuffix?: string;
  /** Whether large whole numbers are abbreviated. Numbers with decimals are always shown in full. */
  readonly formatValue?: boolean;
}

@RefClass
export class HeroUpgradeAttrItem extends BaseItemRenderComponent<ValueChange | null> {
  valueName: Label | null = null;
  leftAttr: Label | null = null;
  rightAttr: Label | null = null;

  override dataChanged(): void {
    if (!this.data) return;
    const { name, leftAttr, leftAttrSuffix = '', rightAttr, rightAttrSuffix = '', formatValue } = this.data;
    const format = (value: number) =>
      formatValue && Number.isInteger(value) ? NumberFormatUtils.formatNumStyle1(value) : String(value);
    if (this.valueName) this.valueName.string = name;
    if (this.leftAttr) this.leftAttr.string = format(leftAttr) + leftAttrSuffix;
    if (this.rightAttr) this.rightAttr.string = format(rightAttr) + rightAttrSuffix;
  }
}

/** Change of an attribute. `before` and `after` are raw values as in the tables; `decimals` applies to percentages. */
export function createAttributeChange(
  type: number,
  before: number | undefined,
  after: number | undefined,
  decimals?: number,
): ValueChange {
  const suffix = GeneralConfig.getAttrSuffix(type);
  return {
    name: `${GeneralConfig.getAttrName(type)}：`,
    leftAttr: GeneralConfig.getAttrValue(type, before, decimals),
    leftAttrSuffix: suffix,
    rightAttr: GeneralConfig.getAttrValue(type, after, decimals),
    rightAttrSuffix: suffix,
    formatValue: true,
  };
}

/** Returns the changes of several attributes. Without `types`, only includes attributes whose values differ. */
export function createAttributeChanges(
  before: Attributes,
  after: Attributes,
  types?: readonly number[],
): ValueChange[] {
  const shownTypes = types ?? Object.keys(after).map(Number);
  const changes = shownTypes.map((type) =>
    createAttributeChange(type, before[type as keyof Attributes], after[type as keyof Attributes]),
  );
  return types ? changes : changes.filter(({ leftAttr, rightAttr }) => leftAttr !== rightAttr);
}
