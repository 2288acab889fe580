import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { UNLIMITED_COUNT } from './floors';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView340ChoseItemCom: ActView340ChoseItemCom;
  }
}

export interface TreasureOption {
  readonly code: number;
  readonly entity: EntityRecord;
  readonly left: number;
  readonly max: number;
  readonly isChosen: boolean;
}

/** A treasure that the player can choose, and how many times it can still be found. */
@RefClass
export class ActView340ChoseItemCom extends ListItemRenderComponent<TreasureOption> {
  base_item() {
    return { data: this.data.entity };
  }

  lb_left() {
    const { left, max } = this.data;
    return { string: max < UNLIMITED_COUNT ? `剩余${left}` : '不限量' };
  }

  lb_max() {
    const { max } = this.data;
    return { string: max < UNLIMITED_COUNT ? `/${max}` : '' };
  }

  img_chose() {
    return { active: this.data.isChosen };
  }

  img_gone() {
    return { active: this.data.left === 0 };
  }
}
