import { drawByWeight } from '#config/drawByWeight';
import { FriendCansLO } from '#config/tables/friend';
import { dayOf } from '#define/days';
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { PetCanInfoP_Friend_S2C } from '#proxy/FriendProto';
import { type Can, getCanDuration, NEXT_CAN_DELAY } from '#rules/friend/cans';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import { memoized } from '#sandbox/core/State';
import { isModuleOpen } from '../player/unlocks';
import { friendsOf } from './friendships';
import { robotsByStageDistance } from './robotsByStageDistance';

/** Cans by owner. Those of robots are only stored while real players are involved. */
const cans = records('can', () => ({ owner: 0, level: 0, playerId: 0, openDt: 0, refreshDt: 0, totalDt: 0 }));

const putCan = (owner: Player, can: Can) => cans.put(owner.world, owner.id, { ...can, owner: owner.id });

const NO_CAN: Can = {};

export const isCanLevelUnlocked = (player: Player, level = 0): boolean =>
  isModuleOpen(player, CAN_LEVEL_TO_MODULEID[level]);

/** Returns the current state of the can that a player owns. */
export function petCanOf(owner: Player): Can {
  const { world, id, now } = owner;
  if (!isModuleOpen(owner, Module.CaptureCan1)) return NO_CAN;
  let can = cans.find(world, id);
  if (can && isRobot(can.playerId) && can.openDt <= now) can = replaceCan(owner, can.openDt);
  if (!owner.isRobot) return can ?? putCan(owner, { level: drawCanLevel(owner, now) });
  return can?.playerId || (can && can.refreshDt > now) ? can : createRobotCan(owner);
}

/**
 * Computes the state of a robot's can from the current time. Half of the time, another robot at a similar stage holds
 * the can.
 */
function createRobotCan(owner: Player): Can {
  const { id, now } = owner;
  const level = drawCanLevel(owner, dayOf(now));
  const totalDt = getCanDuration(level);
  const secondsInCycle = (now + id * 977) % (2 * totalDt);
  return secondsInCycle < totalDt
    ? { level, playerId: robotHolderOf(owner), openDt: now - secondsInCycle + totalDt, totalDt }
    : { level };
}

const robotHolderOf = memoized((owner) => robotsByStageDistance(owner)[0].id);

/** Draws the level of a new can. Higher levels are rarer, and only drawn if the owner has unlocked them. */
function drawCanLevel(owner: Player, time: number): number {
  const rows = FriendCansLO.store.getValues().filter(({ level }) => isCanLevelUnlocked(owner, level));
  return drawByWeight(rows, ({ weight }) => weight, seededRandom(owner.id, time, 'can').next())?.level ?? 1;
}

export function setHolder(owner: Player, player: Player): void {
  const { level } = petCanOf(owner);
  const totalDt = getCanDuration(level);
  putCan(owner, { level, playerId: player.id, openDt: owner.now + totalDt, totalDt });
}

/** Makes a can free, so that it has no holder. */
export const removeHolder = (owner: Player): void => void putCan(owner, { level: petCanOf(owner).level });

/** Replaces a collected can with a new one. `time` is the time of the collection in epoch seconds. */
export const replaceCan = (owner: Player, time: number) =>
  putCan(owner, { level: drawCanLevel(owner, time), refreshDt: time + NEXT_CAN_DELAY });

/** Data of a can for the client. */
export const toCanRecord = (owner: Player) => ({ playerId: owner.id, canInfo: petCanOf(owner) });

/** Returns the owners of the cans that a player holds. */
export const cansHeldBy = ({ world, id }: Player): Player[] =>
  cans
    .all(world)
    .filter(({ playerId }) => playerId === id)
    .map(({ owner }) => world.findPlayer(owner));

/**
 * Returns the owners of all cans that the player's client shows: the player, friends, and owners of cans that the
 * player holds.
 */
export const visibleCanOwners = (player: Player): Player[] => [
  ...new Set([player, ...friendsOf(player), ...cansHeldBy(player)]),
];

/**
 * Pushes a changed can to its owner, the owner's friends, the current holder and `others`, such as the previous holder.
 */
export function pushCan(owner: Player, others: readonly Player[], except?: Player): void {
  const { playerId } = petCanOf(owner);
  const holder = playerId ? [owner.world.findPlayer(playerId)] : [];
  const audience = new Set([owner, ...friendsOf(owner), ...holder, ...others]);
  if (except) audience.delete(except);
  owner.world.push([...audience], PetCanInfoP_Friend_S2C, { changedCans: [toCanRecord(owner)] });
}
