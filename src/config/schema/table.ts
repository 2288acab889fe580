import { Dictionary, type Key } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { Column } from './Column';
import type { ConfigParserOutVo } from './ConfigParserOutVo';
import { RowWalk, type Shelf } from './RowWalk';
import { TableRow } from './TableRow';

export type Columns = Record<string, Column<unknown, never>>;

export type RowOf<C extends Columns> = {
  readonly [K in keyof C]: C[K] extends Column<infer V, never> ? V : never;
};

/** A row as whoever writes rows states it. */
export type PlainRow<C extends Columns> = {
  readonly [K in keyof C]: C[K] extends Column<unknown, infer P> ? P : never;
};

/** A table as parsers and writers see it. */
export interface Table<C extends Columns = Columns> {
  readonly name: string;
  readonly columns: C;
  /** The column that names a row; none where rows are kept by position. */
  readonly key: string | undefined;
  /** The kind of entity that the rows describe, if they do. */
  readonly entity: EEntityType_Common_Enum | undefined;
  /** What reading one row costs, in the units of a frame's budget. */
  readonly weight: number;
  /** It has all its rows, and keeps them. */
  readonly isRead: boolean;
  has(code: number): boolean;
  /** Reads as many of the `count` rows still to read as the budget allows; `out` tells what was done. */
  parse(reader: BinaryReader, budget: number, count: number, out: ConfigParserOutVo): void;
}

/** What a row class extends. `get` and `parseData` give rows of the class itself, with all that it adds to its columns. */
export interface RowClass<C extends Columns, Code, Store> extends Table<C> {
  new (): RowOf<C>;
  readonly store: Store;
  get<R>(this: new () => R, code: Code): R | undefined;
  parseData<R>(this: new () => R, reader: BinaryReader): R;
}

interface Identity<K> {
  key: K;
  entity?: EEntityType_Common_Enum;
}

/** A table whose rows are looked up by one of their columns. */
export function table<C extends Columns, K extends keyof C & string>({ key, entity }: Identity<K>, columns: C) {
  type Code = RowOf<C>[K] & Key;
  const store = new Dictionary<Code, RowOf<C>>();
  return rowClass(columns, { key, entity }, store, store, (code: Code) => store.getValue(code));
}

/** A table whose rows are looked up by their position. */
export function listTable<C extends Columns>(columns: C) {
  const store = new List<RowOf<C>>();
  const shelf: Shelf<RowOf<C>> = { add: (_, row) => store.add(row) };
  return rowClass(columns, {}, store, shelf, (index: number) => store.get(index));
}

function rowClass<C extends Columns, Code, Store extends { setReadonly(flag: boolean): void }>(
  columns: C,
  { key, entity }: Partial<Identity<string>>,
  store: Store,
  shelf: Shelf<RowOf<C>>,
  get: (code: Code) => RowOf<C> | undefined,
) {
  const walk = new RowWalk(columns, key);
  let isRead = false;

  class Row extends TableRow {
    static readonly columns = columns;
    static readonly key = key;
    static readonly entity = entity;
    static readonly weight = Object.values(columns).reduce((sum, column) => sum + column.weight, 0);
    static readonly store = store;
    static readonly get = get;
    static readonly has = (code: number) => get(code as Code) !== undefined;

    static get isRead() {
      return isRead;
    }

    static parseData(reader: BinaryReader) {
      const row = new this(reader, reader.offset);
      walk.pass(reader);
      return row;
    }

    static parse(reader: BinaryReader, budget: number, count: number, out: ConfigParserOutVo) {
      const rows = Math.min(Math.ceil(budget / this.weight), count);
      walk.fill(shelf, this, reader, rows);
      out.doRow = this.weight * rows;
      out.doCount = rows;
      isRead = rows === count;
      if (isRead) store.setReadonly(true);
    }
  }
  TableRow.addAccessors(Row.prototype, columns);
  // The accessors are made from the columns, out of the compiler's sight.
  return Row as unknown as RowClass<C, Code, Store>;
}
