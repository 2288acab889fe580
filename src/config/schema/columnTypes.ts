import { Int, json, jsonText, listOf } from './Column';
import { entityNamesOf } from './references';

/** Text with a list of [type, code, num] triples: rewards, costs, prices. */
export const Entities = jsonText(entityNamesOf);
/** List of [type, code, num] triples, decoded while the table is read. */
export const EntityTriples = json(entityNamesOf);

/** Text with a list of codes. */
export const Codes = jsonText<readonly number[]>();

/**
 * Condition that unlocks a feature, an offer or a gift. The kind (`UnlockType_Common_Enum`) comes first, followed by
 * its values: [LevelAndServerOpenDay, 30, 7] means level 30 and day 7 of the server. An empty condition is always met,
 * and [Enable, 0] is never met.
 */
export type UnlockCondition = ArrayLike<number>;
export const Unlock = listOf(Int);
