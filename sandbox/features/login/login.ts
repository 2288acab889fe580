import * as LoginProto from '#proxy/LoginProto';
import { ErrorCode, Refusal } from '../../ErrorCode';
import { feature } from '../../Feature';
import { startingEntities } from '../../newPlayer';
import type { Player } from '../../Player';
import { grant } from '../../trade';
import type { World } from '../../World';
import { heroesOf, lineUp } from '../heroes/roster';
import { profile } from '../player/playerInfo';

/** The login server's part: from an account to a role with a session key. */
feature(LoginProto, {
  Login({ server, world }, { username = '', serverId = 0, clientPasswd, token }) {
    const { accounts } = world;
    if (!username || !server.isAccount(username, token, clientPasswd)) throw new Refusal(ErrorCode.WrongPassword);
    const newRole = accounts.find(serverId, username) === undefined;
    const player = openAccount(world, serverId, username);
    const role = { sessionkey: accounts.giveSessionKey(player.id), playerId: player.id, name: profile(player).name };
    return { newRole, role };
  },
});

/** The account's player on the server, who is made when there is none. */
export function openAccount(world: World, serverId: number, username: string): Player {
  const known = world.accounts.find(serverId, username);
  const player = world.findPlayer(known ?? world.accounts.add(serverId, username));
  if (known) return player;
  grant(player, startingEntities());
  lineUp(heroesOf(player));
  return player;
}
