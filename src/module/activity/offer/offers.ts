import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type Pack, type PackCode, packsIn } from '#rules/activities/packs';
import type { ActivityData } from '#rules/activities/types';
import { isBindingOffered } from '../../player/phoneBinding';
import { activities, isOpenWith } from '../activities';
import { isTaken, listIn, listOf } from '../records';

// Which offers have something left for the player.

const now = () => TimerManager.Ins.getServerTime();

/** The player has paid as much as the first tier asks, and has claimed nothing. */
export const hasNamedRecharge = isOpenWith(
  Code.UserNameRecharge,
  ({ targeted, amount = 0 }: ActivityData & { amount?: number }, { content }) => {
    const [firstTier] = listIn(content);
    const [, asked] = listOf(firstTier);
    return isBindingOffered() && listOf(targeted).length === 0 && amount >= Number(asked);
  },
);

export const hasFirstRecharge = isOpenWith(
  Code.FirstRecharge,
  ({ rewardTargeted }, { config = [] }) => listIn(rewardTargeted).length < config.length,
);

export const hasNewFirstRecharge = isOpenWith(
  Code.Newfirstrecharge,
  ({ oneisget, twoisget, threeisget }) => !(oneisget && twoisget && threeisget),
);

/** The gifts of an activity that are there at a moment, and that the player hasn't bought. */
export function packsOf(code: PackCode, time = now()): Pack[] {
  const [info, data] = [activities().getInfo(code), activities().getData(code)];
  return info && data ? packsIn(code, info, data, time) : [];
}

export const hasGift = (code: PackCode) => (): boolean => activities().isOpen(code) && packsOf(code).length > 0;

const isCareerGiftOpen = hasGift(Code.CareerGift);

/** It is for whoever has made the first recharge. */
export function hasCareerGift(): boolean {
  const { Newfirstrecharge: first } = Code;
  const isBought = activities().getInfo(first) && activities().getData(first)?.lDt;
  return Boolean(isBought) && isCareerGiftOpen();
}

export const hasSmallGift = isOpenWith(Code.SmallGift, (data, { config = [] }) =>
  config.some(([gift]) => !isTaken(data, gift)),
);
