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

/**
 * Returns the player's remaining attempts and other counts for today. They are reset at the first call on a new day.
 */
export function dailyAttemptsOf(player: Player) {
  const attemptsToday = savedAttemptsOf(player);
  const day = dayOf(player.now);
  if (attemptsToday.day !== day) Object.assign(attemptsToday, { day, ...createDailyState() });
  return attemptsToday;
}

/** Uses up one of today's attempts. Throws the given error if none is left. */
export function useAttempt(player: Player, attemptType: keyof typeof MAX_DAILY_TIMES, errorCode: ErrorCode): void {
  const attemptsToday = dailyAttemptsOf(player);
  if (attemptsToday[attemptType] < 1) throw new RequestError(errorCode);
  attemptsToday[attemptType]--;
}

export function buyCatchAttempts(player: Player, num: number, done: number): Cost {
  const attemptsToday = dailyAttemptsOf(player);
  const offer = { moduleId: Module.FriendPet, most: MAX_DAILY_CATCH_PURCHASES, bought: attemptsToday.buyTimes };
  const clientCost = chargeDailyPurchase(player, offer, { num, done });
  attemptsToday.buyTimes += num;
  attemptsToday.catchTimes += num;
  return clientCost;
}
