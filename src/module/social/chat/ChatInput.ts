import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr, UnlockMgrEventType } from '#core/unlock/UnlockMgr';
import { ChannelToModule } from '#define/Chat';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import {
  EChatChannelType_Chat_Enum as Channel,
  EChatSendCheckType_Chat_Enum as Check,
  MAX_CHAT_LENGTH,
} from '#proxy/ChatProto';
import { PlayerModule } from '../../player/PlayerModule';
import type { ChatEmojiItemVo } from './ChatEmojiItem';
import { ChatModule } from './ChatModule';
import { ChatProxy } from './ChatProxy';
import { EMOJI_COUNT, padToThreeDigits } from './chatText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChatInput: ChatInput;
  }
}

/** A channel or private chat, with the text that the player has typed but not sent. */
interface Conversation {
  readonly channel: Channel;
  /** Id of the other player in a private chat; 0 if none is chosen, and in all other channels. */
  readonly partner: number;
  draft: string;
}

const EMOJI = Array.from(
  { length: EMOJI_COUNT },
  (_, i): ChatEmojiItemVo => ({ emojiNumber: padToThreeDigits(i + 1) }),
);

/** Text field of a chat, with a send button and a list of emoji. */
@RefClass
export class ChatInput extends BaseComponent {
  editBox_input: EditBox | null = null;
  btn_send: GameButton | null = null;
  btn_emoji: GameButton | null = null;
  /** Contains the list of emoji. A tap beside the emoji closes the list. */
  img_emoji_bg: GameButton | null = null;
  sl_emoji: ScrollerListComponent | null = null;
  /** Minimum number of seconds between two messages. */
  SendCDTime = 0;

  private currentConversation: Conversation = { channel: Channel.Zero, partner: 0, draft: '' };
  private readonly conversations: Conversation[] = [];
  private defaultPlaceholder = '';
  private lastSentTime = 0;

  override onLoad(): void {
    this.defaultPlaceholder = this.editBox_input!.placeholder;
    this.editBox_input!.maxLength = MAX_CHAT_LENGTH;
  }

  override onEnable(): void {
    this.listen(this.btn_send!, BtnEventType.OnTouchTap, this.send);
    this.listen(this.editBox_input!.node, EditEvent.Return, this.send);
    this.listen(this.btn_emoji!, BtnEventType.OnTouchTap, this.toggleEmoji);
    this.listen(this.img_emoji_bg!, BtnEventType.OnTouchTap, this.toggleEmoji);
    this.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, this.updatePlaceholder);
    const onEmojiTap = (_event: BtnEventType, _index: number, entry: unknown) =>
      this.appendEmoji(`/${(entry as ChatEmojiItemVo).emojiNumber}`);
    this.sl_emoji!.addItemTouchEvent(onEmojiTap);
    this.addCleanup(() => this.sl_emoji!.removeItemTouchEvent(onEmojiTap));
    this.img_emoji_bg!.node.active = false;
  }

  /**
   * Sets the channel or private chat that receives the next messages. Restores the text that the player has entered
   * there but not sent.
   */
  setRecipient(channel: Channel, partner = 0): void {
    this.currentConversation.draft = this.editBox_input!.string;
    this.currentConversation = this.conversationWith(channel, partner);
    this.editBox_input!.string = this.currentConversation.draft;
    this.updatePlaceholder();
  }

  private conversationWith(channel: Channel, partner: number): Conversation {
    const existing = this.conversations.find(
      (conversation) => conversation.channel === channel && conversation.partner === partner,
    );
    if (existing) return existing;
    const newConversation = { channel, partner, draft: '' };
    this.conversations.push(newConversation);
    return newConversation;
  }

  private draftOf(conversation: Conversation): string {
    return conversation === this.currentConversation ? this.editBox_input!.string : conversation.draft;
  }

  private setDraft(conversation: Conversation, text: string): void {
    if (conversation === this.currentConversation) this.editBox_input!.string = text;
    else conversation.draft = text;
  }

  /** If the player can't write in the channel yet, the empty field says when it unlocks. */
  private updatePlaceholder(): void {
    const { allow, ext } = UnlockMgr.Ins.checkPass(ChannelToModule[this.currentConversation.channel]);
    this.editBox_input!.placeholder = allow ? this.defaultPlaceholder : ext.tips.replace('开启', '可以发言');
  }

  private toggleEmoji(): void {
    const { node } = this.img_emoji_bg!;
    node.active = !node.active;
    if (node.active) this.sl_emoji!.dataProvider = EMOJI;
  }

  private appendEmoji(code: string): void {
    const input = this.editBox_input!;
    if (input.string.length + code.length <= MAX_CHAT_LENGTH) input.string += code;
  }

  private send(): void {
    const { SendCDTime, lastSentTime, currentConversation: conversation } = this;
    // Sends nothing while the host is still checking the last message. The send button is locked meanwhile, but the
    // keyboard's Return key isn't.
    if (this.btn_send!.isBusy) return;
    const text = this.editBox_input!.string;
    const secondsLeft = lastSentTime + SendCDTime - GameMgr.Ins.serverTime;
    if (!UnlockMgr.Ins.checkPass(ChannelToModule[conversation.channel], true).allow) return;
    if (SendCDTime && lastSentTime && secondsLeft >= 0)
      PopMgr.Ins.showReason(`口舌干燥的，请休息${Math.ceil(secondsLeft)}秒`);
    else if (!text.trim()) PopMgr.Ins.showReason(SendCDTime ? '不能发送空消息' : '请输入内容');
    else {
      const unlockButton = this.btn_send!.lock();
      this.addCleanup(unlockButton);
      PlayerModule.Ins.checkTextVaild(
        text,
        () => this.sendUnchecked(text, conversation),
        PerformType.CheckTextValid,
        unlockButton,
      );
    }
  }

  /** Sends a message without further checks. */
  sendUnchecked(content: string, conversation = this.currentConversation): void {
    const { channel: channelType, partner: playerId } = conversation;
    const isCompact = this.SendCDTime > 0;
    const message = {
      channelType,
      playerId,
      content,
      checkType: isCompact ? Check.Length : Check.LevelAndLength,
      ...(isCompact && { moduleId: ChannelToModule[channelType], params: '', teamId: 0 }),
    };
    // Restores the text if the request fails, unless the player has already entered a new text.
    const restoreText = (failure?: RequestFailure) => {
      if (failure && !this.draftOf(conversation)) this.setDraft(conversation, content);
    };
    if (playerId) ChatModule.Ins.setPrivateReceiver(playerId);
    ChatProxy.Ins.SendMessageRequest(message, [], restoreText);
    this.setDraft(conversation, '');
    this.lastSentTime = GameMgr.Ins.serverTime;
  }
}
