/*
 * Stores a message under the audience's key and then pushes it to the audience's players. Storing
 * comes first because `storeMessage` assigns id and time and replaces control characters, so
 * clients receive the stored text.
 */
import { type EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C } from '#proxy/ChatProto';
import type { Audience } from '#sandbox/common/audiences';
import type { Player } from '#sandbox/core/Player';
import { type Message, storeMessage, toMessages } from './storedMessages';

/** Sends a message to all players in the channel, including the sender. */
export function sendChatMessage(
  { id, world }: Player,
  channelType: Channel,
  { key, players }: Audience,
  content: string,
  links?: Message['values'],
): void {
  const [message] = toMessages(world, [storeMessage(world, key, { channelType, from: id, content, values: links })]);
  world.push(players, NewMessageP_Chat_S2C, { message });
}
