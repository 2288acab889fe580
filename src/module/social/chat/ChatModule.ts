import { ConfigMgr } from '#config/ConfigMgr';
import { BroadcastLO } from '#config/tables/notice';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { AudioConfig } from '#define/AudioConfig';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import {
  EChatChannelType_Chat_Enum as Channel,
  type ChatInfo_Chat_S2C,
  type GetChatList_Chat_C2S,
} from '#proxy/ChatProto';
import { SystemMessageShow_Common_Enum as Show } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { PlayerHooks } from '../../player/PlayerHooks';
import { PlayerModule } from '../../player/PlayerModule';
import { EmailEventType, MailModule } from '../mail/MailModule';
import { ChannelMessages } from './ChannelMessages';
import { type ChatEntry, ChatItemType } from './ChatEntry';
import { type ChatPartner, ChatPartners } from './ChatPartners';
import { ChatProxy } from './ChatProxy';
import { getTextFlow } from './chatText';

export enum ChatModuleEventType {
  NewMsg,
  /** A message list was received, or a change of the black list has hidden or revealed messages. */
  UpdateMessageList,
  RemovePrivateTalk,
  ShowBroadcastMsg,
}

type ChatEvents = {
  [ChatModuleEventType.NewMsg]: [entry: ChatEntry];
  [ChatModuleEventType.UpdateMessageList]: [request: Pick<GetChatList_Chat_C2S, 'channelType'>];
  [ChatModuleEventType.RemovePrivateTalk]: [playerId: number];
};

/** Red dot for unread private messages. */
export const PRIVATE_NOTICE = NoticeType.getId('ChatPrivate');

/** Maximum number of broadcasts that wait to be shown. */
const MAX_WAITING_BROADCASTS = 5;

/** Chat messages of all channels, and the players for private chats. */
@MVCRegister
@RefClass
export class ChatModule extends BaseModule<Events<ChatModuleEventType, ChatEvents>> {
  static get Ins(): ChatModule {
    return singleton(ChatModule);
  }

  readonly maxPrivatePlayerNum = 20;
  /** Broadcasts waiting to be shown on the home screen, oldest first. */
  readonly broadcastPopInfoQueue: ChatEntry[] = [];
  private readonly messages = new Map<Channel, ChannelMessages>();
  private readonly partners = new ChatPartners(this.maxPrivatePlayerNum);
  private readonly runningRequests = new Set<Channel>();
  /** Id of the player to whom the current player sent the latest private message. */
  private privateReceiver = 0;

  /** Whether the world channel is closed. This is the default, but the host platform can open the channel. */
  get isWorldClosed(): boolean {
    return SDKMgr.Ins.isSwitchOn(PerformType.CloseWorldChat, true);
  }

  /** Maximum number of rows in a chat. */
  get maxRows(): number {
    return ConfigMgr.getConstValue('SystemMessageShowMax') || 1;
  }

  /** The latest message of all channels. */
  get newestMessage(): ChatEntry | undefined {
    let newest: ChatEntry | undefined;
    for (const channel of this.messages.keys()) {
      const last = this.getDataProvider(channel).at(-1);
      if (last && (last.info.sendDt ?? 0) >= (newest?.info.sendDt ?? 0)) newest = last;
    }
    return newest;
  }

  override onLoad(): void {
    PlayerHooks.Ins.openPrivateChat = (targetPlayerId) =>
      void JumpMgr.Ins.jumpTo('ChatMainPanel', { targetType: Channel.EChatChannelTypePrivate, targetPlayerId });
  }

