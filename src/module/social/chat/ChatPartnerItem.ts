import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ChatModule } from './ChatModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatPartnerItem: ChatPartnerItem;
  }
}

export interface ShownPartner {
  readonly playerId: number;
  readonly chosen: boolean;
}

/** A player in the row of private chats. */
@RefClass
export class ChatPartnerItem extends ListItemRenderComponent<ShownPartner> {
  img_chosen() {
    return { active: this.data.chosen };
  }

  player() {
    return { data: { baseInfo: ChatModule.Ins.getPlayerBaseInfo(this.data.playerId) } };
  }

  img_unread() {
    return { active: !this.data.chosen && ChatModule.Ins.hasUnread(this.data.playerId) };
  }
}
