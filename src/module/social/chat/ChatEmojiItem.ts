import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { emojiSource } from './chatText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatEmojiItem: ChatEmojiItem;
  }
}

export interface ChatEmojiItemVo {
  /** Three digits. */
  emojiNumber: string;
}

/** An emoji to choose. */
@RefClass
export class ChatEmojiItem extends ListItemRenderComponent<ChatEmojiItemVo> {
  emoji_icon() {
    return { source: emojiSource(this.data.emojiNumber) };
  }
}
