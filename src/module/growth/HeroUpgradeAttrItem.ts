import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { Attributes } from '#config/growth/attributes';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';

declare module '#engine/layout/Parts' {
  interface Parts {
    HeroUpgradeAttrItem: HeroUpgradeAttrItem;
  }
}

/** One value before and after a step of growth. */
export interface ValueChange {
  readonly name: string;
  readonly leftAttr: number;
  readonly leftAttrSuffix?: string;
  readonly rightAttr: number;
  readonly rightAttrSuffix?: string;
  /** Large numbers in their short form. */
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
    const written = (value: number) => (formatValue ? NumberFormatUtils.formatNumStyle1(value) : String(value));
    if (this.valueName) this.valueName.string = name;
    if (this.leftAttr) this.leftAttr.string = written(leftAttr) + leftAttrSuffix;
    if (this.rightAttr) this.rightAttr.string = written(rightAttr) + rightAttrSuffix;
  }
}

/** How attributes change, in the form of tables; without `types` all those that do. */
export function attributeChanges(before: Attributes, after: Attributes, types?: readonly number[]): ValueChange[] {
  const value = (list: Attributes, type: number) => GeneralConfig.getAttrValue(type, list[type as keyof Attributes]);
  const shown = types ?? Object.keys(after).map(Number);
  return shown.flatMap((type) => {
    const [leftAttr, rightAttr] = [value(before, type), value(after, type)];
    if (!types && leftAttr === rightAttr) return [];
    const suffix = GeneralConfig.getAttrSuffix(type);
    const name = `${GeneralConfig.getAttrName(type)}：`;
    return [{ name, leftAttr, leftAttrSuffix: suffix, rightAttr, rightAttrSuffix: suffix, formatValue: true }];
  });
}
