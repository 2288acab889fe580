/*
 * Runs two pet requests, collecting pay and releasing a pet, for a player who already owns two
 * pets, and names the three module fields that serve as client data.
 */
import { HOUR } from '#define/Time';
import { befriend } from '#sandbox/features/friends/friendships';
import { assignPet } from '#sandbox/features/pets/masters';
import { testChanges } from '#test/harness/testChanges';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';

testChanges('pets', {
  prepare(player, other) {
    for (const pet of [other, player.world.findPlayer(1001)]) {
      befriend(player, pet);
      assignPet(player, pet);
    }
  },
  readClientData: () => {
    const { petInfos, master, timesInfo } = FriendPetModule.Ins;
    return { petInfos, master, timesInfo };
  },
  requests: {
    'the pay of all pets is collected': (harness) => {
      // Both pets were assigned in prepare, so three hours of work lie behind them when one
      // request names them both.
      harness.clock.step(3 * HOUR * 1000);
      FriendPetProxy.Ins.GetCurWorkRewardsRequest({ petIds: [harness.otherPlayer.id, 1001] });
    },
    'a pet is released': ({ otherPlayer }) => FriendPetProxy.Ins.ReleasePetRequest({ playerId: otherPlayer.id }),
  },
});
