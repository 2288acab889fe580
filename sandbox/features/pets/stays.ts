import { midnightBefore } from '#define/days';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { STAY } from '#rules/friend/pets';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { statePart } from '#sandbox/core/State';
import { progress } from '../campaign/progress';
import { madeMasterOf, madePetOf } from './madeStays';

/** By pet. Those among made players follow from the day, until a real one has to do with them. */
const stays = records('petStay', () => ({
  petId: 0,
  masterId: 0,
  /** When he was caught, however many masters he has had since; and since when he has this one. */
  startDt: 0,
  masterDt: 0,
  /** What he does is paid by this stage, from this moment on. */
  stage: 0,
  lGotRewardDt: 0,
  /** What the present master has from him, and what all his work is worth to himself. */
  given: 0,
  earned: 0,
  /** When each of the two has last played with the other. */
  masterPlayedDt: 0,
  petPlayedDt: 0,
}));

export type Stay = NonNullable<ReturnType<typeof stays.find>>;

const rest = statePart('petRest', () => ({ until: 0 }));

/** Until then nobody can catch him. */
export const restOf = (player: Player): number => rest(player).until;

export const stageOf = (player: Player): number => progress(player).sectionId;

/** Where somebody works; nothing for whoever has no master. */
export function stayOf(pet: Player): Stay | undefined {
  const stay = stays.find(pet.world, pet.id);
  if (stay || !pet.isMade || restOf(pet) > pet.now) return stay;
  const master = madeMasterOf(pet);
  const today = midnightBefore(pet.now);
  return master && { ...beginning(master, pet, today), startDt: today, earned: 0 };
}

const beginning = (master: Player, pet: Player, masterDt: number) => ({
  ...{ petId: pet.id, masterId: master.id, masterDt, stage: stageOf(pet), lGotRewardDt: masterDt },
  ...{ given: 0, masterPlayedDt: 0, petPlayedDt: 0 },
});

export function masterOf(pet: Player): Player | undefined {
  const stay = stayOf(pet);
  return stay && pet.world.findPlayer(stay.masterId);
}

/** Those who work for somebody: whoever has been there longest comes first. */
export function petsOf(master: Player): Player[] {
  const { world, id } = master;
  const own = stays.all(world).filter(({ masterId }) => masterId === id);
  const pets = own.sort((a, b) => a.masterDt - b.masterDt).map(({ petId }) => world.findPlayer(petId));
  const made = master.isMade ? madePetOf(master) : undefined;
  return made && !pets.includes(made) && masterOf(made) === master ? [...pets, made] : pets;
}

/** Whoever has a master counts as a pet, even if he has some himself. */
export function roleOf(player: Player): Role {
  if (stayOf(player)) return Role.Pet;
  return petsOf(player).length > 0 ? Role.Master : Role.Tourist;
}

/** He works for another master from now on. His day goes on. */
export function moveTo(master: Player, pet: Player): Stay {
  const { startDt = pet.now, earned = 0 } = stays.find(pet.world, pet.id) ?? {};
  return stays.put(pet.world, pet.id, { ...beginning(master, pet, pet.now), startDt, earned });
}

/** He goes home, and has some peace. */
export function goHome(pet: Player, until: number): void {
  stays.remove(pet.world, pet.id);
  rest(pet).until = until;
}

export const endOf = ({ startDt }: Stay): number => startDt + STAY;
