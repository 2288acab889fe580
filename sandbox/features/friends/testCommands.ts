import { testCommand } from '#sandbox/common/testCommand';
import { befriend } from './friendships';

testCommand('addFriend', (player, id: number) => {
  const other = player.world.findPlayer(id);
  if (other === player) return '这是你自己';
  befriend(player, other);
  return undefined;
});
