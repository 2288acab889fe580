import type { TableRows } from '#config/AssetWriter';
import { entityName, rowName } from '#config/schema/references';
import type { Columns, RowInput, Table } from '#config/schema/table';
import { EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '#config/tables/equip';
import { HeroAwakeLO, HeroSectionLO, HeroUpgradeCostsLO, HeroUpstarCostsLO } from '#config/tables/hero';
import { ItemLO, PropertyColorLO } from '#config/tables/item';
import { SummonerDestinyLO, SummonerUpGradeLO, SummonerUpSectionLO } from '#config/tables/summoner';
import { HeroArtifactLO, ToyMakerEntryLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { PictureExists } from '../build/StepResult';
import { PURCHASE_WAYS } from './rows/ways';

type AnyRow = RowInput<Columns>;

/** Names by which other rows refer to this row. */
function referenceNamesOf(table: Table, row: AnyRow): string[] {
  // `PropertyColorLO` holds both currencies and kinds of experience, which can have the same code. So the names of its
  // rows contain the type, too.
  if (table === PropertyColorLO) return [entityName(Number(row.type), row.code)];
  const code = table.key && row[table.key];
  return [rowName(table, code), ...(table.entity ? [entityName(table.entity, code)] : [])];
}

/** Lists unknown columns, and references to missing rows or pictures. Each entry names the row with the error. */
export function checkRows(tables: readonly TableRows[], pictureExists: PictureExists): string[] {
  const names = new Set(tables.flatMap(({ table, rows }) => rows.flatMap((row) => referenceNamesOf(table, row))));
  const referenceExists = (name: string) => (name.includes('/') ? pictureExists(name) : names.has(name));
  return tables.flatMap(({ table, rows }) =>
    rows.flatMap((row, i) => {
      const rowLabel = table.key ? rowName(table, row[table.key]) : `${table.name} row ${i}`;
      const unknownColumns = Object.keys(row).filter((name) => !(name in table.columns));
      const missingReferences = Object.entries(table.columns).flatMap(([name, column]) =>
        (column.references?.(row[name]) ?? []).flatMap((reference) =>
          referenceExists(reference) ? [] : `${rowLabel}, ${name}: ${reference}`,
        ),
      );
      return [...unknownColumns.map((name) => `${rowLabel} has an unknown column ${name}`), ...missingReferences];
    }),
  );
}

/** Tables with prices for upgrades of heroes, their leader and their gear. */
const UPGRADE_TABLES: readonly Table[] = [
  ...[HeroSectionLO, HeroUpgradeCostsLO, HeroUpstarCostsLO, HeroAwakeLO],
  ...[SummonerUpGradeLO, SummonerUpSectionLO, SummonerDestinyLO],
  ...[EquipUpgradeCostsLO, EquipUpsectionCostsLO, HeroArtifactLO, ToyMakerEntryLO],
];

/** Lists upgrade prices in items that only shops sell. Players who never buy anything couldn't upgrade any further. */
export function checkPrices(tables: readonly TableRows[]): string[] {
  const rowsIn = (table: Table) => tables.flatMap((each) => (each.table === table ? each.rows : []));
  const isBought = ({ jumpCode }: AnyRow) =>
    (jumpCode as readonly number[]).every((sourceId) => PURCHASE_WAYS.includes(sourceId));
  const shopItems = new Set(
    rowsIn(ItemLO)
      .filter(isBought)
      .map((item) => entityName(Entity.EEntityTypeItem, item.id)),
  );
  return UPGRADE_TABLES.flatMap((table) =>
    Object.entries(table.columns).flatMap(([name, column]) => {
      if (!/costs?$/i.test(name)) return [];
      const pricedItems = new Set(rowsIn(table).flatMap((row) => column.references?.(row[name]) ?? []));
      return [...pricedItems]
        .filter((pricedItem) => shopItems.has(pricedItem))
        .map((pricedItem) => `${table.name}, ${name}: only shops give ${pricedItem}`);
    }),
  );
}
