import { FriendCansLO } from '#config/tables/friend';
import { dayOf } from '#define/days';
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { Json } from '#extension/collection/Json';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { PetCanInfoP_Friend_S2C } from '#proxy/FriendProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { findCanObstacle, getCanDuration, getInstantCollectPrice, isCanReady } from '#rules/friend/cans';
import { pickRandom } from '#sandbox/common/pickRandom';
import { copyProgressCounts, countProgress } from '#sandbox/common/taskProgress';
import { grant, pay } from '#sandbox/common/trade';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { FriendError } from '#sandbox/errors/friend';
import { simulatePlayerFight } from '../battle/fights';
import { strengthOfTeam } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';
import { changeModuleTeam } from '../teams/teams';
import { recordFight } from './canRecords';
import {
  cansHeldBy,
  isCanLevelUnlocked,
  petCanOf,
  pushCan,
  removeHolder,
  replaceCan,
  setHolder,
  toCanRecord,
} from './cans';
import { spendPower } from './power';
import { robotsByStageDistance } from './robotsByStageDistance';

type TeamSlots = Parameters<typeof changeModuleTeam>[2];

/**
 * Takes a free can, or attacks its holder. `seenHolderId` is the id of the holder that the player's client shows, or 0.
 */
export function captureCan(player: Player, owner: Player, seenHolderId: number, slots: TeamSlots): void {
  const can = petCanOf(owner);
  const { level = 0, playerId = 0 } = can;
  const createError = (code: number) => new RequestError(code, () => pushCurrentCan(player, owner));
  if (playerId !== seenHolderId) throw createError(FriendError.Changed);
  const obstacle = findCanObstacle(can, player.id, cansHeldBy(player).map(petCanOf), player.now);
  if (obstacle) throw createError(FriendError[obstacle]);
  if (!isCanLevelUnlocked(player, level)) throw new RequestError(FriendError.ClosedLevel);
  changeModuleTeam(player, CAN_LEVEL_TO_MODULEID[level], slots);
  spendPower(player);
  if (playerId) player.push(SBattleInfoP_Battle_S2C, attackHolder(player, owner));
  else takeCan(player, owner);
}

function attackHolder(attacker: Player, owner: Player) {
  const { world, now } = owner;
  const { level = 0, playerId } = petCanOf(owner);
  const holder = world.findPlayer(playerId);
  const moduleId = CAN_LEVEL_TO_MODULEID[level];
  const record = simulatePlayerFight(attacker, holder, Type.EBattleTypeFriendCan, moduleId);
  const [attackerTeam, defenderTeam] = [attacker, holder].map((player) => ({
    team: fightersFor(player, moduleId).map(({ hero: { code, level, dermaCode } }) => ({ code, level, dermaCode })),
  }));
  const [cBaseInfo, bBaseInfo] = [attacker, holder].map((player) => baseInfoOf(player, moduleId));
  const { uuid: battleUuid, result } = record;
  const canRecord = {
    tPlayerId: owner.id,
    level,
    cBaseInfo,
    bBaseInfo,
    lTeam: attackerTeam,
    rTeam: defenderTeam,
    result,
    dt: now,
    battleUuid,
  };
  recordFight(attacker, holder, canRecord, record);
  if (result === Result.EBattleResultWin) takeCan(attacker, owner, holder);
  return record;
}

/**
 * Makes the player the new holder of the can. The change is pushed to all others who see the can. The new holder gets
 * it in the answer.
 */
function takeCan(player: Player, owner: Player, previousHolder?: Player): void {
  setHolder(owner, player);
  pushCan(owner, previousHolder ? [previousHolder] : [], player);
  scheduleRaid(player, owner);
}

/** Collects a can that the player holds. If it isn't ripe yet, the player has to pay for the remaining time. */
export function collectCan(player: Player, owner: Player, isQuick: boolean) {
  const can = requireHeldCan(player, owner);
  if (!isQuick && !isCanReady(can, player.now)) throw new RequestError(FriendError.Unripe);
  const clientCost = pay(player, getInstantCollectPrice(can, player.now));
  const pool = Json.parseOnce(FriendCansLO.get(can.level ?? 0)?.poolRewards) ?? [];
  const clientReward = grant(player, [pickRandom(pool)]);
  countProgress(player, TaskSubType.FriendCanGet);
  replaceCan(owner, player.now);
  pushCan(owner, [player]);
  return { clientReward, clientCost };
}

export function giveUpCan(player: Player, owner: Player): void {
  requireHeldCan(player, owner);
  removeHolder(owner);
  pushCan(owner, [player]);
}

function requireHeldCan(player: Player, owner: Player) {
  const can = petCanOf(owner);
  if (can.playerId === player.id) return can;
  throw new RequestError(FriendError.Changed, () => pushCurrentCan(player, owner));
}

const pushCurrentCan = (player: Player, owner: Player): void =>
  player.push(PetCanInfoP_Friend_S2C, { changedCans: [toCanRecord(owner)] });

const raidState = playerState('canRaids', () => ({ day: 0 }));

/**
 * Schedules a robot's attack on a can that the player has taken, at most once a day. Players who have never collected a
 * can aren't attacked.
 */
function scheduleRaid(player: Player, owner: Player): void {
  const day = dayOf(player.now);
  if (player.isRobot || raidState(player).day === day || !copyProgressCounts(player)[TaskSubType.FriendCanGet]) return;
  raidState(player).day = day;
  const durationRatio = 0.2 + seededRandom(player.id, day, 'raid').next() / 2;
  raidJob.schedule(
    player.world,
    `${player.id}-${owner.id}`,
    player.now + Math.ceil(getCanDuration(petCanOf(owner).level) * durationRatio),
  );
}

/**
 * Lets a robot attack a can that a player holds. The robot is at a similar stage, and its strength is as close as
 * possible to that of the player's team.
 */
const raidJob = delayedJob('canRaid', (world, key: string) => {
  const [player, owner] = key.split('-').map((id) => world.findPlayer(Number(id)));
  const { level = 0, playerId } = petCanOf(owner);
  if (playerId !== player.id) return;
  const defenderStrength = strengthOfTeam(fightersFor(player, CAN_LEVEL_TO_MODULEID[level]));
  const strengthDifference = (other: Player) => Math.abs(strengthOfTeam(fightersFor(other)) / defenderStrength - 1);
  const [attacker] = robotsByStageDistance(player)
    .filter((other) => other !== owner)
    .slice(0, 20)
    .sort((a, b) => strengthDifference(a) - strengthDifference(b));
  attackHolder(attacker, owner);
});
