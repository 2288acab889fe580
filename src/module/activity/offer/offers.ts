import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getAvailablePacks, type Pack, type PackCode } from '#rules/activities/packs';
import type { ActivityData } from '#rules/activities/types';
import { isBindingOffered } from '../../player/phoneBinding';
import { activities, isOpenWith } from '../activities';
import { isClaimed, listOf, parseList } from '../activityData';

// The functions in this file find out which offers still have something for the player.

const now = () => TimerManager.Ins.getServerTime();

/**
 * Whether the player can claim the reward of the personal customer service: the payments reach the first tier, and
 * nothing is claimed yet.
 */
export const hasNamedRecharge = isOpenWith(
  Code.UserNameRecharge,
  ({ targeted, amount = 0 }: ActivityData & { amount?: number }, { content }) => {
    const [firstTier] = parseList(content);
    const [, requiredAmount] = listOf(firstTier);
    return isBindingOffered() && listOf(targeted).length === 0 && amount >= Number(requiredAmount);
  },
);

export const hasFirstRecharge = isOpenWith(
  Code.FirstRecharge,
  ({ rewardTargeted }, { config = [] }) => parseList(rewardTargeted).length < config.length,
);

export const hasNewFirstRecharge = isOpenWith(
  Code.Newfirstrecharge,
  ({ oneisget, twoisget, threeisget }) => !(oneisget && twoisget && threeisget),
);

/** Returns the gifts of an activity that are available at `time` and not bought yet. */
export function packsOf(code: PackCode, time = now()): Pack[] {
  const [info, data] = [activities().getInfo(code), activities().getData(code)];
  return info && data ? getAvailablePacks(code, info, data, time) : [];
}

export const hasGift = (code: PackCode) => (): boolean => activities().isOpen(code) && packsOf(code).length > 0;

const isCareerGiftOpen = hasGift(Code.CareerGift);

/** Whether the gift that follows the first recharge is available. */
export function hasCareerGift(): boolean {
  const { Newfirstrecharge: firstRechargeCode } = Code;
  const isBought = activities().getInfo(firstRechargeCode) && activities().getData(firstRechargeCode)?.lDt;
  return Boolean(isBought) && isCareerGiftOpen();
}

export const hasSmallGift = isOpenWith(Code.SmallGift, (data, { config = [] }) =>
  config.some(([gift]) => !isClaimed(data, gift)),
);
