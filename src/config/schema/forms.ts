import { Int, json, listOf, textOf } from './Column';
import type { EntityTriple } from './entities';

/** Text with a list of [type, code, num] triples: rewards, costs, prices. */
export const Entities = textOf<readonly EntityTriple[]>();
/** The same, decoded while the table is read. */
export const EntityTriples = json<readonly EntityTriple[]>();

export type AttrList = readonly (readonly [attr: number, value: number])[];
/** Text with a list of [attribute type, value] pairs. */
export const Attrs = textOf<AttrList>();

/** Text with a list of codes. */
export const Codes = textOf<readonly number[]>();

/** An enemy of a stage; its strength is in thousandths of a hero of that level. */
export type CreepPlace = readonly [creep: number, level: number, strength: number];
/** Text that places one enemy. */
export const Creep = textOf<CreepPlace>();
/** Text with a list of enemies. */
export const Creeps = textOf<readonly CreepPlace[]>();

/**
 * What opens a feature, goods or a gift: the kind of condition (`UnlockType_Common_Enum`), then the values it needs, in the
 * order in which the kind's name names them: [LevelAndServerOpenDay, 30, 7]. Without a condition, as without a row, all is
 * open; [Enable, 0] never opens.
 */
export type UnlockCondition = ArrayLike<number>;
export const Unlock = listOf(Int);

/** The places of a fight's enemies. */
export const fiveCreeps = { creep1: Creep, creep2: Creep, creep3: Creep, creep4: Creep, creep5: Creep };
export const sixCreeps = { ...fiveCreeps, creep6: Creep };
