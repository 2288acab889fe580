import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MasterChangeP_FriendPet_S2C } from '#proxy/FriendPetProto';
import {
  FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { CAPTURE_PROTECTION_TIME } from '#rules/friend/petCount';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { PetError } from '#sandbox/errors/friendPet';
import { onBlock } from '../mail';
import { baseInfoOf } from '../player/baseInfo';
import { petEventsBetween } from './petRecords';
import { endStay, masterOf, movePetTo, type PetStay, petStayOf, stayEndOf } from './petStays';
import { addFinishedWork, settleFinalPay } from './work';

/**
 * Cases in which another player took a pet away from this player, newest first. `isNew` is true until this player has
 * viewed the newest case.
 */
const takenPetState = playerState('petGrabs', () => ({ list: [] as TakenPet[], isNew: false }));

interface TakenPet {
  readonly by: number;
  readonly pet: number;
  readonly dt: number;
}

const MAX_TAKEN_PETS = 10;

function recordTakenPet(master: Player, taker: Player, pet: Player) {
  if (master.isRobot) return undefined;
  const ownState = takenPetState(master);
  const takenPet = { by: taker.id, pet: pet.id, dt: master.now };
  Object.assign(ownState, { list: [takenPet, ...ownState.list.slice(0, MAX_TAKEN_PETS - 1)], isNew: true });
  return toRevengeRecord(master.world, takenPet);
}

const toRevengeRecord = (world: World, { by: taker, pet, dt }: TakenPet) => ({
  baseInfo: baseInfoOf(world.findPlayer(taker), Module.FriendPet),
  pet: baseInfoOf(world.findPlayer(pet)),
  dt,
});

/**
 * Returns the newest case in which another player took a pet away from `master`, or undefined if `master` has already
 * viewed it.
 */
export function unseenTakenPet(master: Player) {
  const { list, isNew } = takenPetState(master);
  return isNew && list.length ? toRevengeRecord(master.world, list[0]) : undefined;
}

export function viewTakenPets(master: Player) {
  const ownState = takenPetState(master);
  ownState.isNew = false;
  return ownState.list.map((takenPet) => toRevengeRecord(master.world, takenPet));
}

/** A pet, as sent to its master. */
export function toPetRecord(master: Player, pet: Player) {
  const stay = petStayOf(pet)!;
  const petRecords = petEventsBetween(master, pet, stay.masterDt);
  return {
    ...toStayRecord(stay),
    baseInfo: baseInfoOf(pet, Module.FriendPet),
    lInteractDt: stay.masterPlayedDt,
    petRecords,
  };
}

export function toMasterRecord(pet: Player) {
  const stay = petStayOf(pet);
  if (!stay) return undefined;
  const baseInfo = baseInfoOf(pet.world.findPlayer(stay.masterId), Module.FriendPet);
  return { ...toStayRecord(stay), baseInfo, lInteractDt: stay.petPlayedDt };
}

const toStayRecord = (stay: PetStay) => ({ lGotRewardDt: stay.lGotRewardDt, stage: stay.stage });

const assignmentListeners: ((master: Player, pet: Player) => void)[] = [];
/** Registers a function that is called when a player gets a pet. */
export const onPetAssigned = (listener: (typeof assignmentListeners)[number]): void =>
  void assignmentListeners.push(listener);

/** Makes `pet` work for `master`. A former master loses the pet. */
export function assignPet(master: Player, pet: Player): void {
  endWork(pet, Reason.CatchPet, master);
  const stay = movePetTo(master, pet);
  stayEndJob.schedule(pet.world, pet.id, stayEndOf(stay));
  pet.push(MasterChangeP_FriendPet_S2C, { master: toMasterRecord(pet) });
  // Removes the caught player from the list of players who took pets away from `master`, because catching a player
  // counts as revenge.
  takenPetState(master).list = takenPetState(master).list.filter(({ by: taker }) => taker !== pet.id);
  for (const listener of assignmentListeners) listener(master, pet);
}

/** Ends a pet's work for its current master. The master gets the pay that is still due. */
function endWork(pet: Player, reason: Reason, nextMaster?: Player): PetStay | undefined {
  const stay = petStayOf(pet);
  if (!stay) return undefined;
  const master = pet.world.findPlayer(stay.masterId);
  const { lGotRewardDt: startDt } = stay;
  const pay = settleFinalPay(pet, stay);
  const revengeRecord = nextMaster && recordTakenPet(master, nextMaster, pet);
  addFinishedWork(master, { identity: Role.Master, otherId: pet.id, startDt, reason, pay }, revengeRecord);
  return stay;
}

/** Sends a pet home with its pay. */
export function sendHome(pet: Player, reason: Reason): void {
  const stay = endWork(pet, reason);
  if (!stay) return;
  addFinishedWork(pet, { identity: Role.Pet, otherId: stay.masterId, startDt: stay.startDt, reason, pay: stay.earned });
  endStay(pet, pet.now + CAPTURE_PROTECTION_TIME);
  stayEndJob.cancel(pet.world, pet.id);
}

export function releasePet(master: Player, pet: Player): void {
  if (masterOf(pet) !== master) throw new RequestError(PetError.NoPet);
  sendHome(pet, Reason.Release);
}

const stayEndJob = delayedJob('petDayEnds', (world, petId: number) =>
  sendHome(world.findPlayer(petId), Reason.WorkEnd),
);

/** A pet goes home when it blocks its master, or its master blocks it. */
onBlock((player, other) => {
  for (const [master, pet] of [
    [player, other],
    [other, player],
  ])
    if (masterOf(pet) === master) sendHome(pet, Reason.Release);
});
