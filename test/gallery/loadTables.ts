/*
 * Reads three packed tables one after another, handing each to its own parser. Each load is
 * awaited before the next starts, so the parsers are filled in a fixed order.
 */
import { ConfigParser } from '#config/ConfigParser';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import { ServerConfigParser } from '#config/ServerConfigParser';
import type { TableParser } from '#config/TableParser';
import { unpackTables } from '#core/agent/tableFile';
import { assets } from '#engine/assets/AssetStore';
import { BytesAsset } from '#engine/assets/basicAssets';

/** Loads the client's configuration tables, as the login does, and the server's tables, which the sample data needs. */
export async function loadTables(): Promise<void> {
  await readTable('login/config/preload_config', new PreloadConfigParser());
  await readTable('resources/config/config', new ConfigParser());
  await readTable('server/config/server_config', new ServerConfigParser());
}

async function readTable(path: string, parser: TableParser): Promise<void> {
  const reader = unpackTables(await assets.loadPath(path, BytesAsset), path);
  // Without a reader the table is skipped silently, and its parser stays unfilled.
  if (reader) parser.writeBinaryDataImmediately(reader);
}
