import { resolutionOf } from '#engine/assets/BundleIndex';
import { digest } from '../content/build/modules';
import { readFolder } from './readFolder';
import { contentFolder } from './sendContent';

/** Files of the built content by relative path. */
export type ContentFiles = ReadonlyMap<string, Buffer>;

/** Whether this is the path of an index file. The names of all other files of the content contain a digest. */
export const isIndexFile = (path: string): boolean => /\/(index|version)\.json$/.test(path);

/** Keeps the built content of one server in memory, so that later builds don't change it while the server runs. */
export class ContentSnapshot {
  files: ContentFiles = new Map();

  /**
   * Reads the built content. If the snapshot already has files, only a build with the same stamp replaces them, for
   * example one that adds high-resolution pictures.
   */
  refresh(): void {
    const files = readFolder(contentFolder);
    if (this.files.size === 0 || contentStampOf(files) === contentStampOf(this.files)) this.files = files;
  }
}

/**
 * Returns a stamp that identifies the version of the content. Open pages can keep using any content with the same
 * stamp. High-resolution pictures don't change the stamp.
 */
export function contentStampOf(content: ContentFiles): string {
  const indexFiles = [...content].filter(([name]) => isIndexFile(name));
  const omitHighRes = (path: string, value: unknown) => (resolutionOf(path) > 1 ? undefined : value);
  return digest(indexFiles.map(([, list]) => JSON.stringify(JSON.parse(`${list}`, omitHighRes))).join());
}
