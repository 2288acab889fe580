import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPhotoComponent: FriendPhotoComponent;
  }
}

/** So many pictures did the marshal get into. */
const INTRUSIONS = 5;

/** A player's picture, taken in the booth. Whoever is away has fallen asleep in it. */
@RefClass
export class FriendPhotoComponent extends ListItemRenderComponent<{ baseInfo: BaseInfo; isAway?: boolean }> {
  playerHeadNode() {
    return { data: { baseInfo: this.data.baseInfo } };
  }

  /** Each player has the same one in every list. */
  intrusion() {
    return { source: `friend/ui/intrusion${(this.data.baseInfo.playerId ?? 0) % INTRUSIONS}` };
  }

  faded() {
    return { active: !!this.data.isAway };
  }

  snore() {
    return { active: !!this.data.isAway };
  }
}
