import type { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { Player } from '#sandbox/core/Player';

/** Players who receive the chat messages of a channel. The messages are stored under `key`. */
export interface Audience {
  readonly key: string;
  readonly players: readonly Player[];
}

const audiences = new Map<Channel, (player: Player) => Audience | undefined>();

/**
 * Registers who receives a player's messages in a channel. `find` returns undefined if the channel is closed to the
 * player.
 */
export const registerAudience = (channel: Channel, find: (player: Player) => Audience | undefined): void =>
  void audiences.set(channel, find);

export const audienceOf = (player: Player, channel: Channel): Audience | undefined => audiences.get(channel)?.(player);
