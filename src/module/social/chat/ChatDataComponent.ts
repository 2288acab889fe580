import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { LINK_TAPPED_EVENT } from '#engine/text/RichText';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { type ChatEntry, ChatItemType } from './ChatEntry';
import { chatLinkJump, showPlayerDetail } from './chatLinks';
import { SenderWindow } from './SenderWindow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatDataComponent: ChatDataComponent;
  }
}

/** Maximum width of a text in a list of the default width. */
const DEFAULT_TEXT_WIDTH = 400;
const TEXT_WIDTHS: Partial<Record<Channel, number>> = {
  [Channel.EChatChannelTypePrivate]: 310,
  [Channel.EChatChannelTypeSystem]: 600,
};

/** Number of shutter colours for other players. One more colour is reserved for the player's own window. */
const SHUTTER_COLOR_COUNT = 4;

/** Row of a chat. Each method returns the properties of the node with the same name. */
@RefClass
export class ChatDataComponent extends ListItemRenderComponent<ChatEntry | undefined> {
  /** Node that shows the text and reports taps on links. */
  rt: Node | null = null;
  /** Number of pixels by which the list is narrower than the default width of 700 pixels. */
  deleteWidth = 0;
  /**
   * Whether the chat is embedded in another view. In an embedded chat, a tap on a head opens the player's card only in
   * the guild channel.
   */
  isCompact = false;

  override onEnable(): void {
    if (this.rt) this.listen(this.rt, LINK_TAPPED_EVENT, (_name: string, param: string) => chatLinkJump(param));
  }

  /** Shows the sender's server, except in channels of a single server or guild. */
  server() {
    const { channelType } = this.data?.info ?? {};
    return { active: channelType !== Channel.SameServer && channelType !== Channel.EChatChannelTypeGuild };
  }

  lb_server() {
    return { string: `S${this.data?.info.fromPlayer?.serverId ?? 0}` };
  }

  lb_name() {
    return { string: this.data?.info.fromPlayer?.name ?? '' };
  }

  rt_content() {
    const { textFlow = '', type, info } = this.data ?? {};
    const channel = type === ChatItemType.System ? Channel.EChatChannelTypeSystem : info?.channelType;
    return { string: textFlow, maxWidth: (TEXT_WIDTHS[channel ?? 0] ?? DEFAULT_TEXT_WIDTH) - this.deleteWidth };
  }

  playerHeadData() {
    const { fromPlayer, channelType } = this.data?.info ?? {};
    return {
      data: { baseInfo: fromPlayer },
      clickHead: !this.isCompact || channelType === Channel.EChatChannelTypeGuild,
    };
  }

  shutter() {
    const { type, info } = this.data ?? {};
    const color =
      type === ChatItemType.Self ? SHUTTER_COLOR_COUNT : (info?.fromPlayer?.playerId ?? 0) % SHUTTER_COLOR_COUNT;
    return { source: `chat/ui/shutter${color}` };
  }

  btn_jubao() {
    return { active: false };
  }

  switchReport(): void {
    const button = this.node.find('btn_jubao')!;
    button.active = !button.active;
  }

  /** Opens the card of the message's author, which has a button to block them. */
  report(): void {
    this.switchReport();
    if (this.data?.type === ChatItemType.Other) showPlayerDetail(this.data.info.fromPlayer?.playerId);
  }

  /** Opens the shutters of the author's window, with an animation if the message is new. */
  override onUpdateComponentDone(): void {
    const { data } = this;
    this.node.getComponentsInChildren(SenderWindow)[0]?.show(data?.isNew === true);
    if (data) data.isNew = false;
  }
}
