import { HOUR } from '#define/Time';
import * as Pets from '#proxy/FriendPetProto';
import { FriendPetWorkEndReason_Friend_Enum as Reason } from '#proxy/FriendProto';
import { canInteractAgain, catcherTrouble, workEarnings } from '#rules/friend/pets';
import { powerOf } from '#sandbox/features/friends/power';
import { candidatesOf } from '#sandbox/features/pets/candidates';
import { catcherOf } from '#sandbox/features/pets/fights';
import { sendHome } from '#sandbox/features/pets/masters';
import { endOf, petsOf, stayOf } from '#sandbox/features/pets/stays';
import { todayOf } from '#sandbox/features/pets/today';
import { finishedOf } from '#sandbox/features/pets/work';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Id of a treat that any master can give. */
const CAKE_ID = 1;

/** Collects the rewards of pets, catches new ones for the free places, and gives each pet a treat. */
export function lookAfterPets({ player, ask }: SimulatedPlayer): void {
  // The time was changed without running scheduled jobs, so pets whose stay has ended are sent home here.
  for (const pet of petsOf(player)) if (endOf(stayOf(pet)!) <= player.now) sendHome(pet, Reason.WorkEnd);
  const workingPets = petsOf(player).filter((pet) => workEarnings(stayOf(pet)!, player.now) > 0);
  if (workingPets.length) ask(Pets.GetCurWorkRewards_FriendPet_C2S, { petIds: workingPets.map(({ id }) => id) });
  const uuids = finishedOf(player).map(({ uuid }) => uuid);
  if (uuids.length) ask(Pets.GetWorkRewards_FriendPet_C2S, { uuids });
  while (!catcherTrouble(catcherOf(player))) {
    ask(Pets.SelectPetList_FriendPet_C2S, {});
    const [{ playerInfo, masterInfo }] = candidatesOf(player);
    ask(Pets.CatchPet_FriendPet_C2S, { playerId: playerInfo.playerId, masterId: masterInfo?.playerId });
  }
  for (const { id } of petsOf(player)) {
    const canInteract = canInteractAgain(stayOf(player.world.findPlayer(id))?.masterPlayedDt, player.now);
    if (canInteract && todayOf(player).interactTimes > 0)
      ask(Pets.Interact_FriendPet_C2S, { playerId: id, id: CAKE_ID });
  }
}

/** Hours between the visits of a day. The last visit is at the present time. */
const HOURS_BETWEEN_VISITS = [5, 6] as const;
/** Cookies from friends that are left for catching pets. Capturing cans uses the others. */
const EXTRA_COOKIES = 8;

export default (newcomer: SimulatedPlayer): void => {
  powerOf(newcomer.player).power += EXTRA_COOKIES;
  newcomer.wait(-HOUR * (HOURS_BETWEEN_VISITS[0] + HOURS_BETWEEN_VISITS[1]));
  lookAfterPets(newcomer);
  for (const hours of HOURS_BETWEEN_VISITS) {
    newcomer.wait(hours * HOUR);
    lookAfterPets(newcomer);
  }
};
