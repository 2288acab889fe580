import type { TableRows } from '#config/AssetWriter';
import { entityName } from '#config/schema/names';
import type { Table } from '#config/schema/table';
import { ConstLO } from '#config/tables/constant';
import { ActivityRowsLO } from '#config/tables/server';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BUDGET, type Pay } from './budget';
import { THINGS, type Thing } from './things';

/** The server takes them for what it does. */
const TAKEN: readonly string[] = ['cookie'] satisfies Thing[];

/** What items of these kinds are good for follows from the kind; all others are opened or paid with. */
const USEFUL = [
  ...[Prop.EPropTypeSecondChip, Prop.EPropTypeAvatar, Prop.EPropTypeFrame, Prop.EPropTypeMagicalEngrave],
  ...[Prop.EPropTypeRecharge, Prop.EPropTypeSelectBox, Prop.EPropTypeExclusiveItem, Prop.EPropTypeMookCakeItem],
  Prop.EPropTypeExchangeActivityItem,
];

/** Items that nothing gives or that are good for nothing. */
export function checkItems(tables: readonly TableRows[]): string[] {
  const given = new Set(payments(Object.values(BUDGET)));
  const spent = new Set<string>();
  for (const { table, rows } of tables) {
    for (const row of rows) {
      for (const [name, column] of Object.entries(table.columns)) {
        const isCost = /costs?$/i.test(name) || (table === ConstLO && /Expense|Costs/.test(String(row.constName)));
        const named = isText(table) ? itemsIn(JSON.stringify(row[name] ?? '')) : (column.names?.(row[name]) ?? []);
        for (const each of named) (isCost ? spent : given).add(each);
      }
    }
  }
  return Object.entries(THINGS).flatMap(([name, [code, text, , , type, , use]]) => {
    const item = entityName(Entity.EEntityTypeItem, code);
    const isComplete =
      given.has(item) && (use !== undefined || USEFUL.includes(type) || TAKEN.includes(name) || spent.has(item));
    return isComplete ? [] : `${text} lacks a source or a use`;
  });
}

const payments = (rows: readonly { day: Pay; week?: Pay }[]): string[] =>
  rows.flatMap(({ day, week }) =>
    Object.keys({ ...day, ...week }).flatMap((name) =>
      name in THINGS ? entityName(Entity.EEntityTypeItem, THINGS[name as Thing][0]) : [],
    ),
  );

/** Constants and the rows of activities hold entities anywhere in them. What activities swap counts as given. */
const isText = (table: Table): boolean => table === ConstLO || table === ActivityRowsLO;
const itemsIn = (text: string): string[] =>
  Array.from(text.matchAll(/\[3,(\d+),/g), ([, code]) => entityName(Entity.EEntityTypeItem, code));
