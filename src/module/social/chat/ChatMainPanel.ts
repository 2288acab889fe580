import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { ChannelToText } from '#define/Chat';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { PlayerModule } from '../../player/PlayerModule';
import { PlayerModuleEventType } from '../../player/PlayerModuleEventType';
import { ChatListComponent } from './ChatListComponent';
import { ChatModule, ChatModuleEventType, PRIVATE_NOTICE } from './ChatModule';
import type { ShownPartner } from './ChatPartnerItem';
import { ChatProxy } from './ChatProxy';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private, SameServer } = Channel;

/** Pixels by which the roof overlaps the content below it. */
const ROOF_OVERLAP = 2;

export interface ChatTarget {
  targetType?: Channel;
  /** Id of the other player in a private chat. */
  targetPlayerId?: number;
}

/** Chat with all players, with players of the same server, and in private. */
@RefClass
export class ChatMainPanel extends BaseView<ChatTarget | undefined> {
  override readonly skinName = 'chat/chatMainPanel';
  override isOpaque = true;
  private curChannel = World;
  /**
   * Id of the other player in the open private chat; 0 if none is open. Kept until the player chooses another chat or
   * removes it.
   */
  private curPrivateId = 0;

  private get tabs(): TabBarComponent {
    return this.component('tabBar', TabBarComponent);
  }

  private get partnerList(): ScrollerListComponent {
    return this.component('list_privateTalkHeads', ScrollerListComponent);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_removePrivate', this.removePrivateChat);
    this.onRowTap('list_privateTalkHeads', ({ playerId }: ShownPartner) => this.openPrivateChat(playerId));
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, () => this.runOnNextFrame(this.showPartners));
    this.listen(ChatModule.Ins, ChatModuleEventType.UpdateMessageList, this.onMsgListUpdate);
    this.listen(ChatModule.Ins, ChatModuleEventType.RemovePrivateTalk, this.onRemovePrivateTalk);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, () =>
      this.runOnNextFrame(this.showPartners),
    );
  }

  override updateView({ targetType = World, targetPlayerId = 0 }: ChatTarget = {}): void {
    this.curPrivateId = targetPlayerId;
    this.tabs.onItemSelectCallback = (channel) => this.selectChannel(channel);
    this.tabs.setData([
      { index: World, text: ChannelToText[World] },
      { index: SameServer, text: ChannelToText[SameServer] },
      { index: Private, text: ChannelToText[Private], notice: PRIVATE_NOTICE },
    ]);
    this.tabs.setIndex(targetType);
  }

  private selectChannel(channel: Channel): void {
    this.curChannel = channel;
    this.showChat();
  }

  private openPrivateChat(playerId: number): void {
    this.curPrivateId = playerId;
    this.showChat();
  }

  /** Shows the current channel. If no private chat is chosen, opens the first one that has messages. */
  private showChat(): void {
    const { curChannel } = this;
    const isPrivate = curChannel === Private;
    if (isPrivate && !this.curPrivateId) {
      this.curPrivateId = ChatModule.Ins.firstPrivateChat ?? 0;
      // Requests the private chats, because only the server knows the earlier ones.
      ChatModule.Ins.fetch(Private);
    }
    const { curPrivateId } = this;
    if (isPrivate && curPrivateId && !ChatModule.Ins.getPlayerBaseInfo(curPrivateId))
      PlayerModule.Ins.getPublicPlayerData(curPrivateId);
    this.component('root', ChatListComponent).show(curChannel, isPrivate ? curPrivateId : 0);
    // Clears the row of players, so that the row scrolls to the chosen player again.
    this.partnerList.dataProvider = [];
    this.showPartners();
  }

  private showPartners(): void {
    const { curChannel, curPrivateId } = this;
    const isPrivate = curChannel === Private;
    const header = this.node('gp_private');
    header.active = isPrivate;
    this.component('talk', Widget).top = this.node('top').height - ROOF_OVERLAP + (isPrivate ? header.height : 0);
    if (!isPrivate) return;
    const name = ChatModule.Ins.getPlayerBaseInfo(curPrivateId)?.name;
    this.label('lb_curPrivatePeople').string = name ? `正在与 ${name} 对话` : '';
    const { partnerList } = this;
    const isChosen = (head: unknown) => (head as ShownPartner).chosen;
    const wasListed = partnerList.dataProvider.some(isChosen);
    partnerList.dataProvider = ChatModule.Ins.GetPrivatePlayerList().map(
      ({ playerId }): ShownPartner => ({ playerId, chosen: playerId === curPrivateId }),
    );
    // Scrolls to the chosen head only once, because the user may have scrolled on to look for another head.
    if (!wasListed) partnerList.scrollIntoView(partnerList.dataProvider.findIndex(isChosen), 0.2);
  }

  private onMsgListUpdate(_event: ChatModuleEventType, [{ channelType }]: [{ channelType?: Channel }]): void {
    if (this.curChannel !== Private || channelType !== Private) return;
    const partner = ChatModule.Ins.firstPrivateChat ?? ChatModule.Ins.GetPrivatePlayerList()[0]?.playerId;
    if (this.curPrivateId) this.showPartners();
    else if (partner) this.openPrivateChat(partner);
    else {
      this.tabs.setIndex(World);
      PopMgr.Ins.showReason('没有私聊对象');
    }
  }

  private onRemovePrivateTalk(_event: ChatModuleEventType, [playerId]: [playerId: number]): void {
    if (playerId === this.curPrivateId) this.openPrivateChat(0);
    else this.showPartners();
  }

  private removePrivateChat(): void {
    const { curPrivateId: tPlayerId } = this;
    if (tPlayerId) ChatProxy.Ins.RemoveChatListRequest({ tPlayerId }, [], this.lockButton('btn_removePrivate'));
  }
}
