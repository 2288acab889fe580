import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Rewards = readonly EntityTriple[];

/** What a sum of payments brings; without a sum it is free. Rows of a later stage wait for those before. */
export type StageRow = readonly [id: number, amount: number, rewards: Rewards, stage: number];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.WishGifts]: {
      config: readonly [
        packs: readonly (readonly [id: number, goods: number, rewards: Rewards, most: number])[],
        targets: readonly (readonly [amount: number, rewards: Rewards])[],
      ];
      data: {
        readonly giftTargeted: readonly (readonly [id: number, times: number])[];
        /** What the player has paid, in 元. */
        readonly amount: number;
        readonly rechargeTargeted: readonly number[];
      };
    };
    [Code.OpenServerRecharge]: {
      config: readonly [unused: 0, cycles: readonly (readonly [cycle: number, rows: readonly StageRow[]])[]];
      /** `targeted` is JSON: the ids of the rows that were claimed. */
      data: { readonly amount: number; readonly targeted: string; readonly curCycle: number };
    };
    [Code.RechargeTargetDay]: {
      content: readonly [unused: 0, rows: readonly (readonly [id: number, days: number, rewards: Rewards])[]];
      /** On so many days has the player paid. */
      data: { readonly day: number; readonly targeted: readonly number[] };
    };
  }
}

/**
 * The rows of the first stage that has something left to be claimed. The last row of all comes with the stage before it, once
 * that is claimed, even when it has a stage to itself.
 */
export function rowsOfStage(rows: readonly StageRow[], claimed: readonly number[]): StageRow[] {
  let shown: StageRow[] = [];
  let current = 1;
  for (const [place, row] of rows.entries()) {
    const stage = row[3] || 1;
    if (stage > current) {
      if (!shown.every(([id]) => claimed.includes(id))) break;
      if (place < rows.length - 1) shown = [];
      current = stage;
    }
    shown.push(row);
  }
  return shown;
}
