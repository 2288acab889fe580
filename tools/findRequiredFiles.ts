import type { BundleIndex } from '#engine/assets/BundleIndex';
import type { VersionMap } from '#engine/assets/versionMap';
import type { NodeSpec } from '#engine/layout/kit';
import { assetsOf } from '#engine/layout/Prefab';
import type { ContentFiles } from './ContentSnapshot';

const LOOSE_FILES = 'ext-res/version.json';

/** Returns the files that the client loads to show the given layouts, including the index files that list them. */
export function findRequiredFiles(world: ContentFiles, layouts: readonly string[]): string[] {
  const read = (file: string) => JSON.parse(`${world.get(file)}`);
  const files = new Set<string>();
  const open = (path: string) => {
    const bundle = path.slice(0, path.indexOf('/'));
    files.add(`${bundle}/index.json`);
    const index: BundleIndex = read(`${bundle}/index.json`);
    return { bundle, index, inner: path.slice(bundle.length + 1) };
  };
  for (const path of layouts) {
    const { bundle, index, inner } = open(path);
    files.add(`${bundle}/${index.layouts}`);
    const trees: Record<string, NodeSpec> = read(`${bundle}/${index.layouts}`);
    for (const ref of assetsOf(trees[inner])) {
      const { bundle, index, inner } = open(ref.path);
      const picture = index.pictures[inner];
      if (!picture) continue;
      files.add(`${bundle}/${index.files[index.pages[picture.page]]}`);
    }
  }
  return [...files, LOOSE_FILES];
}

/** Returns the versioned path of a file that belongs to no bundle. */
export function unbundledFilePath(world: ContentFiles, path: string): string {
  const names: VersionMap = JSON.parse(`${world.get(LOOSE_FILES)}`);
  return `ext-res/${names[path]}`;
}
