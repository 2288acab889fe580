import { ConfigParser } from '#config/ConfigParser';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import { ServerConfigParser } from '#config/ServerConfigParser';
import type { TableParser } from '#config/TableParser';
import { openTables } from '#core/agent/tableFile';
import { assets } from '#engine/assets/AssetStore';
import { BytesAsset } from '#engine/assets/plain';

/** Fills the configuration tables, as the login does; samples also go by those of the server. */
export async function loadTables(): Promise<void> {
  await read('login/config/preload_config', new PreloadConfigParser());
  await read('resources/config/config', new ConfigParser());
  await read('server/config/server_config', new ServerConfigParser());
}

async function read(path: string, parser: TableParser): Promise<void> {
  const reader = openTables(await assets.loadPath(path, BytesAsset), path);
  if (reader) parser.writeBinaryDataImmediately(reader);
}
