import type { BundleIndex } from './BundleIndex';

/**
 * The list of the loose files: from the path with its extension to the stamped file name. Pictures that share a page
 * name the page's path and their place there: "shuzhi/icons.png#xywh=2,2,96,96".
 */
export type VersionMap = Record<string, string>;

const mark = '#xywh=';

export function writeVersionMap({ pages, pictures, files }: BundleIndex): VersionMap {
  const packed = Object.entries(pictures).map(([path, { page, x, y, w, h }]) => [
    `${path}.png`,
    `${pages[page]}${mark}${[x, y, w, h]}`,
  ]);
  return { ...files, ...Object.fromEntries(packed) };
}

export function readVersionMap(map: VersionMap): BundleIndex {
  const index: BundleIndex = { pages: [], pictures: {}, files: {}, layouts: '' };
  const { pages, pictures, files } = index;
  for (const [path, file] of Object.entries(map)) {
    const [page, place] = file.split(mark);
    if (place) {
      if (!pages.includes(page)) pages.push(page);
      const [x, y, w, h] = place.split(',').map(Number);
      pictures[path.replace(/\.png$/, '')] = { page: pages.indexOf(page), x, y, w, h };
    } else {
      files[path] = file;
    }
  }
  return index;
}
