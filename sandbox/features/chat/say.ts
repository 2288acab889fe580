/*
 * Stores a chat line under the audience's key and then pushes it to the audience's players. The
 * pushed message is built from the line that `addLine` returns, so storing has to come first.
 */
import { type EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C } from '#proxy/ChatProto';
import type { Audience } from '#sandbox/common/audiences';
import type { Player } from '#sandbox/core/Player';
import { addLine, type Message, toMessages } from './lines';

/** Sends a message to all players in the channel, including the sender. */
export function say(
  { id, world }: Player,
  channelType: Channel,
  { key, players }: Audience,
  content: string,
  links?: Message['values'],
): void {
  const [message] = toMessages(world, [addLine(world, key, { channelType, from: id, content, values: links })]);
  world.push(players, NewMessageP_Chat_S2C, { message });
}
