import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PrivilegeItem: PrivilegeItem;
  }
}

export interface VipTab {
  readonly level: number;
  readonly isChosen: boolean;
  readonly isReached: boolean;
  /** Whether the gift of the level is waiting. */
  readonly hasGift: boolean;
}

/** Tab of a VIP level, shown as a crown. */
@RefClass
export class PrivilegeItem extends BaseItemRenderComponent<VipTab> {
  node_select: Node | null = null;
  item_icon: GameSprite | null = null;
  lb_level: Label | null = null;
  lock: Node | null = null;
  dot: Node | null = null;

  override dataChanged(): void {
    const { level, isChosen, isReached, hasGift } = this.data;
    this.node_select!.active = isChosen;
    this.item_icon?.replace(`activity/ui/94/${isReached ? 'crown' : 'crown_locked'}`);
    this.lb_level!.string = `VIP${level}`;
    this.lb_level!.outlineColor = isReached ? 0x8a3d0c : 0x4c1f6a;
    this.lock!.active = !isReached;
    this.dot!.active = hasGift;
  }
}
