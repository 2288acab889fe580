import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ConfigParser } from '#config/ConfigParser';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import { ServerConfigParser } from '#config/ServerConfigParser';
import type { TableParser } from '#config/TableParser';
import { ConstLO } from '#config/tables/constant';
import { ItemLO } from '#config/tables/item';
import { ActivityRowsLO } from '#config/tables/server';
import type { BundleIndex } from '#engine/assets/BundleIndex';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { QuickLZ } from '#extension/stream/QuickLZ';

const CONTENT_FOLDER = '.cache/content';

/**
 * Reads the configuration tables. Most of them come from the files that clients load, so both sides use the same rows.
 */
export function readTables(): void {
  if (!ConstLO.isRead) readTableFile('login', 'config/preload_config.bin', new PreloadConfigParser());
  if (!ItemLO.isRead) readTableFile('resources', 'config/config.bin', new ConfigParser());
  if (!ActivityRowsLO.isRead) readTableFile('server', 'config/server_config.bin', new ServerConfigParser());
}

function readTableFile(bundle: string, file: string, parser: TableParser): void {
  const { files }: BundleIndex = JSON.parse(readFileSync(join(CONTENT_FOLDER, bundle, 'index.json'), 'utf8'));
  const bytes = readFileSync(join(CONTENT_FOLDER, bundle, files[file]));
  parser.writeBinaryDataImmediately(new BinaryReader().init(QuickLZ.decompress(bytes)));
}
