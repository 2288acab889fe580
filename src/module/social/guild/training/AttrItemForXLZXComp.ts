import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    AttrItemForXLZXComp: AttrItemForXLZXComp;
  }
}

export interface SkillAttr {
  readonly type: number;
  readonly value: number;
  /** Bonus at the next level. Undefined at the highest level. */
  readonly next: number | undefined;
}

/** Bonus of a guild skill to one attribute, at the current and the next level. */
@RefClass
export class AttrItemForXLZXComp extends BaseItemRenderComponent<SkillAttr | null> {
  attrName: Label | null = null;
  curAttrLb: Label | null = null;
  addIcon: Node | null = null;
  nextAttrLb: Label | null = null;

  override dataChanged(): void {
    if (!this.data) return;
    const { type, value, next } = this.data;
    this.attrName!.string = GeneralConfig.getAttrName(type);
    this.curAttrLb!.string = `+${GeneralConfig.getAttrValueStr(type, value)}`;
    this.nextAttrLb!.string = next === undefined ? '' : `+${GeneralConfig.getAttrValueStr(type, next)}`;
    this.addIcon!.active = next !== undefined;
  }
}
