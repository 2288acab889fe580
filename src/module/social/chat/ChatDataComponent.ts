import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { linkTapped } from '#engine/text/RichText';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { type ChatEntry, ChatItemType } from './ChatEntry';
import { chatLinkJump, showPlayerDetail } from './chatLinks';
import { LitWindow } from './LitWindow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatDataComponent: ChatDataComponent;
  }
}

/** Where a text wraps in a list of the usual width. */
const WRAP = 400;
const WRAPS: Partial<Record<Channel, number>> = {
  [Channel.EChatChannelTypePrivate]: 310,
  [Channel.EChatChannelTypeSystem]: 600,
};

/** Neighbours have shutters of their own, and the player the last ones. */
const COLORS = 4;

/** One row of a talk. Each operation fills the node of its name. */
@RefClass
export class ChatDataComponent extends ListItemRenderComponent<ChatEntry | undefined> {
  /** Shows the text, and hears of taps on its links. */
  rt: Node | null = null;
  /** How much narrower than 700 the list is. */
  deleteWidth = 0;
  /** Heads lead to their players' cards in the guild's talk only. */
  isCompact = false;

  override onEnable(): void {
    if (this.rt) this.listen(this.rt, linkTapped, (_name: string, param: string) => chatLinkJump(param));
  }

  /** Where all are of one server, or of one guild, nobody needs to read it. */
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
    return { string: textFlow, maxWidth: (WRAPS[channel ?? 0] ?? WRAP) - this.deleteWidth };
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
    const color = type === ChatItemType.Self ? COLORS : (info?.fromPlayer?.playerId ?? 0) % COLORS;
    return { source: `chat/ui/shutter${color}` };
  }

  btn_jubao() {
    return { active: false };
  }

  switchReport(): void {
    const button = this.node.find('btn_jubao')!;
    button.active = !button.active;
  }

  /** Whoever has heard enough of somebody finds on his card what to do about it. */
  report(): void {
    this.switchReport();
    if (this.data?.type === ChatItemType.Other) showPlayerDetail(this.data.info.fromPlayer?.playerId);
  }

  /** Whoever has just said it opens his window. */
  override onUpdateComponentDone(): void {
    const { data } = this;
    this.node.getComponentsInChildren(LitWindow)[0]?.show(data?.isNew === true);
    if (data) data.isNew = false;
  }
}
