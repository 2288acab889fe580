import type { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { Player } from '#sandbox/core/Player';

/** Those who hear a player in a channel. What was said there is kept under the key. */
export interface Audience {
  readonly key: string;
  readonly players: readonly Player[];
}

const audiences = new Map<Channel, (player: Player) => Audience | undefined>();

/** Whoever owns a channel says who hears a player in it, or that it is closed to him. */
export const audience = (channel: Channel, find: (player: Player) => Audience | undefined): void =>
  void audiences.set(channel, find);

export const audienceOf = (player: Player, channel: Channel): Audience | undefined => audiences.get(channel)?.(player);
