/*
 * Draws one equipment cell from its data, with icon, corner frame and level, and accepts undefined
 * for an empty place. Selection is set separately through `isSelect`, so changing it doesn't
 * redraw the piece.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MathLabel } from '#extension/component/MathLabel';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { pieceLoaderOf } from './gearSlots';
import { specialFramePath } from './specialFramePath';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroEquipSubViewItem: HeroEquipSubViewItem;
  }
}

/** One of a hero's four pieces of equipment. */
@RefClass
export class HeroEquipSubViewItem extends BaseItemRenderComponent<Equip | undefined> {
  equipCell: BaseItem | null = null;
  corners: GameSprite | null = null;
  equipLevel: MathLabel | null = null;
  selectEffect: Node | null = null;

  set isSelect(on: boolean) {
    this.selectEffect!.active = on;
  }

  override dataChanged(): void {
    const { data } = this;
    // A null loader stands for an empty place; the frame then gets an undefined colour.
    const loader = data ? pieceLoaderOf(data) : null;
    this.equipCell!.loader = loader;
    this.corners!.replace(specialFramePath(loader?.color));
    this.equipLevel!.value = data?.level ?? 0;
    // Reads back the value assigned just above, so that line has to come first. Level 12 is shown,
    // while 0, also used for a missing piece, hides the label.
    this.equipLevel!.node.active = this.equipLevel!.value > 0;
  }
}
