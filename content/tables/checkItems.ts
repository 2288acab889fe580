import type { TableRows } from '#config/AssetWriter';
import { entityName } from '#config/schema/references';
import type { Table } from '#config/schema/table';
import { ConstLO } from '#config/tables/constant';
import { ItemLO } from '#config/tables/item';
import { ActivityRowsLO } from '#config/tables/server';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BUDGET, type PayAmounts } from './budget';
import { ITEM_DEFINITIONS, type ItemName } from './items';

/** Items that the server consumes, although no table names them as a price. */
const CONSUMED_BY_SERVER: readonly string[] = ['cookie'] satisfies ItemName[];

/** Kinds of items that are useful by themselves. All other items must be opened or spent. */
const USEFUL_ITEM_TYPES = [
  ...[Prop.EPropTypeSecondChip, Prop.EPropTypeAvatar, Prop.EPropTypeFrame, Prop.EPropTypeMagicalEngrave],
  ...[Prop.EPropTypeRecharge, Prop.EPropTypeSelectBox, Prop.EPropTypeExclusiveItem, Prop.EPropTypeMookCakeItem],
  Prop.EPropTypeExchangeActivityItem,
];

/** Kinds of items that contain other items. */
const BOX_TYPES = [Prop.EPropTypeFixedBox, Prop.EPropTypeRandomBox, Prop.EPropTypeSelectBox];

/** Lists items without a source or a use, and boxes without contents. */
export function checkItems(tables: readonly TableRows[]): string[] {
  const itemsWithSource = new Set(paidItems(Object.values(BUDGET)));
  const itemsWithUse = new Set<string>();
  for (const { table, rows } of tables) {
    for (const row of rows) {
      for (const [name, column] of Object.entries(table.columns)) {
        const isCost = /costs?$/i.test(name) || (table === ConstLO && /Expense|Costs/.test(String(row.constName)));
        const names = hasEntitiesInText(table)
          ? findItemsIn(JSON.stringify(row[name] ?? ''))
          : (column.references?.(row[name]) ?? []);
        for (const each of names) (isCost ? itemsWithUse : itemsWithSource).add(each);
      }
    }
  }
  const incompleteItems = Object.entries(ITEM_DEFINITIONS).flatMap(([name, [code, text, , , type, , use]]) => {
    const item = entityName(Entity.EEntityTypeItem, code);
    const isComplete =
      itemsWithSource.has(item) &&
      (use !== undefined ||
        USEFUL_ITEM_TYPES.includes(type) ||
        CONSUMED_BY_SERVER.includes(name) ||
        itemsWithUse.has(item));
    return isComplete ? [] : `${text} lacks a source or a use`;
  });
  return [...incompleteItems, ...findEmptyBoxes(tables)];
}

const findEmptyBoxes = (tables: readonly TableRows[]): string[] =>
  tables
    .flatMap(({ table, rows }) => (table === ItemLO ? rows : []))
    .filter(({ type, effect }) => BOX_TYPES.includes(Number(type)) && (effect as readonly unknown[]).length === 0)
    .map(({ name }) => `${name} is an empty box`);

const paidItems = (rows: readonly { day: PayAmounts; week?: PayAmounts }[]): string[] =>
  rows.flatMap(({ day, week }) =>
    Object.keys({ ...day, ...week }).flatMap((name) =>
      name in ITEM_DEFINITIONS ? entityName(Entity.EEntityTypeItem, ITEM_DEFINITIONS[name as ItemName][0]) : [],
    ),
  );

/**
 * Whether the table contains items inside longer texts, as constants and the rows of activities do. Each item in such a
 * text counts as available to players, even if an activity only takes it in exchange.
 */
const hasEntitiesInText = (table: Table): boolean => table === ConstLO || table === ActivityRowsLO;
const findItemsIn = (text: string): string[] =>
  Array.from(text.matchAll(/\[3,(\d+),/g), ([, code]) => entityName(Entity.EEntityTypeItem, code));
