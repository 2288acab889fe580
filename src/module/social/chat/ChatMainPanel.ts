import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { ChannelToText } from '#define/Chat';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { ChatListComponent } from './ChatListComponent';
import { ChatModule, ChatModuleEventType, PRIVATE_NOTICE } from './ChatModule';
import type { ShownPartner } from './ChatPartnerItem';
import { ChatProxy } from './ChatProxy';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private, SameServer } = Channel;

/** So far does the roof reach over what is below it. */
const EAVES = 2;

export interface ChatTarget {
  targetType?: Channel;
  /** The partner of a private talk. */
  targetPlayerId?: number;
}

/** Where the players talk with everybody, with their own server, and in private. */
@RefClass
export class ChatMainPanel extends BaseView<ChatTarget | undefined> {
  override skinName = 'chat/chatMainPanel';
  override isOpaque = true;
  private curChannel = World;
  private curPrivateId = 0;
  /** The player himself wanted to talk with that partner. */
  private isChosen = false;

  private get tabs(): TabBarComponent {
    return this.part('tabBar', TabBarComponent);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_removePrivate', this.removeTalk);
    this.onRowTap('list_privateTalkHeads', ({ playerId }: ShownPartner) => this.talkTo(playerId));
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, () => this.soon(this.showPartners));
    this.listen(ChatModule.Ins, ChatModuleEventType.UpdateMessageList, this.onMsgListUpdate);
    this.listen(ChatModule.Ins, ChatModuleEventType.RemovePrivateTalk, () => this.talkTo(0));
  }

  override updateView({ targetType = World, targetPlayerId = 0 }: ChatTarget = {}): void {
    this.curPrivateId = targetPlayerId;
    this.tabs.onItemSelectCallback = (channel) => this.open(channel);
    this.tabs.setData([
      { index: World, text: ChannelToText[World] },
      { index: SameServer, text: ChannelToText[SameServer] },
      { index: Private, text: ChannelToText[Private], notice: PRIVATE_NOTICE },
    ]);
    this.tabs.setIndex(targetType);
  }

  private open(channel: Channel): void {
    this.curChannel = channel;
    if (channel === Private) this.talkTo(this.curPrivateId);
    else this.showTalk();
  }

  /** Without a partner it is whoever talked with the player last, or else the first of them. */
  private talkTo(playerId: number): void {
    this.isChosen = playerId > 0;
    this.curPrivateId = playerId || this.nextPartner;
    if (this.curChannel !== Private) return;
    // Earlier talks are known only when the server has told of them.
    if (this.curPrivateId) this.showTalk();
    else ChatModule.Ins.fetch(Private);
  }

  private get nextPartner(): number {
    const last = ChatModule.Ins.getDataProvider(Private).at(-1);
    const partner = (last && ChatModule.Ins.partnerOf(last)) ?? ChatModule.Ins.GetPrivatePlayerList()[0];
    return partner?.playerId ?? 0;
  }

  private showTalk(): void {
    const partner = this.curChannel === Private ? this.curPrivateId : 0;
    this.part('root', ChatListComponent).show(this.curChannel, partner);
    this.showPartners();
  }

  private showPartners(): void {
    const { curChannel, curPrivateId } = this;
    const isPrivate = curChannel === Private;
    const header = this.getElm('gp_private')!;
    header.active = isPrivate;
    this.part('talk', Widget).top = this.getElm('top')!.height - EAVES + (isPrivate ? header.height : 0);
    if (!isPrivate) return;
    const name = ChatModule.Ins.getPlayerBaseInfo(curPrivateId)?.name;
    this.label('lb_curPrivatePeople').string = name ? `正在与 ${name} 对话` : '';
    this.part('list_privateTalkHeads', ScrollerListComponent).dataProvider = ChatModule.Ins.GetPrivatePlayerList().map(
      ({ playerId }): ShownPartner => ({ playerId, chosen: playerId === curPrivateId }),
    );
  }

  private onMsgListUpdate(_event: ChatModuleEventType, [{ channelType }]: [{ channelType?: Channel }]): void {
    if (this.curChannel !== Private || channelType !== Private) return;
    const isOther = !this.isChosen && this.nextPartner !== this.curPrivateId;
    if (isOther) this.talkTo(0);
    else if (this.curPrivateId) this.showPartners();
    else {
      this.tabs.setIndex(World);
      PopMgr.Ins.refuse('没有私聊对象');
    }
  }

  private removeTalk(): void {
    const { curPrivateId: tPlayerId } = this;
    if (tPlayerId) ChatProxy.Ins.RemoveChatListRequest({ tPlayerId }, [], this.hold('btn_removePrivate'));
  }
}
