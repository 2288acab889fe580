import { type TableRows, writeAsset } from '#config/AssetWriter';
import { MAIN_TABLES, PRELOAD_TABLES, SERVER_TABLES } from '#config/assetTables';
import { rowName } from '#config/schema/references';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import type { ContentFile, PictureExists } from '../build/StepResult';
import { checkPrices, checkRows } from './check';

const rowsByFile: Record<string, readonly TableRows[]> = import.meta.glob('./rows/*.ts', {
  eager: true,
  import: 'default',
});

/** All table rows of the game's content. */
export const TABLE_ROWS = Object.values(rowsByFile).flat();

const CONTENT_VERSION = 1;
const CONTENT_BRANCH = 'sample';

/** Returns the table files in the format that the client expects. Only the server uses the last file. */
export const tableFiles = (): ContentFile[] => [
  {
    path: 'login/config/preload_config.bin',
    data: packQuickLZ(writeAsset(PRELOAD_TABLES, TABLE_ROWS, CONTENT_VERSION, CONTENT_BRANCH)),
  },
  {
    path: 'resources/config/config.bin',
    data: packQuickLZ(writeAsset(MAIN_TABLES, TABLE_ROWS, CONTENT_VERSION, CONTENT_BRANCH)),
  },
  {
    path: 'server/config/server_config.bin',
    data: packQuickLZ(writeAsset(SERVER_TABLES, TABLE_ROWS, CONTENT_VERSION, CONTENT_BRANCH)),
  },
];

/** Lists keys that two rows of the same table share, with the files of both rows. */
function findDuplicates(): string[] {
  const files = new Map<string, string>();
  return Object.entries(rowsByFile).flatMap(([file, tables]) =>
    tables.flatMap(({ table, rows }) => {
      const { key } = table;
      if (!key) return [];
      return rows.flatMap((row) => {
        const name = rowName(table, row[key]);
        const other = files.get(name);
        files.set(name, file);
        return other ? [`${name} exists twice: in ${other} and ${file} of content/tables`] : [];
      });
    }),
  );
}

export const checkTables = (pictureExists: PictureExists): string[] => [
  ...findDuplicates(),
  ...checkRows(TABLE_ROWS, pictureExists),
  ...checkPrices(TABLE_ROWS),
];
