/*
 * Renders one source of an item and jumps to the module behind it. Methods named after a node
 * return the values for that node, while `go` is the tap handler that the layout binds to
 * `btn_go`.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { CommonModule } from '../../common/CommonModule';
import { CommonModuleEventType } from '../../common/CommonModuleEventType';
import type { EntitySource } from '../../entity/BaseEntityDataLoader';
import { NAIL_X } from './signpostSizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WayItem: WayItem;
  }
}

/** Horizontal offsets that make the boards look carelessly nailed on. */
const NAIL_OFFSETS = [0, 12, -4, 8];

/** Shows one source of an item on a board of the signpost. */
@RefClass
export class WayItem extends ListItemRenderComponent<EntitySource> {
  hinge(): BoundValues {
    // The offsets repeat every four boards. Index 5 gives 5 % 4 = 1, so x is -251 + 12 = -239.
    return { x: NAIL_X + NAIL_OFFSETS[this.index % NAIL_OFFSETS.length] };
  }

  lb_way(): BoundValues {
    return { string: this.data.name };
  }

  lb_way_desc(): BoundValues {
    return { string: this.data.desc };
  }

  btn_go(): BoundValues {
    return { active: JumpMgr.Ins.hasTarget(this.data.moduleId) };
  }

  go(): void {
    const { moduleId, params } = this.data;
    // If the jump is refused, the detail window stays open and no event is sent.
    if (!JumpMgr.Ins.jumpIfUnlocked(moduleId, Json.parseLoosely(params))) return;
    UIMgr.Ins.close('ItemDetailView');
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.ItemAccessJump);
  }
}
