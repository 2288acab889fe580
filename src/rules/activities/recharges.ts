import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Rewards = readonly EntityTriple[];

/**
 * Reward for players whose payments reach the total `amount`; free if `amount` is 0. The rewards are grouped into
 * stages. A stage only appears when the player has claimed all rewards of the previous stage.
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
        /** Total payments of the player, in yuan. */
        readonly amount: number;
        readonly rechargeTargeted: readonly number[];
      };
    };
    [Code.OpenServerRecharge]: {
      config: readonly [unused: 0, cycles: readonly (readonly [cycle: number, rows: readonly RechargeRow[]])[]];
      /** `targeted` contains the ids of the claimed rewards, as a JSON list. */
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
 * Returns the rewards of the first stage that has an unclaimed reward. If this is the last stage and it has only one
 * reward, the rewards of the previous stage are returned, too.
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
