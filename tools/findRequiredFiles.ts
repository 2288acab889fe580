import type { BundleIndex } from '#engine/assets/BundleIndex';
import type { VersionMap } from '#engine/assets/versionMap';
import type { NodeSpec } from '#engine/layout/kit';
import { assetsOf } from '#engine/layout/Prefab';
import type { ContentFiles } from './ContentSnapshot';

const UNBUNDLED_FILES_INDEX = 'ext-res/version.json';

/** Returns the files that the client loads to show the given layouts, including the index files that list them. */
export function findRequiredFiles(content: ContentFiles, layouts: readonly string[]): string[] {
  const readJson = (file: string) => JSON.parse(`${content.get(file)}`);
  const files = new Set<string>();
  const addBundle = (path: string) => {
    const bundle = path.slice(0, path.indexOf('/'));
    files.add(`${bundle}/index.json`);
    const index: BundleIndex = readJson(`${bundle}/index.json`);
    return { bundle, index, inner: path.slice(bundle.length + 1) };
  };
  for (const path of layouts) {
    const { bundle, index, inner: pathInBundle } = addBundle(path);
    files.add(`${bundle}/${index.layouts}`);
    const layoutSpecs: Record<string, NodeSpec> = readJson(`${bundle}/${index.layouts}`);
    for (const ref of assetsOf(layoutSpecs[pathInBundle])) {
      const { bundle, index, inner } = addBundle(ref.path);
      const picture = index.pictures[inner];
      if (!picture) continue;
      files.add(`${bundle}/${index.files[index.pages[picture.page]]}`);
    }
  }
  return [...files, UNBUNDLED_FILES_INDEX];
}

/** Returns the versioned path of a file that belongs to no bundle. */
export function unbundledFilePath(content: ContentFiles, path: string): string {
  const versionedNames: VersionMap = JSON.parse(`${content.get(UNBUNDLED_FILES_INDEX)}`);
  return `ext-res/${versionedNames[path]}`;
}
