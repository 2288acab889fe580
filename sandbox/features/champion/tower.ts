import { UnlockLO } from '#config/tables/module';
import { lastFloor, towerOf } from '#config/towers';
import { CHALLENGE_RECOVERY, MAX_CHALLENGES } from '#define/Champion';
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { standsAt } from '#sandbox/common/deeds';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

const tower = statePart('champion', ({ origin, isMade }) => ({
  /** The floor that the player fights for. */
  id: isMade ? floorAt(origin.stage) : 1,
  /** The last floor whose chest he has opened. */
  rewardedId: 0,
  /** Challenges as they stood when one last came or went. */
  count: MAX_CHALLENGES,
  /** When the next one comes back, while any is missing. */
  recoverDt: 0,
  /** Bought on that day. */
  buyDay: 0,
  buyTimes: 0,
}));

/** Where made players fight who have come to a stage of the campaign. They would win all floors before it. */
function floorAt(stage: number): number {
  const opensAfter = UnlockLO.get(Module.Champion)?.condition?.[1] ?? 0;
  return stage > opensAfter ? 1 + Math.floor(stage / 2) : 1;
}

/** With the challenges that have come back by now, and no purchases of another day. */
export function towerState(player: Player) {
  const own = tower(player);
  const { now } = player;
  if (own.count < MAX_CHALLENGES && now >= own.recoverDt) {
    const back = 1 + Math.floor((now - own.recoverDt) / CHALLENGE_RECOVERY);
    own.count = Math.min(MAX_CHALLENGES, own.count + back);
    own.recoverDt += back * CHALLENGE_RECOVERY;
  }
  if (own.buyDay !== dayOf(now)) Object.assign(own, { buyDay: dayOf(now), buyTimes: 0 });
  return own;
}

export function loseChallenge(player: Player): void {
  const own = towerState(player);
  if (own.count === MAX_CHALLENGES) own.recoverDt = player.now + CHALLENGE_RECOVERY;
  own.count--;
}

export function challengeInfo(player: Player) {
  const { count, recoverDt, buyTimes } = towerState(player);
  return { count, recoverDt: count < MAX_CHALLENGES ? recoverDt : 0, buyTimes };
}

export function towerInfo(player: Player) {
  const { id, rewardedId } = towerState(player);
  return { id, rewardedId, challengeInfo: challengeInfo(player) };
}

/** So many floors has the player behind him. */
export const floorsPassed = (player: Player): number => tower(player).id - 1;

/** Leads a player to a floor, forwards or back. The chests on the way are his. */
export function goTo(player: Player, floor: number): void {
  const own = tower(player);
  own.id = Math.min(Math.max(1, floor), lastFloor() + 1);
  own.rewardedId = towerOf(Math.min(own.id, lastFloor()))[0] - 1;
}

standsAt(Deed.ChampionLayer, floorsPassed);
