import { BinaryWriter } from '#extension/stream/BinaryWriter';
import type { Columns, RowInput, Table } from './schema/table';

/** Rows for one table. */
export interface TableRows<C extends Columns = Columns> {
  readonly table: Table<C>;
  readonly rows: readonly RowInput<C>[];
}

/** Combines a table with its rows. Wrong or missing columns are reported by the compiler. */
export function tableRows<C extends Columns>(table: Table<C>, rows: readonly RowInput<NoInfer<C>>[]): TableRows<C> {
  return { table, rows };
}

/** Writes an asset with one block per table. Tables without rows in `allRows` get an empty block. */
export function writeAsset(tables: readonly Table[], allRows: readonly TableRows[], version: number, branch: string) {
  const writer = new BinaryWriter().writeInt(version).writeString(branch);
  for (const table of tables) {
    const block = writeBlock(
      table,
      allRows.filter((each) => each.table === table).flatMap((each) => each.rows),
    );
    writer.writeInt(block.length + 4).writeBytes(block);
  }
  return writer.toBytes();
}

function writeBlock(table: Table, rows: readonly RowInput<Columns>[]): Uint8Array {
  const writer = new BinaryWriter().writeInt(rows.length);
  const columns = Object.entries(table.columns);
  for (const row of rows) for (const [name, column] of columns) column.write(writer, row[name]);
  return writer.toBytes();
}
