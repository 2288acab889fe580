import type { MixedListComponent } from '#component/list/MixedListComponent';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C } from '#proxy/ChatProto';
import { type ChatEntry, ChatItemType } from './ChatEntry';
import { ChatModule, ChatModuleEventType } from './ChatModule';
import { getTimeStr } from './chatTimes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatMessageList: ChatMessageList;
  }
}

const ROW_KINDS: Readonly<Record<ChatItemType, string>> = {
  [ChatItemType.Other]: 'gp_other',
  [ChatItemType.Self]: 'gp_self',
  [ChatItemType.System]: 'gp_system',
  [ChatItemType.Time]: 'gp_time',
};

/** Height of the wall's picture, which repeats. */
const TILE_HEIGHT = 540;
/** Distance in pixels that the list must be pulled down to request older messages. */
const PULL_DISTANCE = 60;
/** Maximum distance in pixels that counts as being at the end of the list. */
const END_TOLERANCE = 10;

/** Messages of a channel or private chat, the newest at the bottom. */
@RefClass
export class ChatMessageList extends BaseComponent {
  list: MixedListComponent | null = null;
  /** Background that scrolls with the messages. */
  wall: Node | null = null;
  /** Shown above the first message while the list is pulled down. */
  refresh_tip_lb: Node | null = null;
  /** Shown if a new message arrives while the player reads older ones. A tap scrolls to it. */
  new_msg_tip: GameButton | null = null;
  /** Whether the list contains rows with day and time. */
  hasTimes = false;

  private channel = Channel.Zero;
  private partner = 0;
  private rows: ChatEntry[] = [];
  private isPulled = false;

  private get scrollView() {
    return this.list!.scrollerView!;
  }

  override onLoad(): void {
    this.list!.kindOf = (entry) => ROW_KINDS[(entry as ChatEntry).type];
  }

  override onEnable(): void {
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.onNewMsgReceive);
    this.listen(ChatModule.Ins, ChatModuleEventType.UpdateMessageList, this.onMsgListUpdate);
    this.listen(this.scrollView.node, ScrollEvent.Scrolling, this.onScrolling);
    this.listen(this.new_msg_tip!, BtnEventType.OnTouchTap, () => this.scrollView.scrollToBottom(0.2));
    if (this.channel) this.refresh();
  }

  /** Shows a channel or private chat. Requests its messages if none are known. */
  show(channel: Channel, partner = 0): void {
    Object.assign(this, { channel, partner });
    this.refresh();
    if (this.rows.length === 0) ChatModule.Ins.fetch(channel);
  }

  private refresh(): void {
    this.rows = [];
    for (const entry of ChatModule.Ins.getDataProvider(this.channel, this.partner)) this.addRows(entry);
    this.new_msg_tip!.node.active = false;
    this.updateList();
  }

  private updateList(): void {
    this.list!.dataProvider = [...this.rows];
    if (this.partner) ChatModule.Ins.markRead(this.partner);
  }

  private addRows(entry: ChatEntry): void {
    const { rows, hasTimes } = this;
    const now = TimerManager.Ins.getServerTime();
    const timeTextOf = ({ info }: ChatEntry): string => getTimeStr(info.sendDt ?? 0, now);
    const previousRow = rows.at(-1);
    if (hasTimes && (!previousRow || timeTextOf(previousRow) !== timeTextOf(entry)))
      rows.push({ info: new ChatInfo_Chat_S2C(), textFlow: timeTextOf(entry), type: ChatItemType.Time, partnerId: 0 });
    rows.push(entry);
  }

  private onNewMsgReceive(_event: ChatModuleEventType, [entry]: [ChatEntry]): void {
    const { rows, channel, partner, scrollView } = this;
    if (!ChatModule.Ins.isVisibleIn(entry, channel, partner)) return;
    const { length: oldLength } = rows;
    this.addRows(entry);
    // Removes as many old rows as were added. A message can add two rows: one with the time and one with the text.
    if (oldLength >= ChatModule.Ins.maxRows) rows.splice(0, rows.length - oldLength);
    if (scrollView.getScrollOffset().y < scrollView.getMaxScrollOffset().y - END_TOLERANCE)
      this.new_msg_tip!.node.active = true;
    this.updateList();
  }

  private onMsgListUpdate(_event: ChatModuleEventType, [{ channelType }]: [{ channelType?: Channel }]): void {
    if (channelType === this.channel) this.refresh();
  }

  private onScrolling(): void {
    const { y } = this.scrollView.getScrollOffset();
    this.wall!.y = this.wall!.parent!.height / 2 + (((y % TILE_HEIGHT) + TILE_HEIGHT) % TILE_HEIGHT);
    this.refresh_tip_lb!.active = y < -END_TOLERANCE;
    if (y >= this.scrollView.getMaxScrollOffset().y - END_TOLERANCE) this.new_msg_tip!.node.active = false;
    const isPulled = y < -PULL_DISTANCE;
    const oldestMessage = this.rows.find(({ info }) => info.msgId);
    if (isPulled && !this.isPulled) ChatModule.Ins.fetch(this.channel, oldestMessage?.info.msgId);
    this.isPulled = isPulled;
  }
}
