import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type DayRewards = readonly [day: number, rewards: readonly EntityTriple[]];

interface FirstRecharge {
  config: readonly [goods: number, days: readonly DayRewards[]];
  data: {
    /** Time when the player bought the offer; 0 if the player hasn't bought it. */
    readonly lDt: number;
    readonly oneisget: boolean;
    readonly twoisget: boolean;
    readonly threeisget: boolean;
    /** `isQuiet` is true if the view of the offer only opens when the player taps it, not by itself. */
    readonly extra?: { readonly isQuiet: boolean };
  };
}

/**
 * Reward for players whose payments reach the total `sum`. A reward with `day` 1 is available on the same day, one with
 * `day` 2 on the next day, and so on.
 */
export type TierRow = readonly [code: number, sum: number, day: number, rewards: readonly EntityTriple[]];

interface RechargeTiers {
  config: readonly TierRow[];
  data: {
    /** Codes of the claimed rewards, as a JSON list. */
    readonly rewardTargeted: string;
    /** Codes of the rewards that can be claimed now. */
    readonly ready: readonly number[];
    /** Total payments of the player, in yuan. */
    readonly amount: number;
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.Newfirstrecharge]: FirstRecharge;
    [Code.FirstRecharge]: RechargeTiers;
  }
}

export interface FirstRechargeDay {
  readonly day: number;
  readonly rewards: readonly EntityTriple[];
  readonly isReceive: boolean;
  readonly isCanReceive: boolean;
}

/** Returns the rewards of the first recharge. `today` is the number of the current day. */
export function getFirstRechargeRewards(
  [, days]: FirstRecharge['config'],
  { lDt, oneisget, twoisget, threeisget }: FirstRecharge['data'],
  today: number,
): FirstRechargeDay[] {
  const claimed = [oneisget, twoisget, threeisget];
  return days.map(([day, rewards]) => ({
    day,
    rewards,
    isReceive: Boolean(claimed[day - 1]),
    isCanReceive: lDt > 0 && day >= 1 && day <= Math.min(today, claimed.length),
  }));
}
