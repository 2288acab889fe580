import { TabBarComponent } from '#component/tab/TabBarComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BasePanel } from '#core/view/BasePanel';
import { ChannelToText } from '#define/Chat';
import { RefClass } from '#engine/base/ClassUtils';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ChatListComponent } from './ChatListComponent';
import { ChatModule } from './ChatModule';

const { EChatChannelTypeWorld: World, EChatChannelTypeGuild: Guild } = Channel;

/** Compact chat for the world and guild channels, shown over the current screen. */
@RefClass
export class ChatView extends BasePanel<{ channelType?: Channel } | undefined> {
  override readonly skinName = 'chat/prefabs/view/ChatView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  /** The available channels. Guild chat needs unlocked guilds, and the host platform can close world chat. */
  private get channels(): Channel[] {
    const hasGuilds = UnlockMgr.Ins.checkPass(Module.Guild).allow && JumpMgr.Ins.hasTarget('GuildMainView');
    return [...(ChatModule.Ins.isWorldClosed ? [] : [World]), ...(hasGuilds ? [Guild] : [])];
  }

  override addEvents(): void {
    this.onTap('close_btn', this.close);
    this.component('tabbar', TabBarComponent).onItemSelectCallback = (channel) => {
      this.component('root', ChatListComponent).channel = channel;
    };
  }

  override updateView({ channelType }: { channelType?: Channel } = {}): void {
    const { channels } = this;
    const tabs = this.component('tabbar', TabBarComponent);
    tabs.setData(channels.map((index) => ({ index, text: ChannelToText[index] })));
    tabs.setIndex(channelType && channels.includes(channelType) ? channelType : (channels[0] ?? Guild));
  }
}