  override onEnterGame(): void {
    this.addCleanup(NoticeMgr.Ins.registerCB(PRIVATE_NOTICE, () => this.partners.unreadPartnerIds.size > 0, this));
    this.listen(MailModule.Ins, EmailEventType.BlackListChange, this.onBlackListChange);
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.reloadChannels);
    if (!this.isWorldClosed) this.fetch(Channel.EChatChannelTypeWorld);
    this.fetch(Channel.EChatChannelTypeGuild);
  }

  override onExitGame(): void {
    this.messages.clear();
    this.partners.clear();
    this.runningRequests.clear();
    this.broadcastPopInfoQueue.length = 0;
    this.privateReceiver = 0;
  }

  /** Discards the messages of a channel and loads them again, for example after the player has changed guilds. */
  reloadChannel(channel: Channel): void {
    this.messages.delete(channel);
    this.fetch(channel);
  }

  /**
   * Requests the newest messages, or those before `msgId`. Ignored while another request for the channel is running.
   */
  fetch(channelType: Channel, msgId = 0): void {
    if (this.runningRequests.has(channelType)) return;
    this.runningRequests.add(channelType);
    // Registers the channel, so that its messages are requested again after a reconnect.
    this.messagesOf(channelType);
    const request = { channelType, msgId };
    ChatProxy.Ins.GetChatListRequest(request, [request], () => this.runningRequests.delete(channelType));
  }

  /** All loaded messages of a channel, oldest first. */
  GetMessageList(channel: Channel): readonly ChatEntry[] {
    return this.messages.get(channel)?.all ?? [];
  }

  /**
   * Returns the visible messages of a channel. In the private channel, `partnerId` selects the chat with one player; 0
   * selects all chats.
   */
  getDataProvider(channel: Channel, partnerId = 0): ChatEntry[] {
    return this.GetMessageList(channel).filter((entry) => this.isVisibleIn(entry, channel, partnerId));
  }

  isVisibleIn(entry: ChatEntry, channel: Channel, partnerId = 0): boolean {
    const isSingleChat = channel === Channel.EChatChannelTypePrivate && partnerId > 0;
    if (entry.info.channelType !== channel || this.isHidden(entry.info)) return false;
    return !isSingleChat || entry.partnerId === partnerId;
  }

  GetPrivatePlayerList(): readonly ChatPartner[] {
    return this.partners.list;
  }

  /** Id of the first listed player who shares a private chat with the current player. */
  get firstPrivateChat(): number | undefined {
    return this.partners.firstPrivatePartner;
  }

  /** Returns a player's name and other basic data, either from chat messages or from the cached profile. */
  getPlayerBaseInfo(playerId: number): BaseInfo_GameDef_S2C | undefined {
    const { publicPlayerData } = PlayerModule.Ins;
    return (
      this.partners.baseInfoOf(playerId) ?? publicPlayerData.get(PlayerModule.Ins.getPlayerDataKey(playerId))?.baseInfo
    );
  }

  /** Whether a player is on the black list, which chat and mail share. */
  isInServerBlackList(playerId: number): boolean {
    return MailModule.Ins.isInBlackList(playerId);
  }

  hasUnread(playerId: number): boolean {
    return this.partners.unreadPartnerIds.has(playerId);
  }

  markRead(playerId: number): void {
    if (this.partners.unreadPartnerIds.delete(playerId)) NoticeMgr.Ins.updateNotice(PRIVATE_NOTICE);
  }

  /** Sets the receiver of the private message that is being sent. */
  setPrivateReceiver(playerId: number): void {
    this.privateReceiver = playerId;
  }

  AddNewMsg(info: ChatInfo_Chat_S2C): void {
    const { channelType = Channel.Zero, broadcastId = 0 } = info;
    if (channelType === Channel.Zero) return;
    const isPrivate = channelType === Channel.EChatChannelTypePrivate;
    const entry = entryOf(info, this.privateReceiver);
    this.messagesOf(channelType).add(entry, this.maxRows * (isPrivate ? this.maxPrivatePlayerNum : 1));
    if (this.isHidden(info)) return;
    entry.isNew = true;
    this.recordPartner(entry);
    if (isPrivate && entry.type === ChatItemType.Other) {
      AudioMgr.Ins.playSound(AudioConfig.Message);
      this.partners.unreadPartnerIds.add(info.fromPlayer?.playerId ?? 0);
      NoticeMgr.Ins.updateNotice(PRIVATE_NOTICE);
    }
    const row = BroadcastLO.get(broadcastId);
    if (row && row.show !== Show.ChatChannel) {
      this.broadcastPopInfoQueue.push(entry);
      if (this.broadcastPopInfoQueue.length > MAX_WAITING_BROADCASTS) this.broadcastPopInfoQueue.shift();
      this.showBroadcastMsg();
    }
    this.dispatchEvent(ChatModuleEventType.NewMsg, entry);
  }

  showBroadcastMsg(): void {
    if (this.broadcastPopInfoQueue.length > 0) this.dispatchEvent(ChatModuleEventType.ShowBroadcastMsg);
  }

  /** Handles the answer to a request for messages. */
  handleMessageList(request: GetChatList_Chat_C2S, messages: readonly ChatInfo_Chat_S2C[]): void {
    const channelMessages = this.messagesOf(request.channelType ?? Channel.Zero);
    const entries = entriesOf(messages, this.privateReceiver);
    if (request.msgId) channelMessages.prependOlder(entries);
    else channelMessages.mergeNewest(entries);
    for (const entry of entries) if (!this.isHidden(entry.info)) this.recordPartner(entry);
    this.dispatchEvent(ChatModuleEventType.UpdateMessageList, request);
  }

  /** Removes a private chat that was deleted on the server. */
  removePrivateChat(playerId: number): void {
    this.messagesOf(Channel.EChatChannelTypePrivate).remove(({ partnerId }) => partnerId === playerId);
    this.partners.remove(playerId);
    NoticeMgr.Ins.updateNotice(PRIVATE_NOTICE);
    this.dispatchEvent(ChatModuleEventType.RemovePrivateTalk, playerId);
  }

  private messagesOf(channel: Channel): ChannelMessages {
    const channelMessages = this.messages.get(channel) ?? new ChannelMessages();
    this.messages.set(channel, channelMessages);
    return channelMessages;
  }

  private recordPartner({ partnerId, info: { fromPlayer, toPlayer, channelType, sendDt = 0 } }: ChatEntry): void {
    const baseInfo = [fromPlayer, toPlayer].find((player) => player?.playerId === partnerId);
    if (partnerId)
      this.partners.addOrUpdate(partnerId, baseInfo, sendDt, channelType === Channel.EChatChannelTypePrivate);
  }

  private isHidden({ fromPlayer }: ChatInfo_Chat_S2C): boolean {
    return this.isInServerBlackList(fromPlayer?.playerId ?? 0);
  }

  /** Loads all channels again after a reconnect, because messages aren't pushed while the connection is down. */
  private reloadChannels(): void {
    for (const channel of this.messages.keys()) this.fetch(channel);
  }

  /** Hides messages of blocked players and marks them as read. */
  private onBlackListChange(): void {
    for (const playerId of [...this.partners.unreadPartnerIds])
      if (this.isInServerBlackList(playerId)) this.markRead(playerId);
    for (const [channelType, { all }] of this.messages)
      if (all.length > 0) this.dispatchEvent(ChatModuleEventType.UpdateMessageList, { channelType });
  }
}

