import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroUpStarAttrItem: HeroUpStarAttrItem;
  }
}

export interface StarAttr {
  readonly type: number;
  /** Current value of the attribute, in the unit of the tables. */
  readonly value: number;
  /** Value of the attribute with the next star; undefined if there is no further star. */
  readonly next?: number;
}

/** Row with the current value of an attribute, the gain by the next star, and the new value. */
@RefClass
export class HeroUpStarAttrItem extends BaseItemRenderComponent<StarAttr | null> {
  attrIcon: GameSprite | null = null;
  attrName: Label | null = null;
  attrCurValue: Label | null = null;
  upGroup: Node | null = null;
  attrUpValue: Label | null = null;
  attrNextValue: Label | null = null;
  arrowImg: GameSprite | null = null;
  backgroung: GameSprite | null = null;

  private valueX = 0;

  override onLoad(): void {
    this.valueX = this.attrCurValue?.node.x ?? 0;
  }

  override dataChanged(): void {
    if (!this.data) return;
    const { type, value, next } = this.data;
    const currentValue = GeneralConfig.getAttrValue(type, value);
    const nextValue = GeneralConfig.getAttrValue(type, next);
    const writeValue = (label: Label | null, num: number) => {
      if (label) label.string = NumberFormatUtils.formatNumStyle1(num) + GeneralConfig.getAttrSuffix(type);
    };
    if (this.attrIcon) this.attrIcon.source = GeneralConfig.getAttrIcon(type);
    if (this.attrName) this.attrName.string = GeneralConfig.getAttrName(type);
    writeValue(this.attrCurValue, currentValue);
    writeValue(this.attrNextValue, nextValue);
    writeValue(this.attrUpValue, nextValue - currentValue);
    // Moves the current value to the end of the row if there is no next value.
    if (this.attrCurValue) this.attrCurValue.node.x = next === undefined ? this.upGroup!.x : this.valueX;
    for (const node of [this.upGroup, this.attrNextValue?.node, this.arrowImg?.node]) {
      if (node) node.active = next !== undefined;
    }
    if (this.backgroung) this.backgroung.enabled = this.index % 2 === 0;
  }
}
