import type { TableRows } from '#config/AssetWriter';
import { entityName, rowName } from '#config/schema/names';
import type { Columns, PlainRow, Table } from '#config/schema/table';
import { PropertyColorLO } from '#config/tables/item';
import type { PictureExists } from '../build/Made';

type Row = PlainRow<Columns>;

/** By what others name a row. */
function namesOf(table: Table, row: Row): string[] {
  // Currencies and kinds of experience share a table.
  if (table === PropertyColorLO) return [entityName(Number(row.type), row.code)];
  const code = table.key && row[table.key];
  return [rowName(table, code), ...(table.entity ? [entityName(table.entity, code)] : [])];
}

/** Columns that no table has, and whatever the rows name and nobody has, each with its place. */
export function checkRows(tables: readonly TableRows[], pictureExists: PictureExists): string[] {
  const names = new Set(tables.flatMap(({ table, rows }) => rows.flatMap((row) => namesOf(table, row))));
  const exists = (name: string) => (name.includes('/') ? pictureExists(name) : names.has(name));
  return tables.flatMap(({ table, rows }) =>
    rows.flatMap((row, i) => {
      const place = table.key ? rowName(table, row[table.key]) : `${table.name} row ${i}`;
      const unknown = Object.keys(row).filter((name) => !(name in table.columns));
      const lost = Object.entries(table.columns).flatMap(([name, column]) =>
        (column.names?.(row[name]) ?? []).flatMap((named) => (exists(named) ? [] : `${place}, ${name}: ${named}`)),
      );
      return [...unknown.map((name) => `${place} has an unknown column ${name}`), ...lost];
    }),
  );
}
