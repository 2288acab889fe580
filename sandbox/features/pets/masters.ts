import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MasterChangeP_FriendPet_S2C } from '#proxy/FriendPetProto';
import {
  FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { REST } from '#rules/friend/pets';
import { Refusal } from '#sandbox/core/ErrorCode';
import { moment } from '#sandbox/core/moments';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { PetError } from '#sandbox/refusals/friendPet';
import { onRefusal } from '../mail';
import { cardOf } from '../player/card';
import { recordsWith } from './petRecords';
import { endOf, goHome, masterOf, moveTo, type Stay, stayOf } from './stays';
import { finish, settleLast } from './work';

/** Whoever has lured pets away from a player, the last one first. `isNew`: he hasn't looked who it was. */
const grabs = statePart('petGrabs', () => ({ list: [] as Grab[], isNew: false }));

interface Grab {
  readonly by: number;
  readonly pet: number;
  readonly dt: number;
}

const GRABS_KEPT = 10;

function noteGrab(master: Player, by: Player, pet: Player) {
  if (master.isMade) return undefined;
  const own = grabs(master);
  const grab = { by: by.id, pet: pet.id, dt: master.now };
  Object.assign(own, { list: [grab, ...own.list.slice(0, GRABS_KEPT - 1)], isNew: true });
  return toRevenge(master.world, grab);
}

const toRevenge = (world: World, { by, pet, dt }: Grab) => ({
  baseInfo: cardOf(world.findPlayer(by), Module.FriendPet),
  pet: cardOf(world.findPlayer(pet)),
  dt,
});

/** Who it was last, until the player has looked at them all. */
export function newGrab(master: Player) {
  const { list, isNew } = grabs(master);
  return isNew && list.length ? toRevenge(master.world, list[0]) : undefined;
}

export function readGrabs(master: Player) {
  const own = grabs(master);
  own.isNew = false;
  return own.list.map((grab) => toRevenge(master.world, grab));
}

/** A pet as his master knows him, and a master as his pet does. */
export function toPet(master: Player, pet: Player) {
  const stay = stayOf(pet)!;
  const petRecords = recordsWith(master, pet, stay.masterDt);
  return { ...toWork(stay), baseInfo: cardOf(pet, Module.FriendPet), lInteractDt: stay.masterPlayedDt, petRecords };
}

export function toMaster(pet: Player) {
  const stay = stayOf(pet);
  if (!stay) return undefined;
  const baseInfo = cardOf(pet.world.findPlayer(stay.masterId), Module.FriendPet);
  return { ...toWork(stay), baseInfo, lInteractDt: stay.petPlayedDt };
}

const toWork = (stay: Stay) => ({ lGotRewardDt: stay.lGotRewardDt, stage: stay.stage });

const followers: ((master: Player, pet: Player) => void)[] = [];
/** Called when somebody has got a pet. */
export const onEmployment = (follow: (typeof followers)[number]): void => void followers.push(follow);

/** Somebody works for a master from now on, whoever had him before. */
export function employ(master: Player, pet: Player): void {
  leave(pet, Reason.CatchPet, master);
  const stay = moveTo(master, pet);
  dayEnds.plan(pet.world, pet.id, endOf(stay));
  pet.tell(MasterChangeP_FriendPet_S2C, { master: toMaster(pet) });
  // Whoever has caught the one who robbed him has had his revenge.
  grabs(master).list = grabs(master).list.filter(({ by }) => by !== pet.id);
  for (const follow of followers) follow(master, pet);
}

/** His master has him no longer, and gets what he has still earned. */
function leave(pet: Player, reason: Reason, next?: Player): Stay | undefined {
  const stay = stayOf(pet);
  if (!stay) return undefined;
  const master = pet.world.findPlayer(stay.masterId);
  const { lGotRewardDt: startDt } = stay;
  const pay = settleLast(pet, stay);
  const grabbed = next && noteGrab(master, next, pet);
  finish(master, { identity: Role.Master, otherId: pet.id, startDt, reason, pay }, grabbed);
  return stay;
}

/** Somebody goes home with his pay. */
export function sendHome(pet: Player, reason: Reason): void {
  const stay = leave(pet, reason);
  if (!stay) return;
  finish(pet, { identity: Role.Pet, otherId: stay.masterId, startDt: stay.startDt, reason, pay: stay.earned });
  goHome(pet, pet.now + REST);
  dayEnds.cancel(pet.world, pet.id);
}

export function release(master: Player, pet: Player): void {
  if (masterOf(pet) !== master) throw new Refusal(PetError.NoPet);
  sendHome(pet, Reason.Release);
}

const dayEnds = moment('petDayEnds', (world, petId: number) => sendHome(world.findPlayer(petId), Reason.WorkEnd));

/** Nobody has to work for somebody whom he, or who him, doesn't want to see. */
onRefusal((player, other) => {
  for (const [master, pet] of [
    [player, other],
    [other, player],
  ])
    if (masterOf(pet) === master) sendHome(pet, Reason.Release);
});
