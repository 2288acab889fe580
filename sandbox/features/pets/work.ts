import type { MessageOut } from '#extension/socket/ProtoModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type RevengeInfo_FriendPet_S2C, WorkEndP_FriendPet_S2C } from '#proxy/FriendPetProto';
import {
  type FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { earnedBy, payFor, WORK_TIME } from '#rules/friend/pets';
import { grant, type Reward, toRecords } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { PetError } from '#sandbox/refusals/friendPet';
import { cardOf } from '../player/card';
import { masterOf, type Stay, stageOf, stayOf } from './stays';

/** Work that is over, for one of the two. */
export interface Finished {
  readonly uuid: string;
  readonly identity: Role;
  readonly otherId: number;
  readonly startDt: number;
  readonly endDt: number;
  readonly reason: Reason;
  /** So much of what work is paid in. */
  readonly pay: number;
}

const state = statePart('petWork', () => ({ finished: [] as Finished[], last: 0 }));

const toMessage = ({ world }: Player, { otherId, pay, ...work }: Finished) => ({
  ...work,
  baseInfo: cardOf(world.findPlayer(otherId), Module.FriendPet),
  rewards: pay ? toRecords([payFor(pay)]) : [],
});

/** What is unpaid, the oldest first. */
export const finishedOf = (player: Player) => state(player).finished.map((work) => toMessage(player, work));

/** What he has earned since the last time: the master gets it now, and the pet as much when he goes home. */
function settle(pet: Player, stay: Stay, now: number): number {
  const num = earnedBy(stay, now);
  Object.assign(stay, { lGotRewardDt: now, stage: stageOf(pet), given: stay.given + num, earned: stay.earned + num });
  return num;
}

/** The last time for this master. A made one has collected whenever his pet had to wait for it. */
export function settleLast(pet: Player, stay: Stay): number {
  const { isMade } = pet.world.findPlayer(stay.masterId);
  while (isMade && stay.lGotRewardDt + WORK_TIME < pet.now) settle(pet, stay, stay.lGotRewardDt + WORK_TIME);
  return settle(pet, stay, pet.now);
}

/** The master takes what his pets have earned by now. They go on working. Whoever has just gone is left out. */
export function collect(master: Player, pets: readonly Player[]): Reward {
  const stays = pets.flatMap((pet) => (masterOf(pet) === master ? (stayOf(pet) ?? []) : []));
  if (!stays.length) throw new Refusal(PetError.NoPet);
  const sum = stays.reduce((all, stay) => all + settle(master.world.findPlayer(stay.petId), stay, master.now), 0);
  if (!sum) throw new Refusal(PetError.NothingEarned);
  return grant(master, [payFor(sum)]);
}

/** Tells somebody that work is over, and keeps its pay for him. */
export function finish(
  player: Player,
  work: Omit<Finished, 'uuid' | 'endDt'>,
  grabbed?: MessageOut<typeof RevengeInfo_FriendPet_S2C>,
): void {
  if (player.isMade) return;
  const own = state(player);
  const finished = { ...work, uuid: `${++own.last}`, endDt: player.now };
  player.tell(WorkEndP_FriendPet_S2C, { workInfo: toMessage(player, finished), grabbed });
  if (work.pay) own.finished = [...own.finished, finished];
  if (!player.client) own.finished = inOne(own.finished);
}

/** Whoever is away for days may be caught again and again. He finds all that he has earned in one. */
function inOne(finished: readonly Finished[]): Finished[] {
  const own = finished.filter(({ identity }) => identity === Role.Pet);
  const last = own.at(-1);
  if (!last || own.length === 1) return [...finished];
  const pay = own.reduce((sum, work) => sum + work.pay, 0);
  return [...finished.filter((work) => !own.includes(work)), { ...last, startDt: own[0].startDt, pay }];
}

/** Pays for work that is over, once. */
export function payFinished(player: Player, uuids: readonly string[]): Reward {
  const own = state(player);
  const paid = own.finished.filter(({ uuid }) => uuids.includes(uuid));
  if (!paid.length) throw new Refusal(PetError.NoSuchWork);
  own.finished = own.finished.filter((work) => !paid.includes(work));
  return grant(player, [payFor(paid.reduce((sum, { pay }) => sum + pay, 0))]);
}
