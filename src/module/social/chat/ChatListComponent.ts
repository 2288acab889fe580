import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { ChatInput } from './ChatInput';
import type { ChatMessageList } from './ChatMessageList';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatListComponent: ChatListComponent;
  }
}

/** Chat of one channel, which any layout can embed: messages and a text field. */
@RefClass
export class ChatListComponent extends BaseComponent {
  column: ChatMessageList | null = null;
  /** Text field and send button; null if the player can only read. */
  input: ChatInput | null = null;
  private currentChannel = Channel.EChatChannelTypeWorld;
  private partner = 0;

  get channel(): Channel {
    return this.currentChannel;
  }

  set channel(channel: Channel) {
    this.show(channel);
  }

  override start(): void {
    this.show(this.currentChannel, this.partner);
  }

  /** Shows a channel. In the private channel, shows only the messages exchanged with the player `partner`. */
  show(channel: Channel, partner = 0): void {
    this.currentChannel = channel;
    this.partner = partner;
    this.column?.show(channel, partner);
    this.input?.setRecipient(channel, partner);
  }

  /** Sends a text that the player hasn't typed. */
  sendMsg(text: string): void {
    this.input?.sendUnchecked(text);
  }
}
