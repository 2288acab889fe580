import * as LoginProto from '#proxy/LoginProto';
import { ErrorCode, Refusal } from '../ErrorCode';
import { feature } from '../Feature';
import { startingEntities } from '../newPlayer';
import { grant } from '../trade';
import { profile } from './playerInfo';

/** The login server's part: from an account to a role with a session key. */
feature(LoginProto, {
  Login({ server, world }, { username = '', serverId = 0, clientPasswd, token }) {
    const { accounts } = world;
    if (!username || !server.isAccount(username, token, clientPasswd)) throw new Refusal(ErrorCode.WrongPassword);
    const known = accounts.find(serverId, username);
    const player = world.findPlayer(known ?? accounts.add(serverId, username));
    if (!known) grant(player, startingEntities());
    const role = { sessionkey: accounts.giveSessionKey(player.id), playerId: player.id, name: profile(player).name };
    return { newRole: !known, role };
  },
});
