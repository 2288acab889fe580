import { ChannelToModule } from '#define/Chat';
import * as ChatProto from '#proxy/ChatProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { audienceOf } from '#sandbox/common/audiences';
import { countProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { ChatError } from '#sandbox/errors/chat';
import { isModuleOpen } from '../player/unlocks';
import { privateMessagesOf, removeConversation, sendPrivateMessage } from './privateMessages';
import { answerWorldMessage } from './robotChat';
import { sendChatMessage } from './sendChatMessage';
import { replaceControlCharacters, storedMessagesOf, toMessages } from './storedMessages';

const { EChatChannelType_Chat_Enum: Channel } = ChatProto;

/** Maximum number of messages in an answer. Older ones have to be requested. */
const PAGE_SIZE = 20;
/** Limit for the messages of a player: at most `lines` messages within `seconds` seconds. */
const RATE_LIMIT = { lines: 5, seconds: 10 };

handleRequests(ChatProto, {
  /**
   * Returns the messages of a channel. A closed channel returns no messages instead of an error, because clients
   * request the guild's messages before they know whether the player has a guild.
   */
  GetChatList({ player, world }, { channelType = Channel.Zero, msgId = 0 }) {
    if (channelType === Channel.EChatChannelTypePrivate)
      return { messages: toMessages(world, privateMessagesOf(player)) };
    const conversationKey = audienceOf(player, channelType)?.key;
    const messages = conversationKey === undefined ? [] : storedMessagesOf(world, conversationKey);
    const olderMessages = msgId ? messages.filter((line) => line.msgId < msgId) : messages;
    return { messages: toMessages(world, olderMessages.slice(-PAGE_SIZE)) };
  },

  SendMessage({ player, world }, { channelType = Channel.Zero, playerId = 0, content = '' }) {
    const isPrivate = channelType === Channel.EChatChannelTypePrivate;
    const audience = isPrivate ? undefined : audienceOf(player, channelType);
    const module = ChannelToModule[channelType];
    if (!module || (!isPrivate && !audience)) throw new RequestError(ChatError.ChannelClosed);
    if (!isModuleOpen(player, module)) throw new RequestError(ChatError.LevelTooLow);
    if (!replaceControlCharacters(content).trim()) throw new RequestError(ChatError.EmptyText);
    if (content.length > ChatProto.MAX_CHAT_LENGTH) throw new RequestError(ChatError.TextTooLong);
    checkRateLimit(player);
    if (audience) sendChatMessage(player, channelType, audience, content);
    else sendPrivateMessage(player, playerId, content);
    if (channelType === Channel.EChatChannelTypeWorld) answerWorldMessage(world);
    countProgress(player, TaskSubType.ChatTimes);
    return {};
  },

  RemoveChatList({ player }, { tPlayerId = 0 }) {
    if (!tPlayerId) throw new RequestError(ErrorCode.DamagedRequest);
    removeConversation(player, tPlayerId);
    return {};
  },
});

/** Times of each player's last messages. They aren't saved, because they only matter for a few seconds. */
const recentMessageTimes = new WeakMap<Player, number[]>();

function checkRateLimit(player: Player): void {
  const times = (recentMessageTimes.get(player) ?? []).filter((time) => time > player.now - RATE_LIMIT.seconds);
  if (times.length >= RATE_LIMIT.lines) throw new RequestError(ChatError.TooFast);
  recentMessageTimes.set(player, [...times, player.now]);
}
