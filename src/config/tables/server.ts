import { Int, json } from '../schema/Column';
import { EntityTriples } from '../schema/forms';
import { table } from '../schema/table';

/** What the server says of activities: their goods, prizes and prices, in the shape that each one's client reads. */
export class ActivityRowsLO extends table(
  { key: 'code' },
  {
    code: Int,
    config: json<unknown>(),
    content: json<unknown>(),
    /** What it is played with, and how many the pot brings in an hour while it runs. What is left at its end comes back as food. */
    tokens: EntityTriples,
  },
) {}
