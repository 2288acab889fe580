import { Int, json, jsonText, listOf } from './Column';
import { entityNamesOf } from './references';

/** Text with a list of [type, code, num] triples: rewards, costs, prices. */
export const Entities = jsonText(entityNamesOf);
/** List of [type, code, num] triples, decoded while the table is read. */
export const EntityTriples = json(entityNamesOf);

/** Text with a list of codes. */
export const Codes = jsonText<readonly number[]>();

/**
 * Condition that unlocks a feature, an offer or a gift: the kind (`UnlockType_Common_Enum`), then its values in the
 * order of the kind's name, such as [LevelAndServerOpenDay, 30, 7]. An empty condition is always met, [Enable, 0]
 * never.
 */
export type UnlockCondition = ArrayLike<number>;
export const Unlock = listOf(Int);
