import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { PerformType } from '#define/PerformType';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { type ActivityData, activities } from '../activities';
import { codeOf, isOpenWith, isTaken, listIn, listOf } from '../records';

// Which offers have something left for the player.

const { UserNameRecharge, FirstRecharge, Newfirstrecharge, CareerGift, PassGift, SmallGift, NoRechargeGift } =
  EActivityType_Activity_Enum;

const now = () => TimerManager.Ins.getServerTime();

/** The player has paid as much as the first tier asks, and has claimed nothing. */
export const hasNamedRecharge = isOpenWith(
  UserNameRecharge,
  ({ targeted, amount = 0 }: ActivityData & { amount?: number }, { content }) => {
    const isOffered = Boolean(SDKMgr.Ins.getPerformConfig(PerformType.BindPhone, true));
    const [firstTier] = listIn(content);
    const [, asked] = listOf(firstTier);
    return isOffered && listOf(targeted).length === 0 && amount >= Number(asked);
  },
);

export const hasFirstRecharge = isOpenWith(
  FirstRecharge,
  ({ rewardTargeted }: ActivityData & { rewardTargeted?: string }, { config }) =>
    listIn(rewardTargeted).length < listOf(config).length,
);

interface FirstDays extends ActivityData {
  readonly oneisget?: unknown;
  readonly twoisget?: unknown;
  readonly threeisget?: unknown;
  /** When the player paid. */
  readonly lDt?: number;
}

export const hasNewFirstRecharge = isOpenWith(
  Newfirstrecharge,
  ({ oneisget, twoisget, threeisget }: FirstDays) => !(oneisget && twoisget && threeisget),
);

/** It follows the new first recharge. */
export function hasCareerGift(): boolean {
  const data: FirstDays | undefined = activities().getInfo(Newfirstrecharge) && activities().getData(Newfirstrecharge);
  return Boolean(data?.lDt) && activities().isOpen(CareerGift);
}

interface TimedGifts extends ActivityData {
  readonly timeLimit?: Readonly<Record<string, { readonly endDt: number }>>;
}

export function hasPassGift(): boolean {
  const data: TimedGifts | undefined = activities().getData(PassGift);
  if (!data || !activities().isOpen(PassGift)) return false;
  return Object.entries(data.timeLimit ?? {}).some(
    ([code, { endDt }]) => endDt >= now() && !isTaken(data, Number(code)),
  );
}

export const hasSmallGift = isOpenWith(SmallGift, (data, { config }) =>
  listOf(config).some((row) => !isTaken(data, codeOf(row))),
);

interface LuckyGifts extends ActivityData {
  readonly giftL?: readonly { readonly dt: number }[];
}

export function luckyGiftTime(): number {
  const data: LuckyGifts | undefined = activities().getData(NoRechargeGift);
  const [gift] = data?.giftL ?? [];
  return activities().isOpen(NoRechargeGift) && gift ? gift.dt - now() : 0;
}
