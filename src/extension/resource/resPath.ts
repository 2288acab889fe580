import { assets, EXTERNAL_BUNDLE } from '#engine/assets/AssetStore';

/** A resource path, split into a bundle and a path in it. External files have no bundle. */
export interface ParsedPath {
  bundleName: string;
  resPath: string;
}

const EXTERNAL_PREFIXES = [
  'ext_ui/',
  'shuzhi/',
  'heroBust/',
  'fashion/',
  'model/',
  'model_bs/',
  'fairylandHero/',
  'userProto',
];

export const isExtRes = (path: string): boolean => EXTERNAL_PREFIXES.some((prefix) => path.startsWith(prefix));

export const isRemote = (path: string): boolean => path.startsWith('https://') || path.startsWith('http://');

/**
 * Removes ".png" or ".jpg" from the end of a path. Other extensions are kept, because they are part of the asset's
 * name.
 */
export function cutSuffix(path: string): string {
  for (const suffix of ['.png', '.jpg']) {
    if (path.endsWith(suffix) && path.indexOf(suffix) === path.length - suffix.length) return path.slice(0, -4);
  }
  return path;
}

export function parseResPath(path: string | null | undefined): ParsedPath {
  if (!path) return { bundleName: '', resPath: '' };
  if (isExtRes(path)) return { bundleName: '', resPath: cutSuffix(path) };
  const slashIndex = path.indexOf('/');
  if (slashIndex < 0) return { bundleName: path, resPath: '' };
  return { bundleName: path.slice(0, slashIndex), resPath: cutSuffix(path.slice(slashIndex + 1)) };
}

assets.splitPath = (path) => {
  const { bundleName, resPath } = parseResPath(path);
  return { bundle: bundleName || EXTERNAL_BUNDLE, path: resPath };
};
