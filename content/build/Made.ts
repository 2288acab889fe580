import type { BundleIndex } from '#engine/assets/BundleIndex';

/** A file as its maker hands it in: "<bundle>/<path>" or "ext-res/<path>", with its extension. */
export interface ContentFile {
  path: string;
  data: string | Uint8Array;
}

/** What one step of the build has written. */
export interface Made {
  /** By bundle; the loose files count as the bundle "ext-res". */
  bundles: Record<string, Partial<BundleIndex>>;
  /** What is named somewhere and doesn't exist, each with the place that names it. */
  missing: string[];
}

export type PictureExists = (path: string) => boolean;

/** The bundle of a path, and the path inside it. */
export function splitPath(path: string): [bundle: string, rest: string] {
  const slash = path.indexOf('/');
  return [path.slice(0, slash), path.slice(slash + 1)];
}
