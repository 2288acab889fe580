/*
 * Fills a card with the picture and name of a game module and jumps to that module when its button
 * is tapped.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { WayLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleStrongWayItem: BattleStrongWayItem;
  }
}

/**
 * Builds the picture path from the module id: 12 gives `battle/ui/result/way/12`.
 */
export const wayPicture = (moduleId: number): string => `battle/ui/result/way/${moduleId}`;

/** List row that leads to a way to become stronger. */
@RefClass
export class BattleStrongWayItem extends ListItemRenderComponent<WayLO> {
  icon(): BoundValues {
    return { source: wayPicture(this.data.moduleId) };
  }

  label(): BoundValues {
    return { string: this.data.name };
  }

  go(): void {
    const { moduleId, params } = this.data;
    // The jump is tried first, and the result view closes only if it succeeds, so a locked module
    // leaves the player where they were.
    if (JumpMgr.Ins.jumpIfUnlocked(moduleId, Json.parseLoosely(params))) UIMgr.Ins.close('BattleResultView');
  }
}
