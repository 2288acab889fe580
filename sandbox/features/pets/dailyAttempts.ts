import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MAX_DAILY_CATCH_PURCHASES, MAX_DAILY_TIMES } from '#rules/friend/petCount';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import type { Cost } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { type ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';

const createDailyState = () => ({ ...MAX_DAILY_TIMES, buyTimes: 0, paidLikes: 0, helperIds: [] as number[] });

const savedAttemptsOf = playerState('petTimes', () => ({ day: 0, ...createDailyState() }));

/** Returns the player's remaining attempts for today and today's counts. They are reset on a new day. */
export function dailyAttemptsOf(player: Player) {
  const today = savedAttemptsOf(player);
  const day = dayOf(player.now);
  if (today.day !== day) Object.assign(today, { day, ...createDailyState() });
  return today;
}

/** Uses up one of today's attempts. Throws the given error if none is left. */
export function useAttempt(player: Player, attemptType: keyof typeof MAX_DAILY_TIMES, errorCode: ErrorCode): void {
  const today = dailyAttemptsOf(player);
  if (today[attemptType] < 1) throw new RequestError(errorCode);
  today[attemptType]--;
}

export function buyCatchAttempts(player: Player, num: number, done: number): Cost {
  const today = dailyAttemptsOf(player);
  const offer = { moduleId: Module.FriendPet, most: MAX_DAILY_CATCH_PURCHASES, bought: today.buyTimes };
  const clientCost = chargeDailyPurchase(player, offer, { num, done });
  today.buyTimes += num;
  today.catchTimes += num;
  return clientCost;
}
