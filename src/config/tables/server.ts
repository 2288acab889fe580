import { Int, json } from '../schema/Column';
import { table } from '../schema/table';

/** What the server says of activities: their goods, prizes and prices, in the shape that each one's client reads. */
export class ActivityRowsLO extends table(
  { key: 'code' },
  { code: Int, config: json<unknown>(), content: json<unknown>() },
) {}
