import { HOUR } from '#define/Time';
import * as Pets from '#proxy/FriendPetProto';
import { FriendPetWorkEndReason_Friend_Enum as Reason } from '#proxy/FriendProto';
import { calculateWorkEarnings, canInteractAgain, findCatcherObstacle } from '#rules/friend/petCount';
import { powerOf } from '#sandbox/features/friends/power';
import { candidatesOf } from '#sandbox/features/pets/candidates';
import { dailyAttemptsOf } from '#sandbox/features/pets/dailyAttempts';
import { toCatcher } from '#sandbox/features/pets/fights';
import { sendHome } from '#sandbox/features/pets/masters';
import { petStayOf, petsOf, stayEndOf } from '#sandbox/features/pets/petStays';
import { finishedWorkOf } from '#sandbox/features/pets/work';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Id of a treat that any master can give. */
const CAKE_ID = 1;

/** Collects the rewards of pets, catches new ones for the free places, and gives each pet a treat. */
export function managePets({ player, ask }: SimulatedPlayer): void {
  // The time was changed without running scheduled jobs, so pets whose stay has ended are sent home here.
  for (const pet of petsOf(player)) if (stayEndOf(petStayOf(pet)!) <= player.now) sendHome(pet, Reason.WorkEnd);
  const workingPets = petsOf(player).filter((pet) => calculateWorkEarnings(petStayOf(pet)!, player.now) > 0);
  if (workingPets.length) ask(Pets.GetCurWorkRewards_FriendPet_C2S, { petIds: workingPets.map(({ id }) => id) });
  const uuids = finishedWorkOf(player).map(({ uuid }) => uuid);
  if (uuids.length) ask(Pets.GetWorkRewards_FriendPet_C2S, { uuids });
  while (!findCatcherObstacle(toCatcher(player))) {
    ask(Pets.SelectPetList_FriendPet_C2S, {});
    const [{ playerInfo, masterInfo }] = candidatesOf(player);
    ask(Pets.CatchPet_FriendPet_C2S, { playerId: playerInfo.playerId, masterId: masterInfo?.playerId });
  }
  for (const { id } of petsOf(player)) {
    const canInteract = canInteractAgain(petStayOf(player.world.findPlayer(id))?.masterPlayedDt, player.now);
    if (canInteract && dailyAttemptsOf(player).interactTimes > 0)
      ask(Pets.Interact_FriendPet_C2S, { playerId: id, id: CAKE_ID });
  }
}

/** Hours between the three visits of a day. The last visit takes place at the present time. */
const HOURS_BETWEEN_VISITS = [5, 6] as const;
/**
 * Number of cookies from friends that the player uses for catching pets. The other cookies are used for capturing cans.
 */
const EXTRA_COOKIES = 8;

export default (newcomer: SimulatedPlayer): void => {
  powerOf(newcomer.player).power += EXTRA_COOKIES;
  newcomer.wait(-HOUR * (HOURS_BETWEEN_VISITS[0] + HOURS_BETWEEN_VISITS[1]));
  managePets(newcomer);
  for (const hours of HOURS_BETWEEN_VISITS) {
    newcomer.wait(hours * HOUR);
    managePets(newcomer);
  }
};
