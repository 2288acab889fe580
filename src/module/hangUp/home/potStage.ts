import { getFoodPerIdleStep, IDLE_STEP_SECONDS } from '#config/growth/idling';
import { ConstLO } from '#config/tables/constant';
import type { HangUpInfo_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';

/** How full the pot is that collects the campaign's rewards. */
export enum PotStage {
  /** The server hasn't sent the data yet. */
  None,
  Empty,
  Low,
  Middle,
  High,
  Full,
}

const MIN_MIDDLE_SECONDS = 600;
const MIN_HIGH_SECONDS = 1800;

/** Seconds until the pot can be collected. */
export function getSecondsUntilPotOpens(info: HangUpInfo_HangUpSystem_S2C | undefined, now: number): number {
  const { hangUpLGDt = 0 } = info ?? {};
  return Math.max(0, hangUpLGDt + (ConstLO.value('HangUpSystemCD') ?? 0) + 1 - now);
}

/** Returns the amount of food in the pot, calculated as if the player had been at `stage` all the time. */
export function calculateFoodInPot(info: HangUpInfo_HangUpSystem_S2C | undefined, now: number, stage: number): number {
  const { hangUpLGDt = now, hangUpLimit = 0 } = info ?? {};
  return (Math.min(now - hangUpLGDt, hangUpLimit) / IDLE_STEP_SECONDS) * getFoodPerIdleStep(stage);
}

export function getPotStage(info: HangUpInfo_HangUpSystem_S2C | undefined, now: number): PotStage {
  if (!info) return PotStage.None;
  const { hangUpLGDt = 0, hangUpLimit = 0 } = info;
  if (hangUpLGDt + hangUpLimit < now) return PotStage.Full;
  const elapsed = now - hangUpLGDt;
  if (elapsed >= MIN_HIGH_SECONDS) return PotStage.High;
  if (elapsed >= MIN_MIDDLE_SECONDS) return PotStage.Middle;
  return elapsed >= (ConstLO.value('HangUpSystemCD') ?? 0) ? PotStage.Low : PotStage.Empty;
}
