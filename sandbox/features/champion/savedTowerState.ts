import { UnlockLO } from '#config/tables/module';
import { getLastFloor, towerOf } from '#config/towers';
import { CHALLENGE_RECOVERY_TIME, MAX_CHALLENGES } from '#define/Champion';
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { computeProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

const savedTowerState = playerState('champion', ({ initialState, isRobot }) => ({
  /** The floor that the player has to win next. */
  id: isRobot ? robotFloorAt(initialState.stage) : 1,
  /** The last floor whose chest the player has opened. */
  rewardedId: 0,
  /**
   * Number of challenges that were left when this number was last updated. Challenges that were restored after the
   * update aren't included.
   */
  count: MAX_CHALLENGES,
  /**
   * Time at which the next challenge is restored, in epoch seconds. Only used while the player has fewer than
   * `MAX_CHALLENGES`.
   */
  recoverDt: 0,
  /** Number of the day of the last purchase. */
  buyDay: 0,
  /** Number of challenges bought on `buyDay`. */
  buyTimes: 0,
}));

/** Returns the floor that a robot has to win next. It depends on the robot's stage in the campaign. */
function robotFloorAt(stage: number): number {
  const requiredStage = UnlockLO.get(Module.Champion)?.condition?.[1] ?? 0;
  return stage > requiredStage ? 1 + Math.floor(stage / 2) : 1;
}

/**
 * Returns the player's current state in the tower. Adds the challenges that were restored since the last update, and
 * resets the number of purchases on a new day.
 */
export function getTowerState(player: Player) {
  const state = savedTowerState(player);
  const { now } = player;
  if (state.count < MAX_CHALLENGES && now >= state.recoverDt) {
    const recoveredCount = 1 + Math.floor((now - state.recoverDt) / CHALLENGE_RECOVERY_TIME);
    state.count = Math.min(MAX_CHALLENGES, state.count + recoveredCount);
    state.recoverDt += recoveredCount * CHALLENGE_RECOVERY_TIME;
  }
  if (state.buyDay !== dayOf(now)) Object.assign(state, { buyDay: dayOf(now), buyTimes: 0 });
  return state;
}

export function useUpChallenge(player: Player): void {
  const state = getTowerState(player);
  if (state.count === MAX_CHALLENGES) state.recoverDt = player.now + CHALLENGE_RECOVERY_TIME;
  state.count--;
}

export function challengeInfo(player: Player) {
  const { count, recoverDt, buyTimes } = getTowerState(player);
  return { count, recoverDt: count < MAX_CHALLENGES ? recoverDt : 0, buyTimes };
}

export function createTowerInfo(player: Player) {
  const { id, rewardedId } = getTowerState(player);
  return { id, rewardedId, challengeInfo: challengeInfo(player) };
}

/** Number of floors that the player has passed. */
export const countPassedFloors = (player: Player): number => savedTowerState(player).id - 1;

/** Moves a player forwards or backwards to a floor. The chests below it count as opened. */
export function moveToFloor(player: Player, floor: number): void {
  const state = savedTowerState(player);
  state.id = Math.min(Math.max(1, floor), getLastFloor() + 1);
  state.rewardedId = towerOf(Math.min(state.id, getLastFloor()))[0] - 1;
}

computeProgress(TaskSubType.ChampionLayer, countPassedFloors);
