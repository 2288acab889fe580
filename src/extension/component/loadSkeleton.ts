import type { Asset } from '#engine/assets/Asset';
import { assets } from '#engine/assets/AssetStore';
import { JsonAsset, TextAsset, TextureAsset } from '#engine/assets/basicAssets';
import type { Class } from '#engine/base/ClassUtils';
import { Atlas } from '#engine/skeleton/read/Atlas';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { LogMgr } from '../event/LogMgr';
import { type LoadCallback, ResourceManager } from '../resource/ResourceManager';
import type { AssetSource } from './AssetSlot';
import { MODEL_QUALITY } from './modelEnums';

/** Returns the functions that find and load skeletons of one texture quality. */
export const skeletonSourceOf = (quality: MODEL_QUALITY): AssetSource<SkeletonData> => ({
  find: (path) => findSkeleton(path, quality),
  load: (path, done) => loadSkeleton(path, quality, done),
});

/** Folder of the atlas for each quality, relative to the skeleton's JSON file. */
const ATLAS_FOLDERS: Record<MODEL_QUALITY, string> = {
  [MODEL_QUALITY.NORMAL]: '',
  [MODEL_QUALITY.LOW]: '0.24/',
  [MODEL_QUALITY.HIGH]: '1/',
};

/**
 * Loads a skeleton and returns the id of the request. External skeletons are assembled from several files for each
 * quality. For skeletons in bundles, the quality has no effect.
 */
export function loadSkeleton(source: string, quality: MODEL_QUALITY, done: LoadCallback<SkeletonData>): number {
  const resources = ResourceManager.sInstance;
  if (!resources.isExtRes(source)) return resources.load(source, SkeletonData, done);
  return resources.loadAssembledAsset(
    cacheKeyOf(source, quality),
    () => assembleSkeleton(source, quality).catch(logAndThrow),
    done,
  );
}

/** Returns the skeleton if it is already loaded. */
export function findSkeleton(source: string, quality: MODEL_QUALITY): SkeletonData | null {
  const resources = ResourceManager.sInstance;
  if (resources.isExtRes(source)) return assets.cache.get(cacheKeyOf(source, quality));
  return resources.getLoaded(source, SkeletonData);
}

const cacheKeyOf = (source: string, quality: MODEL_QUALITY): string => `${source}_${quality}.sp`;

/**
 * Logs the error of a failed load and throws it again. It isn't logged in `done`, because `done` runs for each caller
 * that waits for the skeleton.
 */
function logAndThrow(error: Error): never {
  LogMgr.logError(error.message);
  throw error;
}

async function assembleSkeleton(source: string, quality: MODEL_QUALITY): Promise<SkeletonData> {
  const nameStart = source.lastIndexOf('/') + 1;
  const atlasFolder = source.slice(0, nameStart) + ATLAS_FOLDERS[quality];
  const [{ json }, { text }] = await Promise.all([
    loadFile('json', `${source}.json`, JsonAsset),
    loadFile('atlas', `${atlasFolder}${source.slice(nameStart)}.atlas`, TextAsset),
  ]);
  const atlas = new Atlas(source, text);
  const pages = atlas.pages.map(({ name }) => loadFile('png', atlasFolder + name, TextureAsset));
  return new SkeletonData(source, json, atlas, await Promise.all(pages));
}

async function loadFile<T extends Asset>(kind: string, path: string, type: Class<T>): Promise<T> {
  try {
    return await assets.loadPath(path, type);
  } catch (cause) {
    throw new Error(`加载spine ${kind}失败，资源：${path}`, { cause });
  }
}
