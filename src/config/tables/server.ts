import { Int, json } from '../schema/Column';
import { EntityTriples } from '../schema/columnTypes';
import { table } from '../schema/table';

/**
 * Goods, prizes and prices of activities. The server sends them in the format that each activity's client code reads.
 */
export class ActivityRowsLO extends table(
  { key: 'code' },
  {
    code: Int,
    config: json<unknown>(),
    content: json<unknown>(),
    /**
     * Items that the player needs for the activity. Each amount is the number of items that one hour of idle rewards
     * gives. At the end of the activity, leftover items are exchanged for food.
     */
    tokens: EntityTriples,
  },
) {}
