import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Rewards = readonly EntityTriple[];

/**
 * Reward for a total amount of payments; free if the amount is 0. The rewards of a stage only appear when all rewards
 * of the previous stage have been claimed.
 */
export type RechargeRow = readonly [id: number, amount: number, rewards: Rewards, stage: number];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.WishGifts]: {
      config: readonly [
        packs: readonly (readonly [id: number, goods: number, rewards: Rewards, most: number])[],
        targets: readonly (readonly [amount: number, rewards: Rewards])[],
      ];
      data: {
        readonly giftTargeted: readonly (readonly [id: number, times: number])[];
        /** Total payments of the player, in 元. */
        readonly amount: number;
        readonly rechargeTargeted: readonly number[];
      };
    };
    [Code.OpenServerRecharge]: {
      config: readonly [unused: 0, cycles: readonly (readonly [cycle: number, rows: readonly RechargeRow[]])[]];
      /** `targeted` is a JSON list of the claimed rows' ids. */
      data: { readonly amount: number; readonly targeted: string; readonly curCycle: number };
    };
    [Code.RechargeTargetDay]: {
      content: readonly [unused: 0, rows: readonly (readonly [id: number, days: number, rewards: Rewards])[]];
      /** `day` is the number of days on which the player has paid. */
      data: { readonly day: number; readonly targeted: readonly number[] };
    };
  }
}

/**
 * Returns the rewards of the current stage, which is the first one with an unclaimed reward. If the last stage has only
 * one reward, it is shown together with those of the previous stage.
 */
export function getCurrentStageRows(rows: readonly RechargeRow[], claimed: readonly number[]): RechargeRow[] {
  let shown: RechargeRow[] = [];
  let current = 1;
  for (const [index, row] of rows.entries()) {
    const stage = row[3] || 1;
    if (stage > current) {
      if (!shown.every(([id]) => claimed.includes(id))) break;
      if (index < rows.length - 1) shown = [];
      current = stage;
    }
    shown.push(row);
  }
  return shown;
}
