import { Dictionary, type Key } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { Column } from './Column';
import type { ConfigParserOutVo } from './ConfigParserOutVo';
import { RowScanner, type RowTarget } from './RowScanner';
import { TableRow } from './TableRow';

export type Columns = Record<string, Column<unknown, never>>;

export type RowOf<C extends Columns> = {
  readonly [K in keyof C]: C[K] extends Column<infer V, never> ? V : never;
};

/** A row in the form that table writers pass in. */
export type RowInput<C extends Columns> = {
  readonly [K in keyof C]: C[K] extends Column<unknown, infer P> ? P : never;
};

/** The part of a table that parsers and writers use. */
export interface Table<C extends Columns = Columns> {
  readonly name: string;
  readonly columns: C;
  /** Column that identifies a row; undefined if rows are stored by position. */
  readonly key: string | undefined;
  /** Type of the entities that the rows describe, if any. */
  readonly entity: EEntityType_Common_Enum | undefined;
  /** Cost of reading one row, in the units of `parse`'s budget. */
  readonly weight: number;
  /** Whether all rows have been read. The table is read-only from then on. */
  readonly isRead: boolean;
  has(code: number): boolean;
  /**
   * Reads as many of the `count` remaining rows as the budget allows. Stores the number of rows read and the amount of
   * work in `out`.
   */
  parse(reader: BinaryReader, budget: number, count: number, out: ConfigParserOutVo): void;
}

/**
 * Base class of row classes. `get` and `parseData` return instances of the derived class, including its own members.
 */
export interface RowClass<C extends Columns, Code, Store> extends Table<C> {
  new (): RowOf<C>;
  readonly store: Store;
  get<R>(this: new () => R, code: Code): R | undefined;
  parseData<R>(this: new () => R, reader: BinaryReader): R;
}

interface TableOptions<K> {
  key: K;
  entity?: EEntityType_Common_Enum;
}

/** A table whose rows are looked up by one of their columns. */
export function table<C extends Columns, K extends keyof C & string>({ key, entity }: TableOptions<K>, columns: C) {
  type Code = RowOf<C>[K] & Key;
  const store = new Dictionary<Code, RowOf<C>>();
  return createRowClass(columns, { key, entity }, store, store, (code: Code) => store.getValue(code));
}

/** A table whose rows are looked up by their position. */
export function listTable<C extends Columns>(columns: C) {
  const store = new List<RowOf<C>>();
  const target: RowTarget<RowOf<C>> = { add: (_, row) => store.add(row) };
  return createRowClass(columns, {}, store, target, (index: number) => store.get(index));
}

function createRowClass<C extends Columns, Code, Store extends { setReadonly(flag: boolean): void }>(
  columns: C,
  { key, entity }: Partial<TableOptions<string>>,
  store: Store,
  target: RowTarget<RowOf<C>>,
  get: (code: Code) => RowOf<C> | undefined,
) {
  const scanner = new RowScanner(columns, key);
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
      scanner.skipRow(reader);
      return row;
    }

    static parse(reader: BinaryReader, budget: number, count: number, out: ConfigParserOutVo) {
      const rows = Math.min(Math.ceil(budget / this.weight), count);
      scanner.createRows(target, this, reader, rows);
      out.doRow = this.weight * rows;
      out.doCount = rows;
      isRead = rows === count;
      if (isRead) store.setReadonly(true);
    }
  }
  TableRow.addAccessors(Row.prototype, columns);
  // Converts the type, because the compiler can't see the accessors: they are created from the columns at runtime.
  return Row as unknown as RowClass<C, Code, Store>;
}
