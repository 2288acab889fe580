import type { MessageOut } from '#extension/socket/ProtoModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type RevengeInfo_FriendPet_S2C, WorkEndP_FriendPet_S2C } from '#proxy/FriendPetProto';
import {
  type FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { calculateWorkEarnings, MAX_WORK_TIME, petWorkPay } from '#rules/friend/petCount';
import { grant, type Reward, toEntityRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { PetError } from '#sandbox/errors/friendPet';
import { baseInfoOf } from '../player/baseInfo';
import { campaignStageOf, masterOf, type PetStay, petStayOf } from './petStays';

/** Finished work of a pet for a master, as stored for one of these two players. */
export interface FinishedWork {
  readonly uuid: string;
  /** Role of the player for whom the entry is stored. */
  readonly identity: Role;
  readonly otherId: number;
  readonly startDt: number;
  readonly endDt: number;
  readonly reason: Reason;
  /** Amount of food that is paid for the work. */
  readonly pay: number;
}

const workStateOf = playerState('petWork', () => ({ finished: [] as FinishedWork[], last: 0 }));

const toWorkMessage = ({ world }: Player, { otherId, pay, ...work }: FinishedWork) => ({
  ...work,
  baseInfo: baseInfoOf(world.findPlayer(otherId), Module.FriendPet),
  rewards: pay ? toEntityRecords([petWorkPay(pay)]) : [],
});

/** Finished work that hasn't been paid yet, oldest first. */
export const finishedWorkOf = (player: Player) =>
  workStateOf(player).finished.map((work) => toWorkMessage(player, work));

/**
 * Computes the pay for the time since the last payment. The master gets this amount now, and the pet gets the same
 * amount when it goes home.
 */
function settlePay(pet: Player, stay: PetStay, now: number): number {
  const num = calculateWorkEarnings(stay, now);
  Object.assign(stay, {
    lGotRewardDt: now,
    stage: campaignStageOf(pet),
    given: stay.given + num,
    earned: stay.earned + num,
  });
  return num;
}

/**
 * Computes the pay that is still due when a pet leaves its master. Pets stop working if their master doesn't collect
 * the pay in time. Masters that are robots never collect it, so their pets are paid as if they had never stopped.
 */
export function settleFinalPay(pet: Player, stay: PetStay): number {
  const { isRobot } = pet.world.findPlayer(stay.masterId);
  while (isRobot && stay.lGotRewardDt + MAX_WORK_TIME < pet.now)
    settlePay(pet, stay, stay.lGotRewardDt + MAX_WORK_TIME);
  return settlePay(pet, stay, pet.now);
}

/**
 * Pays the master for the work of the given pets, which then continue to work. Pets that have already left the master
 * are skipped.
 */
export function collectPetPay(master: Player, pets: readonly Player[]): Reward {
  const stays = pets.flatMap((pet) => (masterOf(pet) === master ? (petStayOf(pet) ?? []) : []));
  if (!stays.length) throw new RequestError(PetError.NoPet);
  const totalPay = stays.reduce(
    (total, stay) => total + settlePay(master.world.findPlayer(stay.petId), stay, master.now),
    0,
  );
  if (!totalPay) throw new RequestError(PetError.NothingEarned);
  return grant(master, [petWorkPay(totalPay)]);
}

/** Pushes finished work to a player, and keeps the pay until it is collected. */
export function addFinishedWork(
  player: Player,
  work: Omit<FinishedWork, 'uuid' | 'endDt'>,
  grabbed?: MessageOut<typeof RevengeInfo_FriendPet_S2C>,
): void {
  if (player.isRobot) return;
  const ownState = workStateOf(player);
  const finished = { ...work, uuid: `${++ownState.last}`, endDt: player.now };
  player.push(WorkEndP_FriendPet_S2C, { workInfo: toWorkMessage(player, finished), grabbed });
  if (work.pay) ownState.finished = [...ownState.finished, finished];
  if (!player.client) ownState.finished = mergePetWork(ownState.finished);
}

/**
 * Merges all finished work that the player did as a pet into one entry, because a player who is offline for days can be
 * caught many times.
 */
function mergePetWork(finished: readonly FinishedWork[]): FinishedWork[] {
  const ownState = finished.filter(({ identity }) => identity === Role.Pet);
  const last = ownState.at(-1);
  if (!last || ownState.length === 1) return [...finished];
  const pay = ownState.reduce((totalPay, work) => totalPay + work.pay, 0);
  return [...finished.filter((work) => !ownState.includes(work)), { ...last, startDt: ownState[0].startDt, pay }];
}

/** Pays the player for finished work. Each entry is paid only once. */
export function claimFinishedWork(player: Player, uuids: readonly string[]): Reward {
  const ownState = workStateOf(player);
  const claimedWork = ownState.finished.filter(({ uuid }) => uuids.includes(uuid));
  if (!claimedWork.length) throw new RequestError(PetError.NoSuchWork);
  ownState.finished = ownState.finished.filter((work) => !claimedWork.includes(work));
  return grant(player, [petWorkPay(claimedWork.reduce((totalPay, { pay }) => totalPay + pay, 0))]);
}
