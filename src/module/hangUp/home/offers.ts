import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Activity } from '#define/Activity';
import { PerformType } from '#define/PerformType';
import { Json } from '#extension/collection/Json';
import { type ActivityData, type ActivityInfo, activities } from './neighbours';

// Which activities have something left for the player. All of it comes from the server and may be missing.

const now = () => TimerManager.Ins.getServerTime();

/** Seconds until an activity ends. */
export const timeLeft = (code: Activity) => (): number => activities().getActivityEndDt(code) - now();

/** Asks only while the activity is open and the player's data are there. */
const isOpenWith = (code: Activity, hasMore: (data: ActivityData, info: ActivityInfo) => boolean) => (): boolean => {
  const data = activities().getData(code);
  const info = activities().getInfo(code);
  return data !== undefined && info !== undefined && activities().isOpen(code) && hasMore(data, info);
};

const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** What is no list, or no JSON at all, counts as an empty one. */
export function listIn(text: string | undefined): readonly unknown[] {
  try {
    return listOf(Json.parse(text));
  } catch {
    return [];
  }
}

/** Rows and records begin with the code of what they are about. */
const codeOf = (entry: unknown): number => Number(Array.isArray(entry) ? entry[0] : entry);

export const isTaken = ({ targeted }: ActivityData, code: number): boolean =>
  listOf(targeted).some((entry) => codeOf(entry) === code);

/** The player has paid as much as the first tier asks, and has claimed nothing. */
export const hasNamedRecharge = isOpenWith(Activity.UserNameRecharge, ({ targeted, amount = 0 }, { content }) => {
  const isOffered = Boolean(SDKMgr.Ins.getPerformConfig(PerformType.BindPhone, true));
  const [firstTier] = listIn(content);
  const [, asked] = listOf(firstTier);
  return isOffered && listOf(targeted).length === 0 && amount >= Number(asked);
});

export const hasFirstRecharge = isOpenWith(
  Activity.FirstRecharge,
  ({ rewardTargeted }, { config }) => listIn(rewardTargeted).length < listOf(config).length,
);

export const hasNewFirstRecharge = isOpenWith(
  Activity.Newfirstrecharge,
  ({ oneisget, twoisget, threeisget }) => !(oneisget && twoisget && threeisget),
);

/** It follows the new first recharge. */
export function hasCareerGift(): boolean {
  const { Newfirstrecharge, CareerGift } = Activity;
  const isPaid = activities().getInfo(Newfirstrecharge) && activities().getData(Newfirstrecharge)?.lDt;
  return Boolean(isPaid) && activities().isOpen(CareerGift);
}

export function hasPassGift(): boolean {
  const data = activities().getData(Activity.PassGift);
  if (!data || !activities().isOpen(Activity.PassGift)) return false;
  return Object.entries(data.timeLimit ?? {}).some(
    ([code, { endDt }]) => endDt >= now() && !isTaken(data, Number(code)),
  );
}

export const hasLoginTask = isOpenWith(Activity.SevenLoginDay, ({ tasks }, { config }) => {
  const open = Object.values(tasks ?? {}).filter(({ targeted }) => !targeted);
  return listOf(config?.[1]).some((row) => open.some(({ code }) => Number(code) === codeOf(row)));
});

export const hasSmallGift = isOpenWith(Activity.SmallGift, (data, { config }) =>
  listOf(config).some((row) => !isTaken(data, codeOf(row))),
);

export const isOpen = (code: Activity) => (): boolean => activities().isOpen(code);

export function luckyGiftTime(): number {
  const { NoRechargeGift } = Activity;
  const [gift] = activities().getData(NoRechargeGift)?.giftL ?? [];
  return activities().isOpen(NoRechargeGift) && gift ? gift.dt - now() : 0;
}
