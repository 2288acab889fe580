import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { type Column, Int, Text } from './Column';
import type { EntityTriple } from './entities';

/** Asked for when all tables are declared, since they name one another, and themselves. */
type LateTable = () => unknown;

export const rowName = (table: unknown, code: unknown): string => `${(table as { name: string }).name} ${code}`;
export const entityName = (type: number, code: unknown): string => `${EEntityType_Common_Enum[type]} ${code}`;

/** What lists of entities name. */
export const entitiesOf = (triples: readonly EntityTriple[]): string[] =>
  triples.map(([type, code]) => entityName(type, code));

/** What codes of a table's rows name, except 0. */
export const rowsOf =
  (table: LateTable) =>
  (codes: readonly number[]): string[] =>
    codes.filter((code) => code !== 0).map((code) => rowName(table(), code));

/** The code of a table's row, 0 for none. Where tables name each other or themselves, `(): unknown =>`. */
export const rowOf = (table: LateTable): Column<number> => ({ ...Int, names: (code) => rowsOf(table)([code]) });

/** The path of a picture, '' for none. */
export const Picture: Column<string> = { ...Text, names: (path) => (path === '' ? [] : [path]) };

/** The name of a picture in a folder. */
export const pictureIn = (folder: string): Column<string> => ({ ...Text, names: (name) => [`${folder}/${name}`] });
