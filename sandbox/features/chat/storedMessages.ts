import type { MessageOut } from '#extension/socket/ProtoModule';
import type { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C } from '#proxy/ChatProto';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { type BaseInfo, baseInfoOf } from '../player/baseInfo';

export type Message = MessageOut<typeof ChatInfo_Chat_S2C>;

/** Stored data of a chat message. The players' base info is added on each request, so it is always current. */
export interface StoredMessage {
  readonly msgId: number;
  readonly channelType: Channel;
  readonly sendDt: number;
  /** Id of the sender. */
  readonly from?: number;
  /** Id of the receiver. */
  readonly to?: number;
  readonly content?: string;
  readonly broadcastId?: number;
  readonly values?: Message['values'];
}

/** Maximum number of messages kept per conversation. */
const MAX_STORED_MESSAGES = 50;

const messageCounter = worldState('chat', () => ({ lastLine: 0 }));
const conversations = records('talk', () => ({ lines: [] as readonly StoredMessage[] }));

/** Returns the messages of a channel or between two players, oldest first. */
export const storedMessagesOf = (world: World, conversationKey: string): readonly StoredMessage[] =>
  conversations.find(world, conversationKey)?.lines ?? [];

/** Replaces control characters with spaces. With line breaks, one message could push all others off the screen. */
export const replaceControlCharacters = (text: string): string => text.replace(/\p{Cc}/gu, ' ');

export function storeMessage(
  world: World,
  conversationKey: string,
  message: Omit<StoredMessage, 'msgId' | 'sendDt'>,
): StoredMessage {
  const content = message.content && replaceControlCharacters(message.content);
  const storedMessage = { ...message, content, msgId: ++messageCounter(world).lastLine, sendDt: world.now };
  conversations.put(world, conversationKey, {
    lines: [...storedMessagesOf(world, conversationKey), storedMessage].slice(-MAX_STORED_MESSAGES),
  });
  return storedMessage;
}

/** Converts messages for the client. All messages of a player share the same base info. */
export function toMessages(world: World, messages: readonly StoredMessage[]): Message[] {
  const baseInfos = new Map<number, BaseInfo>();
  const findBaseInfo = (id: number | undefined): BaseInfo | undefined => {
    if (id !== undefined && !baseInfos.has(id)) baseInfos.set(id, baseInfoOf(world.findPlayer(id)));
    return baseInfos.get(id ?? 0);
  };
  return messages.map(({ from, to, ...message }) => ({
    ...message,
    fromPlayer: findBaseInfo(from),
    toPlayer: findBaseInfo(to),
  }));
}

/** Returns the key of the conversation between two players. It is the same for both. */
export const privateConversationKey = (player: Player, partner: number): string =>
  `private-${Math.min(player.id, partner)}-${Math.max(player.id, partner)}`;
