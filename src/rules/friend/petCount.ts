import { IDLE_STEP_SECONDS } from '#config/growth/idling';
import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { UnlockLO } from '#config/tables/module';
import { HangUpLO } from '#config/tables/stage';
import type { CaptureObstacle } from '#define/FriendPet';
import { HOUR, MINUTE } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Seconds until a caught pet is free again, even if its master changes. */
export const PET_STAY_TIME = 24 * HOUR;
/** Seconds for which a pet can't be caught after it has become free again. */
export const CAPTURE_PROTECTION_TIME = 4 * HOUR;
/** Maximum seconds that a pet works before its master has to collect the reward. */
export const MAX_WORK_TIME = 8 * HOUR;
/** Minimum seconds between two interactions of a player with the same master or pet. */
export const INTERACTION_COOLDOWN = 30 * MINUTE;

/** Maximum number of interactions, calls for help, captures and rebellions of a player per day. */
export const MAX_DAILY_TIMES = { interactTimes: 8, askHelpTimes: 3, catchTimes: 5, rebelTimes: 3 };
/** Maximum number of extra captures that can be bought per day. */
export const MAX_DAILY_CATCH_PURCHASES = 3;
/** Maximum number of likes per day that pay a reward. */
export const MAX_DAILY_PAID_LIKES = 5;

/** Power that a capture costs. */
export const CATCH_POWER_COST = 3;
/** Maximum number of stages that a pet can be ahead of its catcher. */
export const MAX_STAGES_AHEAD = 40;

/**
 * Pay for the work of a pet, as a ratio of the idle reward at the pet's stage for the same time. The master and the pet
 * each get this amount.
 */
export const WORK_PAY_RATIO = 1 / 60;

/**
 * Returns the campaign stages that open the kennels. For each of these stages that a player has passed, the player has
 * one kennel.
 */
export const getKennelStages = (): readonly number[] => [
  UnlockLO.get(Module.FriendPet)?.condition?.[1] ?? 0,
  80,
  120,
  160,
  240,
];

/** Maximum number of pets of a player whose next campaign stage is `stage`. */
export const maxPetsAt = (stage: number): number => getKennelStages().filter((passed) => stage > passed).length;

/** Whether a player whose next campaign stage is `stage` can catch pets and be caught. */
export const hasUnlockedPets = (stage = 0): boolean => maxPetsAt(stage) > 0;

/** Player who wants to catch a pet. */
export interface Catcher {
  readonly playerId: number;
  /** Campaign stage that the player has to pass next. */
  readonly stage: number;
  readonly power: number;
  readonly catchTimes: number;
  /** Number of pets that the player has. */
  readonly petCount: number;
}

/** Player whom another player wants to catch as a pet. */
export interface CaptureTarget {
  readonly playerId: number;
  readonly stage: number;
  readonly masterId?: number;
  /** Time until which the player can't be caught, in epoch seconds. */
  readonly restDt?: number;
  /** Whether the catcher has blocked this player, or this player has blocked the catcher. */
  readonly isBlocked?: boolean;
}

/** Why a player can't catch any pet now; undefined if they can. */
export function findCatcherObstacle({ stage, power, catchTimes, petCount }: Catcher): CaptureObstacle | undefined {
  if (!hasUnlockedPets(stage)) return 'Locked';
  if (petCount >= maxPetsAt(stage)) return 'NoKennel';
  if (catchTimes < 1) return 'NoTry';
  return power < CATCH_POWER_COST ? 'NoPower' : undefined;
}

/** Why a player can't catch this pet now; undefined if they can. */
export const findCaptureObstacle = (
  catcher: Catcher,
  target: CaptureTarget,
  now: number,
): CaptureObstacle | undefined => findPetObstacle(catcher, target, now) ?? findCatcherObstacle(catcher);

/**
 * Returns why a player can't catch this pet, or undefined if nothing prevents it. Ignores the catcher's power, attempts
 * and kennels.
 */
export function findPetObstacle(
  catcher: Pick<Catcher, 'playerId' | 'stage'>,
  { playerId, stage, masterId, restDt = 0, isBlocked }: CaptureTarget,
  now: number,
): CaptureObstacle | undefined {
  if (playerId === catcher.playerId) return 'Oneself';
  if (masterId === catcher.playerId) return 'OwnPet';
  if (!hasUnlockedPets(stage)) return 'GuestLocked';
  if (isBlocked) return 'Blocked';
  if (stage > catcher.stage + MAX_STAGES_AHEAD) return 'TooFar';
  return restDt > now ? 'Resting' : undefined;
}

/**
 * Work of a pet since its master last collected the pay. `stage` determines the amount of the pay and doesn't change
 * until the next collection.
 */
export interface PetWork {
  readonly stage?: number;
  readonly lGotRewardDt?: number;
  /** Public data of the pet. It contains the pet's current stage, which is used if `stage` is missing. */
  readonly baseInfo?: { readonly riskLayer?: number };
}

/**
 * Returns the seconds that a pet has worked since its master last collected the pay, up to the maximum working time.
 */
export const getSecondsWorked = ({ lGotRewardDt = 0 }: PetWork, now: number): number =>
  Math.min(MAX_WORK_TIME, Math.max(0, now - lGotRewardDt));

/** Returns the given amount of the item or currency in which the work of pets is paid. */
export function petWorkPay(num: number): EntityTriple {
  const [type, code] = ConstLO.value('FriendPetWorkReward')?.[0] ?? [0, 0];
  return [type, code, num];
}

/** Amount that a pet's work has earned until `now`. */
export function calculateWorkEarnings(work: PetWork, now: number): number {
  const [type, code] = petWorkPay(0);
  const idleRewards = HangUpLO.get(work.stage ?? work.baseInfo?.riskLayer ?? 0)?.hangUpReward ?? [];
  const rate = idleRewards.findLast((each) => each[0] === type && each[1] === code)?.[2] ?? 0;
  return Math.floor(Math.floor(getSecondsWorked(work, now) / IDLE_STEP_SECONDS) * rate * WORK_PAY_RATIO);
}

/** Whether enough time has passed since the last interaction of two players. */
export const canInteractAgain = (lInteractDt = 0, now = 0): boolean => lInteractDt + INTERACTION_COOLDOWN <= now;
