/*
 * Cuts a flat list of rewards into chunks of five and hands the chunk of one list item to its
 * cells through the `reward_cells` binding.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { RewardEntry } from './CommonRewardBaseItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RewardRow: RewardRow;
  }
}

export const REWARDS_PER_ROW = 5;

/** A row of rewards, centred if it isn't full. */
@RefClass
export class RewardRow extends ListItemRenderComponent<RewardEntry[]> {
  reward_cells(): BoundValues {
    return { dataProvider: this.data };
  }
}

/**
 * 12 entries give rows of 5, 5 and 2. Without entries there are no rows.
 */
export function splitIntoRows<E>(entries: readonly E[], length = REWARDS_PER_ROW): E[][] {
  const rows: E[][] = [];
  for (let i = 0; i < entries.length; i += length) rows.push(entries.slice(i, i + length));
  return rows;
}
