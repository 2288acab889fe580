/*
 * Shows one engraving item with its owned amount and passes taps on to the page. It keeps no
 * choice of its own: onTouch reports the code, and the page answers with new data whose isChosen
 * switches the effect.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalEngraveSubViewSkillItem: MagicalEngraveSubViewSkillItem;
  }
}

export interface EngraveItem {
  readonly code: number;
  readonly owned: number;
  readonly isChosen: boolean;
  readonly choose: (code: number) => void;
}

/** Item that can be used for engraving. */
@RefClass
export class MagicalEngraveSubViewSkillItem extends BaseItemRenderComponent<EngraveItem | null> {
  cell: BaseItem | null = null;
  choiceEffect: Node | null = null;
  lb_owned: Label | null = null;

  override dataChanged(): void {
    const { data, cell, choiceEffect, lb_owned: owned } = this;
    if (!data || !cell || !choiceEffect || !owned) return;
    cell.data = { type: Entity.EEntityTypeItem, code: data.code };
    choiceEffect.active = data.isChosen;
    owned.string = `${data.owned}`;
    // Items that the player doesn't own are drawn at about half opacity (130 of 255). They can
    // still be tapped, which lets the player preview their engraving.
    cell.node.opacity = data.owned > 0 ? 255 : 130;
  }

  override onTouch(): void {
    this.data?.choose(this.data.code);
  }
}
