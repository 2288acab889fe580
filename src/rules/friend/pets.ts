import { IDLE_STEP } from '#config/growth/idling';
import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { UnlockLO } from '#config/tables/module';
import { HangUpLO } from '#config/tables/stage';
import type { CatchTrouble } from '#define/FriendPet';
import { HOUR, MINUTE } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Somebody who was caught goes home after so long, however many masters he had, and then nobody catches him for a while. */
export const STAY = 24 * HOUR;
export const REST = 4 * HOUR;
/** So long a pet works; then he waits until his master collects. */
export const WORK_TIME = 8 * HOUR;
/** Two of them play with one another at most so often, from each side. */
export const INTERACT_EVERY = 30 * MINUTE;

/** How often a player may do each thing a day. */
export const DAILY_TIMES = { interactTimes: 8, askHelpTimes: 3, catchTimes: 5, rebelTimes: 3 };
/** So many more captures can be bought each day. */
export const DAILY_CATCH_PURCHASES = 3;
/** So many likes are paid each day. */
export const DAILY_PAID_LIKES = 5;

/** Power for a capture. */
export const CATCH_POWER = 3;
/** Nobody catches a player who is more stages ahead. */
export const REACH = 40;

/** An hour of work brings a minute of what the pet's stage pays, to the master and to the pet. */
export const WORK_SHARE = 1 / 60;

/** The stages behind which each kennel opens. */
export const kennelStages = (): readonly number[] => [
  UnlockLO.get(Module.FriendPet)?.condition?.[1] ?? 0,
  80,
  120,
  160,
  240,
];

/** How many pets somebody can keep who fights for that stage. */
export const kennelsAt = (stage: number): number => kennelStages().filter((passed) => stage > passed).length;

/** Whoever fights for that stage can catch others, and be caught. */
export const playsPets = (stage = 0): boolean => kennelsAt(stage) > 0;

/** Somebody who wants a pet. */
export interface Catcher {
  readonly playerId: number;
  /** The stage that he fights for. */
  readonly stage: number;
  readonly power: number;
  readonly catchTimes: number;
  /** How many pets he has. */
  readonly pets: number;
}

/** Somebody who may be caught. */
export interface Guest {
  readonly playerId: number;
  readonly stage: number;
  readonly masterId?: number;
  /** Until then nobody catches him. */
  readonly restDt?: number;
  /** One of the two is on the black list of the other. */
  readonly isBlocked?: boolean;
}

/** Why a player can catch nobody at all now; nothing when he can. */
export function catcherTrouble({ stage, power, catchTimes, pets }: Catcher): CatchTrouble | undefined {
  if (!playsPets(stage)) return 'Locked';
  if (pets >= kennelsAt(stage)) return 'NoKennel';
  if (catchTimes < 1) return 'NoTry';
  return power < CATCH_POWER ? 'NoPower' : undefined;
}

/** Why a player can't catch somebody now; nothing when he can. */
export const catchTrouble = (catcher: Catcher, guest: Guest, now: number): CatchTrouble | undefined =>
  guestTrouble(catcher, guest, now) ?? catcherTrouble(catcher);

/** The same for as long as he has all that he needs himself. */
export function guestTrouble(
  catcher: Pick<Catcher, 'playerId' | 'stage'>,
  { playerId, stage, masterId, restDt = 0, isBlocked }: Guest,
  now: number,
): CatchTrouble | undefined {
  if (playerId === catcher.playerId) return 'Oneself';
  if (masterId === catcher.playerId) return 'OwnPet';
  if (!playsPets(stage)) return 'GuestLocked';
  if (isBlocked) return 'Blocked';
  if (stage > catcher.stage + REACH) return 'TooFar';
  return restDt > now ? 'Resting' : undefined;
}

/** Work since the master last collected: the pet is paid by one stage until he does so again. */
export interface Work {
  readonly stage?: number;
  readonly lGotRewardDt?: number;
  /** Who works. Where nobody has noted the stage, his own counts. */
  readonly baseInfo?: { readonly riskLayer?: number };
}

/** For so many seconds he has worked. */
export const workedFor = ({ lGotRewardDt = 0 }: Work, now: number): number =>
  Math.min(WORK_TIME, Math.max(0, now - lGotRewardDt));

/** So much of what work is paid in. */
export function payFor(num: number): EntityTriple {
  const [type, code] = ConstLO.value('FriendPetWorkReward')?.[0] ?? [0, 0];
  return [type, code, num];
}

/** What his work has earned by now. */
export function earnedBy(work: Work, now: number): number {
  const [type, code] = payFor(0);
  const rates = HangUpLO.get(work.stage ?? work.baseInfo?.riskLayer ?? 0)?.hangUpReward ?? [];
  const rate = rates.findLast((each) => each[0] === type && each[1] === code)?.[2] ?? 0;
  return Math.floor(Math.floor(workedFor(work, now) / IDLE_STEP) * rate * WORK_SHARE);
}

/** Whether two may play with one another again. */
export const isPlayTime = (lInteractDt = 0, now = 0): boolean => lInteractDt + INTERACT_EVERY <= now;
