import type { CatchTrouble } from '#define/FriendPet';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import {
  FriendPetRecordType_Friend_Enum as Kind,
  FriendPetWorkEndReason_Friend_Enum as Reason,
} from '#proxy/FriendProto';
import { CATCH_POWER, type Catcher, catcherTrouble, guestTrouble } from '#rules/friend/pets';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { PetError } from '#sandbox/refusals/friendPet';
import { duel } from '../battle/fights';
import { areFriends } from '../friends/friendships';
import { powerOf, spendPower } from '../friends/power';
import { refuses } from '../mail';
import { employ, sendHome, toPet } from './masters';
import { note } from './petRecords';
import { masterOf, petsOf, restOf, stageOf } from './stays';
import { spend, todayOf } from './today';

/** Why somebody can't catch a player, however much power he has; nothing when he can. */
export function guestTroubleOf(catcher: Player, guest: Player): CatchTrouble | undefined {
  const isBlocked = refuses(catcher, guest.id) || refuses(guest, catcher.id);
  const asGuest = { playerId: guest.id, stage: stageOf(guest), masterId: masterOf(guest)?.id, restDt: restOf(guest) };
  return guestTrouble({ playerId: catcher.id, stage: stageOf(catcher) }, { ...asGuest, isBlocked }, catcher.now);
}

export const catcherOf = (player: Player): Catcher => ({
  ...{ playerId: player.id, stage: stageOf(player), pets: petsOf(player).length },
  ...{ power: powerOf(player).power, catchTimes: todayOf(player).catchTimes },
});

/** A player pays for it, and fights. `seenMaster` is the master whom he saw, 0 for none: if he has changed, it costs nothing. */
export function catchGuest(player: Player, guest: Player, seenMaster: number) {
  const trouble = guestTroubleOf(player, guest) ?? catcherTrouble(catcherOf(player));
  if (trouble) throw new Refusal(PetError[trouble]);
  if (seenMaster !== (masterOf(guest)?.id ?? 0)) throw new Refusal(PetError.Changed);
  spend(player, 'catchTimes', PetError.NoTry);
  spendPower(player, CATCH_POWER);
  const petInfo = fightFor(guest, player) ? toPet(player, guest) : undefined;
  return { timesInfo: todayOf(player), powerInfo: powerOf(player), petInfo };
}

/** Whoever has a guest defends him; without a master he does so himself. Gives whether he has gone with the catcher. */
export function fightFor(guest: Player, catcher: Player): boolean {
  const master = masterOf(guest);
  const result = fight(catcher, catcher, master ?? guest);
  const type = master ? Kind.CatchPet2 : Kind.CatchPet1;
  note(guest.world, { type, result, pet: guest.id, master: catcher.id, other: master?.id });
  const isWon = result === Result.EBattleResultWin;
  if (isWon) employ(catcher, guest);
  return isWon;
}

/** A pet wants to go home. */
export function rebel(pet: Player): void {
  const master = needMaster(pet);
  spend(pet, 'rebelTimes', PetError.NoRebellion);
  const result = fight(pet, pet, master);
  note(pet.world, { type: Kind.Rebel, result, pet: pet.id, master: master.id });
  if (result === Result.EBattleResultWin) sendHome(pet, Reason.Rebel);
}

/** A friend fights for him, whether he is here or not: each once a day. */
export function askForHelp(pet: Player, friend: Player): void {
  const master = needMaster(pet);
  if (!areFriends(pet, friend)) throw new Refusal(PetError.NoFriend);
  if (friend === master) throw new Refusal(PetError.MasterHelps);
  const { helperIds } = todayOf(pet);
  if (helperIds.includes(friend.id)) throw new Refusal(PetError.HasHelped);
  spend(pet, 'askHelpTimes', PetError.NoHelp);
  helperIds.push(friend.id);
  const result = fight(pet, friend, master);
  note(pet.world, { type: Kind.AskHelp, result, pet: pet.id, master: master.id, other: friend.id });
  if (result === Result.EBattleResultWin) sendHome(pet, Reason.AskHelp);
}

function needMaster(pet: Player): Player {
  const master = masterOf(pet);
  if (!master) throw new Refusal(PetError.NoMaster);
  return master;
}

/** Whoever wanted it sees the fight, before he hears what has come of it. */
function fight(viewer: Player, attacker: Player, defender: Player): Result {
  const record = duel(attacker, defender, Type.EBattleTypeFriend, Module.FriendPet);
  viewer.tell(SBattleInfoP_Battle_S2C, record);
  return record.result === Result.EBattleResultWin ? Result.EBattleResultWin : Result.EBattleResultLose;
}
