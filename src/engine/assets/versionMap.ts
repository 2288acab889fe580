import type { BundleIndex } from './BundleIndex';

/**
 * Files of the external bundle: hashed file name by path with extension. For a picture on an atlas page, the value
 * contains the path of the page, the picture's position and size there and, if transparent edges were cut off, offset
 * and size of the whole picture: "shuzhi/icons.png#2,2,80,84,8,6,96,96".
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
