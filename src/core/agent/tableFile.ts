import type { BytesAsset } from '#engine/assets/basicAssets';
import { LogMgr } from '#extension/event/LogMgr';
import { AssetUtils, type LoadCallback } from '#extension/resource/ResourceManager';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { QuickLZ } from '#extension/stream/QuickLZ';

const MAX_TRIES = 3;

/** Loads an asset with up to three attempts. Returns null if all fail. */
export async function fetchTables(request: (done: LoadCallback<BytesAsset>) => unknown): Promise<BytesAsset | null> {
  for (let i = 0; i < MAX_TRIES; i++) {
    const asset = await new Promise<BytesAsset | null>((done) => request((_, loaded) => done(loaded)));
    if (asset) return asset;
  }
  return null;
}

/** Unpacks an asset for its parser. Returns null if it is damaged. */
export function unpackTables(asset: BytesAsset, name: string): BinaryReader | null {
  try {
    const reader = new BinaryReader().init(QuickLZ.decompress(AssetUtils.getBytes(asset)));
    LogMgr.log('ConfigLoader 加载:', name);
    return reader;
  } catch (error) {
    LogMgr.logError(`The tables of ${name} are damaged:`, error);
    return null;
  }
}
