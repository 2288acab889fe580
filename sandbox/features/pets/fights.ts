import type { CaptureObstacle } from '#define/FriendPet';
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
import { CATCH_POWER_COST, type Catcher, findCatcherObstacle, findPetObstacle } from '#rules/friend/petCount';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { PetError } from '#sandbox/errors/friendPet';
import { simulatePlayerFight } from '../battle/fights';
import { areFriends } from '../friends/friendships';
import { powerOf, spendPower } from '../friends/power';
import { hasBlocked } from '../mail';
import { dailyAttemptsOf, useAttempt } from './dailyAttempts';
import { assignPet, sendHome, toPetRecord } from './masters';
import { recordPetEvent } from './petRecords';
import { campaignStageOf, masterOf, petsOf, protectedUntil } from './petStays';

/**
 * Returns the reason why `target` can't be caught, or undefined if there is none. The catcher's power and remaining
 * attempts are ignored.
 */
export function findTargetObstacle(catcher: Player, target: Player): CaptureObstacle | undefined {
  const isBlocked = hasBlocked(catcher, target.id) || hasBlocked(target, catcher.id);
  const targetState = {
    playerId: target.id,
    stage: campaignStageOf(target),
    masterId: masterOf(target)?.id,
    restDt: protectedUntil(target),
  };
  return findPetObstacle(
    { playerId: catcher.id, stage: campaignStageOf(catcher) },
    { ...targetState, isBlocked },
    catcher.now,
  );
}

export const toCatcher = (player: Player): Catcher => ({
  playerId: player.id,
  stage: campaignStageOf(player),
  petCount: petsOf(player).length,
  power: powerOf(player).power,
  catchTimes: dailyAttemptsOf(player).catchTimes,
});

/**
 * Fights to catch `target` as a pet, which costs one attempt and some power. Throws before anything is paid if the
 * master of `target` isn't `expectedMasterId`; 0 means no master.
 */
export function catchPet(player: Player, target: Player, expectedMasterId: number) {
  const obstacle = findTargetObstacle(player, target) ?? findCatcherObstacle(toCatcher(player));
  if (obstacle) throw new RequestError(PetError[obstacle]);
  if (expectedMasterId !== (masterOf(target)?.id ?? 0)) throw new RequestError(PetError.Changed);
  useAttempt(player, 'catchTimes', PetError.NoTry);
  spendPower(player, CATCH_POWER_COST);
  const petInfo = fightForPet(target, player) ? toPetRecord(player, target) : undefined;
  return { timesInfo: dailyAttemptsOf(player), powerInfo: powerOf(player), petInfo };
}

/**
 * Fights the master of `target`, or `target` if there is no master. Returns whether the catcher won and has a new pet.
 */
export function fightForPet(target: Player, catcher: Player): boolean {
  const master = masterOf(target);
  const result = fightAndPush(catcher, catcher, master ?? target);
  const type = master ? Kind.CatchPet2 : Kind.CatchPet1;
  recordPetEvent(target.world, { type, result, pet: target.id, master: catcher.id, other: master?.id });
  const isWon = result === Result.EBattleResultWin;
  if (isWon) assignPet(catcher, target);
  return isWon;
}

/** Lets a pet fight its master to be free. */
export function fightMaster(pet: Player): void {
  const master = requireMaster(pet);
  useAttempt(pet, 'rebelTimes', PetError.NoRebellion);
  const result = fightAndPush(pet, pet, master);
  recordPetEvent(pet.world, { type: Kind.Rebel, result, pet: pet.id, master: master.id });
  if (result === Result.EBattleResultWin) sendHome(pet, Reason.Rebel);
}

/** Lets a friend, who can be offline, fight the master to free a pet. Each friend can help once a day. */
export function askForHelp(pet: Player, friend: Player): void {
  const master = requireMaster(pet);
  if (!areFriends(pet, friend)) throw new RequestError(PetError.NoFriend);
  if (friend === master) throw new RequestError(PetError.MasterHelps);
  const { helperIds } = dailyAttemptsOf(pet);
  if (helperIds.includes(friend.id)) throw new RequestError(PetError.HasHelped);
  useAttempt(pet, 'askHelpTimes', PetError.NoHelp);
  helperIds.push(friend.id);
  const result = fightAndPush(pet, friend, master);
  recordPetEvent(pet.world, { type: Kind.AskHelp, result, pet: pet.id, master: master.id, other: friend.id });
  if (result === Result.EBattleResultWin) sendHome(pet, Reason.AskHelp);
}

function requireMaster(pet: Player): Player {
  const master = masterOf(pet);
  if (!master) throw new RequestError(PetError.NoMaster);
  return master;
}

/**
 * Simulates a fight and pushes its recording to `viewer`. The caller handles the result later, so the client gets the
 * recording first.
 */
function fightAndPush(viewer: Player, attacker: Player, defender: Player): Result {
  const record = simulatePlayerFight(attacker, defender, Type.EBattleTypeFriend, Module.FriendPet);
  viewer.push(SBattleInfoP_Battle_S2C, record);
  return record.result === Result.EBattleResultWin ? Result.EBattleResultWin : Result.EBattleResultLose;
}
