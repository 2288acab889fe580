import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { type Column, Int, Text } from './Column';
import type { EntityTriple } from './entities';

/**
 * Function that returns a table. It is only called after all tables have been declared, because tables can refer to
 * each other.
 */
type TableGetter = () => unknown;

export const rowName = (table: unknown, code: unknown): string => `${(table as { name: string }).name} ${code}`;
export const entityName = (type: number, code: unknown): string => `${EEntityType_Common_Enum[type]} ${code}`;

/** Names of the entities in a list, for reference checks. */
export const entityNamesOf = (triples: readonly EntityTriple[]): string[] =>
  triples.map(([type, code]) => entityName(type, code));

/** Names of the rows that a list of codes refers to, without code 0. */
export const rowNamesOf =
  (table: TableGetter) =>
  (codes: readonly number[]): string[] =>
    codes.filter((code) => code !== 0).map((code) => rowName(table(), code));

/**
 * Column with the code of a row in another table; 0 for none. If two tables refer to each other, pass `(): unknown =>
 * …` as `table`; otherwise the compiler reports a circular type.
 */
export const rowRef = (table: TableGetter): Column<number> => ({
  ...Int,
  references: (code) => rowNamesOf(table)([code]),
});

/** Path of a picture; '' for none. */
export const Picture: Column<string> = { ...Text, references: (path) => (path === '' ? [] : [path]) };

/** Name of a picture in `folder`. */
export const pictureIn = (folder: string): Column<string> => ({ ...Text, references: (name) => [`${folder}/${name}`] });
