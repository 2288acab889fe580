import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Day = readonly [day: number, rewards: readonly EntityTriple[]];

interface FirstRecharge {
  config: readonly [goods: number, days: readonly Day[]];
  data: {
    /** When the player bought it; 0 before. */
    readonly lDt: number;
    readonly oneisget: boolean;
    readonly twoisget: boolean;
    readonly threeisget: boolean;
    /** It waits for a tap. */
    readonly extra?: { readonly isQuiet: boolean };
  };
}

/** What a sum of payments brings on a day: the first one when it is reached, the next ones each a day later. */
export type TierRow = readonly [code: number, sum: number, day: number, rewards: readonly EntityTriple[]];

interface Tiers {
  config: readonly TierRow[];
  data: {
    /** JSON: the codes of the rows that were claimed. */
    readonly rewardTargeted: string;
    /** Those that can be claimed now. */
    readonly ready: readonly number[];
    /** What the player has paid, in 元. */
    readonly amount: number;
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.Newfirstrecharge]: FirstRecharge;
    [Code.FirstRecharge]: Tiers;
  }
}

export interface FirstDay {
  readonly day: number;
  readonly rewards: readonly EntityTriple[];
  readonly isReceive: boolean;
  readonly isCanReceive: boolean;
}

/** The days of the first recharge, when it has come to `today`. */
export function firstDays(
  [, days]: FirstRecharge['config'],
  { lDt, oneisget, twoisget, threeisget }: FirstRecharge['data'],
  today: number,
): FirstDay[] {
  const taken = [oneisget, twoisget, threeisget];
  return days.map(([day, rewards]) => ({
    ...{ day, rewards, isReceive: Boolean(taken[day - 1]) },
    isCanReceive: lDt > 0 && day >= 1 && day <= Math.min(today, taken.length),
  }));
}
