import type { BundleIndex } from './BundleIndex';

/**
 * Files of the external bundle: hashed file name by original path. A picture on an atlas page has a value like
 * "shuzhi/icons.png#2,2,80,84,8,6,96,96". This is the path of the page, followed by the picture's position and size on
 * it. If transparent edges were cut off, the offset and size of the original picture follow.
 */
export type VersionMap = Record<string, string>;

export function writeVersionMap({ pages, pictures, files }: BundleIndex): VersionMap {
  const packed = Object.entries(pictures).map(([path, { page, x, y, w, h, trim = [] }]) => [
    `${path}.png`,
    `${pages[page]}#${[x, y, w, h, ...trim]}`,
  ]);
  return { ...files, ...Object.fromEntries(packed) };
}

export function readVersionMap(map: VersionMap): BundleIndex {
  const index: BundleIndex = { pages: [], pictures: {}, files: {}, layouts: '' };
  const { pages, pictures, files } = index;
  for (const [path, file] of Object.entries(map)) {
    const [page, region] = file.split('#');
    if (region) {
      if (!pages.includes(page)) pages.push(page);
      const [x, y, w, h, left, top, width, height] = region.split(',').map(Number);
      const trim = width ? ([left, top, width, height] as const) : undefined;
      pictures[path.replace(/\.png$/, '')] = { page: pages.indexOf(page), x, y, w, h, trim };
    } else {
      files[path] = file;
    }
  }
  return index;
}
