import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { registerAudience } from '#sandbox/common/audiences';
import { serverOf } from '../player/playerInfo';

/** Key of the messages in the world channel. */
export const WORLD = 'world';

registerAudience(Channel.EChatChannelTypeWorld, ({ world }) => ({ key: WORLD, players: world.onlinePlayers }));
registerAudience(Channel.SameServer, (player) => {
  const server = serverOf(player);
  return { key: `server-${server}`, players: player.world.onlinePlayers.filter((each) => serverOf(each) === server) };
});
