import type { BundleIndex } from '#engine/assets/BundleIndex';

/** A file to be written. */
export interface ContentFile {
  /** "<bundle>/<path>" or "ext-res/<path>", with the extension. */
  path: string;
  data: string | Uint8Array;
}

/** Result of one step of the build. */
export interface StepResult {
  /** Index entries of the written files, by bundle. The key "ext-res" contains the files outside all bundles. */
  bundles: Record<string, Partial<BundleIndex>>;
  /** Names without a file, each with the place that refers to it. */
  missing: string[];
}

export type PictureExists = (path: string) => boolean;

/** Splits a path into its bundle and the path inside the bundle. */
export function splitPath(path: string): [bundle: string, rest: string] {
  const slash = path.indexOf('/');
  return [path.slice(0, slash), path.slice(slash + 1)];
}