const isOwn = (baseInfo: BaseInfo_GameDef_S2C | undefined): boolean =>
  baseInfo?.playerId !== undefined && baseInfo.playerId === PlayerModule.Ins.playerInfo?.playerId;

/**
 * Creates the row of a message. If the server omits the receiver of the player's own private message, `defaultReceiver`
 * is used.
 */
function entryOf(info: ChatInfo_Chat_S2C, defaultReceiver: number): ChatEntry {
  const { channelType, fromPlayer, toPlayer } = info;
  const isSystem = channelType === Channel.EChatChannelTypeSystem || !fromPlayer;
  const type = isSystem ? ChatItemType.System : isOwn(fromPlayer) ? ChatItemType.Self : ChatItemType.Other;
  const receiver = channelType === Channel.EChatChannelTypePrivate ? (toPlayer?.playerId ?? defaultReceiver) : 0;
  const partnerId = isOwn(fromPlayer) ? receiver : (fromPlayer?.playerId ?? 0);
  return { info, textFlow: getTextFlow(info), type, partnerId };
}

/**
 * Creates the rows of several messages. Private messages without a receiver are assigned to the same chat as their
 * neighbours in the list.
 */
function entriesOf(messages: readonly ChatInfo_Chat_S2C[], defaultReceiver: number): ChatEntry[] {
  const firstReceived = messages.find(({ fromPlayer }) => fromPlayer && !isOwn(fromPlayer));
  let partnerId = firstReceived?.fromPlayer?.playerId ?? defaultReceiver;
  return messages.map((info) => {
    const entry = entryOf(info, partnerId);
    partnerId = entry.partnerId;
    return entry;
  });
}
