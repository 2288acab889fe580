import { Int, json, listOf, textOf } from './Column';
import { entitiesOf } from './names';

/** Text with a list of [type, code, num] triples: rewards, costs, prices. */
export const Entities = textOf(entitiesOf);
/** List of [type, code, num] triples, decoded while the table is read. */
export const EntityTriples = json(entitiesOf);

/** Text with a list of codes. */
export const Codes = textOf<readonly number[]>();

/**
 * Condition that unlocks a feature, an offer or a gift: the kind (`UnlockType_Common_Enum`), then its values in the
 * order of the kind's name, such as [LevelAndServerOpenDay, 30, 7]. An empty condition is always met, [Enable, 0]
 * never.
 */
export type UnlockCondition = ArrayLike<number>;
export const Unlock = listOf(Int);
