import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSpine } from '#extension/component/GameSpine';
import { type MagicalAttr, nameOfAttr, valueOfAttr } from '../magicalData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalEngraveSubViewAttrItem: MagicalEngraveSubViewAttrItem;
  }
}

export interface EngraveEntry {
  readonly pos: number;
  readonly before: MagicalAttr;
  /** Attribute after engraving with the chosen item. */
  readonly after?: MagicalAttr;
  readonly isChosen: boolean;
  readonly choose: (pos: number) => void;
}

/** Row with an attribute of a relic, and the attribute that would replace it if the player used the chosen item. */
@RefClass
export class MagicalEngraveSubViewAttrItem extends BaseItemRenderComponent<EngraveEntry | null> {
  selection: Node | null = null;
  lb_before: Label | null = null;
  lb_after: Label | null = null;
  arrow: Node | null = null;
  engraveEffect: GameSpine | null = null;

  override dataChanged(): void {
    const { data, selection, lb_before: before, lb_after: after, arrow } = this;
    if (!data || !selection || !before || !after || !arrow) return;
    selection.active = data.isChosen;
    before.string = entryText(data.before);
    after.string = data.after ? entryText(data.after) : '';
    arrow.active = data.after !== undefined;
  }

  override onTouch(): void {
    this.data?.choose(this.data.pos);
  }

  /** Plays an effect when an attribute has been replaced. */
  playNewEntryEffect(): void {
    const { engraveEffect: effect } = this;
    if (!effect) return;
    effect.node.active = true;
    effect.play('ui_keyincitiao_huang', false, true);
  }
}

const entryText = (attr: MagicalAttr): string =>
  attr.skillId ? `技能 ${nameOfAttr(attr)}` : `${nameOfAttr(attr)} ${valueOfAttr(attr)}`;
