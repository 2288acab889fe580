import { ConfigParser } from '#config/ConfigParser';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import type { TableParser } from '#config/TableParser';
import { openTables } from '#core/agent/tableFile';
import { assets } from '#engine/assets/AssetStore';
import { BytesAsset } from '#engine/assets/plain';

/** Fills the configuration tables, as the login does. */
export async function loadTables(): Promise<void> {
  await read('login/config/preload_config', new PreloadConfigParser());
  await read('resources/config/config', new ConfigParser());
}

async function read(path: string, parser: TableParser): Promise<void> {
  const reader = openTables(await assets.loadPath(path, BytesAsset), path);
  if (reader) parser.writeBinaryDataImmediately(reader);
}
