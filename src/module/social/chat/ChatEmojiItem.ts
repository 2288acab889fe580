import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { emojiSource } from './chatText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatEmojiItem: ChatEmojiItem;
  }
}

export interface ChatEmojiItemVo {
  /** Number of the emoji, with three digits. */
  emojiNumber: string;
}

@RefClass
export class ChatEmojiItem extends ListItemRenderComponent<ChatEmojiItemVo> {
  emoji_icon() {
    return { source: emojiSource(this.data.emojiNumber) };
  }
}
