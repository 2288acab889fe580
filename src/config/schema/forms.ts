import { Int, json, listOf, textOf } from './Column';
import { entitiesOf } from './names';

/** Text with a list of [type, code, num] triples: rewards, costs, prices. */
export const Entities = textOf(entitiesOf);
/** The same, decoded while the table is read. */
export const EntityTriples = json(entitiesOf);

/** Text with a list of codes. */
export const Codes = textOf<readonly number[]>();

/**
 * What opens a feature, goods or a gift: the kind of condition (`UnlockType_Common_Enum`), then the values it needs, in the
 * order in which the kind's name names them: [LevelAndServerOpenDay, 30, 7]. Without a condition, as without a row, all is
 * open; [Enable, 0] never opens.
 */
export type UnlockCondition = ArrayLike<number>;
export const Unlock = listOf(Int);
