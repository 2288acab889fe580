import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { areFriends, befriend } from './friendships';

/**
 * Makes the player friends with the player who has the given id. The id 0 stands for any player who isn't a friend yet.
 */
registerTestCommand('addFriend', (player, id: number) => {
  const { world } = player;
  const other =
    id === 0 ? world.allPlayers.find((one) => one !== player && !areFriends(player, one)) : world.findPlayer(id);
  if (!other) return '所有人都已经是你的好友';
  if (other === player) return '这是你自己';
  befriend(player, other);
  return undefined;
});
