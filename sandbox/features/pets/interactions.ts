import { drawByWeight } from '#config/drawByWeight';
import { FriendPetInteractLO } from '#config/tables/friend';
import { MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { FriendPetRecordType_Friend_Enum as Kind, FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { canInteractAgain, petWorkPay } from '#rules/friend/petCount';
import { pickRandom } from '#sandbox/common/pickRandom';
import { countProgress } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { PetError } from '#sandbox/errors/friendPet';
import { foodIncomeOf } from '../campaign/pot';
import { useAttempt } from './dailyAttempts';
import { recordPetEvent } from './petRecords';
import { masterOf, type PetStay, petStayOf } from './petStays';
import { publishInteraction } from './publishedInteractions';

/** Probability of one extra reward for an interaction, in addition to the guaranteed rewards. */
const EXTRA_REWARD_PROBABILITY = 0.02;

/** A pet and its master during an interaction. */
interface MasterAndPet {
  readonly stay: PetStay;
  /** Role of the player who starts the interaction. */
  readonly role: Role;
  readonly master: Player;
  readonly pet: Player;
}

/**
 * Returns who is the pet and who is the master, or undefined if the players don't have these roles. `role` is the role
 * of `player`. It must be given, because two players can be each other's pets.
 */
function pairOf(player: Player, partner: Player, role: Role): MasterAndPet | undefined {
  const [master, pet] = role === Role.Master ? [player, partner] : [partner, player];
  const stay = masterOf(pet) === master && petStayOf(pet);
  return stay ? { stay, role, master, pet } : undefined;
}

/** Lets the player interact with one of their pets or with their master. Returns the reward. */
export function interact(player: Player, partner: Player, id: number): Reward {
  const row = FriendPetInteractLO.get(id);
  const pair = row?.action ? pairOf(player, partner, row.type) : undefined;
  if (!pair) {
    const arePetAndMaster = [Role.Master, Role.Pet].some((role) => pairOf(player, partner, role));
    throw new RequestError(arePetAndMaster ? PetError.OtherRole : PetError.NoPet);
  }
  if (!canInteractAgain(lastInteractionTime(pair), player.now)) throw new RequestError(PetError.TooEarly);
  useAttempt(player, 'interactTimes', PetError.NoInteraction);
  countProgress(player, TaskSubType.FriendInteractTimes);
  recordInteraction(pair, id);
  return grant(player, drawInteractionRewards(player, id));
}

const lastInteractionTime = ({ stay, role }: MasterAndPet) =>
  role === Role.Master ? stay.masterPlayedDt : stay.petPlayedDt;

/** Adds the interaction to the records of both players, and publishes it. */
function recordInteraction({ stay, role, master, pet }: MasterAndPet, id: number): void {
  stay[role === Role.Master ? 'masterPlayedDt' : 'petPlayedDt'] = pet.now;
  recordPetEvent(pet.world, { type: Kind.Interact, id, pet: pet.id, master: master.id });
  publishInteraction(role === Role.Master ? master : pet, { id, pet: pet.id, master: master.id });
}

/** Simulates an interaction that a robot starts. Does nothing if the two players are no longer pet and master. */
export function simulateInteraction(player: Player, partner: Player, role: Role, randomValue: number): void {
  const pair = pairOf(player, partner, role);
  const rows = FriendPetInteractLO.store.getValues().filter(({ type, action }) => type === role && action);
  const row = drawByWeight(rows, ({ weight }) => weight, randomValue);
  if (pair && row) recordInteraction(pair, row.id);
}

/**
 * Draws the rewards for an interaction. The table states amounts of food in minutes: the player gets as much food as
 * their pot makes in that time.
 */
function drawInteractionRewards(player: Player, id: number): EntityTriple[] {
  const [guaranteedRewards = [], ...extraPools] = Json.parseOnce(FriendPetInteractLO.get(id)?.poolRewards) ?? [];
  const extraRewards = Math.random() < EXTRA_REWARD_PROBABILITY ? extraPools.flat() : [];
  const drawnRewards = extraRewards.length ? [pickRandom(extraRewards)] : [];
  const [type, code] = petWorkPay(0);
  return [...guaranteedRewards, ...drawnRewards].flatMap(([entityType, entityCode, num]): EntityTriple[] => {
    return entityType === type && entityCode === code
      ? foodIncomeOf(player, num * MINUTE)
      : [[entityType, entityCode, num]];
  });
}
