import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { ChatColumn } from './ChatColumn';
import type { ChatInput } from './ChatInput';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatListComponent: ChatListComponent;
  }
}

/** A channel that any layout can embed: what is said there, and where the player writes. */
@RefClass
export class ChatListComponent extends BaseComponent {
  column: ChatColumn | null = null;
  /** Nothing where the player only reads. */
  input: ChatInput | null = null;
  private shown = Channel.EChatChannelTypeWorld;
  private partner = 0;

  get channel(): Channel {
    return this.shown;
  }

  set channel(channel: Channel) {
    this.show(channel);
  }

  override start(): void {
    this.show(this.shown, this.partner);
  }

  /** In private only the talk with the partner. */
  show(channel: Channel, partner = 0): void {
    this.shown = channel;
    this.partner = partner;
    this.column?.show(channel, partner);
    this.input?.aim(channel, partner);
  }

  /** Says something that the player hasn't typed. */
  sendMsg(text: string): void {
    this.input?.post(text);
  }
}
