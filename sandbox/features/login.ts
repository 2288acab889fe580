import * as LoginProto from '#proxy/LoginProto';
import { ErrorCode, Refusal } from '../ErrorCode';
import { feature } from '../Feature';
import { startingEntities } from '../newPlayer';
import { grant } from '../trade';
import { profile } from './playerInfo';

/** The login server's part: from an account to a role with a session key. */
export const login = feature(LoginProto, {
  Login({ server }, { username = '', serverId = 0, clientPasswd, token }) {
    const { accounts } = server;
    if (!username || !server.isAccount(username, token, clientPasswd)) throw new Refusal(ErrorCode.WrongPassword);
    const known = accounts.find(serverId, username);
    const player = server.openPlayer(known ?? accounts.add(serverId, username));
    if (!known) {
      grant(player, startingEntities());
      player.save();
    }
    const role = { sessionkey: accounts.giveSessionKey(player.id), playerId: player.id, name: profile(player).name };
    return { newRole: !known, role };
  },
});
