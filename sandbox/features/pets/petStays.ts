import { midnightBefore } from '#define/days';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { PET_STAY_TIME } from '#rules/friend/petCount';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { playerState } from '#sandbox/core/State';
import { campaignState } from '../campaign/campaignState';
import { robotMasterOf, robotPetOf } from './robotPairs';

/**
 * Records of pets that work for a master, by the pet's player id. If pet and master are both robots, the record is
 * computed, and stored only after a real player was involved.
 */
const petStays = records('petStay', () => ({
  petId: 0,
  masterId: 0,
  /** Time when the pet was first caught. It doesn't change when another master takes the pet away. */
  startDt: 0,
  /** Time when the current master got the pet. */
  masterDt: 0,
  /** Campaign stage that determines the pay. */
  stage: 0,
  /** Time up to which the work has been paid. */
  lGotRewardDt: 0,
  /** Amount of food that the pet has earned for its current master. */
  given: 0,
  /** The pet's own pay for its work for all masters. The pet gets it at the end. */
  earned: 0,
  /** Time of the master's last interaction with the pet. */
  masterPlayedDt: 0,
  /** Time of the pet's last interaction with the master. */
  petPlayedDt: 0,
}));

export type PetStay = NonNullable<ReturnType<typeof petStays.find>>;

const protectionState = playerState('petRest', () => ({ until: 0 }));

/** Time until which the player can't be caught, in epoch seconds. */
export const protectedUntil = (player: Player): number => protectionState(player).until;

export const campaignStageOf = (player: Player): number => campaignState(player).sectionId;

/** Returns the record of a pet's work for its master, or undefined if the player has no master. */
export function petStayOf(pet: Player): PetStay | undefined {
  const stay = petStays.find(pet.world, pet.id);
  if (stay || !pet.isRobot || protectedUntil(pet) > pet.now) return stay;
  const master = robotMasterOf(pet);
  const midnight = midnightBefore(pet.now);
  return master && { ...createStay(master, pet, midnight), startDt: midnight, earned: 0 };
}

const createStay = (master: Player, pet: Player, masterDt: number) => ({
  petId: pet.id,
  masterId: master.id,
  masterDt,
  stage: campaignStageOf(pet),
  lGotRewardDt: masterDt,
  given: 0,
  masterPlayedDt: 0,
  petPlayedDt: 0,
});

export function masterOf(pet: Player): Player | undefined {
  const stay = petStayOf(pet);
  return stay && pet.world.findPlayer(stay.masterId);
}

/** Pets of a player, in the order in which they came. */
export function petsOf(master: Player): Player[] {
  const { world, id } = master;
  const ownStays = petStays.all(world).filter(({ masterId }) => masterId === id);
  const pets = ownStays.sort((a, b) => a.masterDt - b.masterDt).map(({ petId }) => world.findPlayer(petId));
  const robotPet = master.isRobot ? robotPetOf(master) : undefined;
  return robotPet && !pets.includes(robotPet) && masterOf(robotPet) === master ? [...pets, robotPet] : pets;
}

/**
 * Returns whether a player is a pet, a master or neither. A player who has a master counts as a pet, even if the player
 * also has pets.
 */
export function roleOf(player: Player): Role {
  if (petStayOf(player)) return Role.Pet;
  return petsOf(player).length > 0 ? Role.Master : Role.Tourist;
}

/** Moves a pet to another master. The time at which the pet's work ends stays the same. */
export function movePetTo(master: Player, pet: Player): PetStay {
  const { startDt = pet.now, earned = 0 } = petStays.find(pet.world, pet.id) ?? {};
  return petStays.put(pet.world, pet.id, { ...createStay(master, pet, pet.now), startDt, earned });
}

/** Ends the pet's work. The player can't be caught again before `until`. */
export function endStay(pet: Player, until: number): void {
  petStays.remove(pet.world, pet.id);
  protectionState(pet).until = until;
}

export const stayEndOf = ({ startDt }: PetStay): number => startDt + PET_STAY_TIME;
