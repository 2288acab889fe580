/*
 * Turns the three-digit number in a row's data into the image source of one emoji.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { emojiSourceOf } from './chatText';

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
  /**
   * Must keep the name of the node that receives the returned properties.
   */
  emoji_icon() {
    return { source: emojiSourceOf(this.data.emojiNumber) };
  }
}
