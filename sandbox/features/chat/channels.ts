/*
 * Registers who receives a message in the world and same-server channels, and the key that each
 * conversation is stored under.
 */
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { registerAudience } from '#sandbox/common/audiences';
import { serverNumberOf } from '../player/toPlayerInfo';

/** Key of the messages in the world channel. */
export const WORLD_CHAT_KEY = 'world';

registerAudience(Channel.EChatChannelTypeWorld, ({ world }) => ({ key: WORLD_CHAT_KEY, players: world.onlinePlayers }));
// Players of server 1 share the key `server-1`, so their history stays apart from server 2's.
registerAudience(Channel.SameServer, (player) => {
  const server = serverNumberOf(player);
  return {
    key: `server-${server}`,
    players: player.world.onlinePlayers.filter((each) => serverNumberOf(each) === server),
  };
});
