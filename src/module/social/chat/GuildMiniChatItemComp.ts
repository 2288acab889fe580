import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { ChatEntry } from './ChatEntry';
import { getMessageWithSender } from './chatText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildMiniChatItemComp: GuildMiniChatItemComp;
  }
}

/** A message in the chat strip of the guild hall. */
@RefClass
export class GuildMiniChatItemComp extends ListItemRenderComponent<ChatEntry> {
  content_lb() {
    return { string: getMessageWithSender(this.data) };
  }
}
