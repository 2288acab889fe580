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
     * Items needed for playing the activity, and their number per hour of idle rewards. At the end of a run, leftover
     * items are exchanged for food.
     */
    tokens: EntityTriples,
  },
) {}
