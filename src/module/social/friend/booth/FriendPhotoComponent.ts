import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPhotoComponent: FriendPhotoComponent;
  }
}

/** Number of pictures in which the marshal, a character of the game, sneaks into a player's photo. */
const INTRUSION_COUNT = 5;

/** A player's photo from the booth. It is faded and shows a snore while the player is offline. */
@RefClass
export class FriendPhotoComponent extends ListItemRenderComponent<{ baseInfo: BaseInfo; isAway?: boolean }> {
  playerHeadNode() {
    return { data: { baseInfo: this.data.baseInfo } };
  }

  /**
   * Picture of the marshal in the photo. It depends on the player id, so that a player's photo looks the same in every
   * list.
   */
  intrusion() {
    return { source: `friend/ui/intrusion${(this.data.baseInfo.playerId ?? 0) % INTRUSION_COUNT}` };
  }

  faded() {
    return { active: !!this.data.isAway };
  }

  snore() {
    return { active: !!this.data.isAway };
  }
}
