/** Contents of a bundle. The content build writes them to "<bundle>/index.json", and the asset store reads them. */
export interface BundleIndex {
  /** Paths of the atlas pages, which are images with many packed pictures. The paths are keys of `files`. */
  pages: string[];
  pictures: Record<string, PackedPicture>;
  /**
   * File name by path. The path has an extension and no bundle name, like "audio/bgm/bgm.wav". An atlas page may also
   * exist in high resolution: see `highResPath`.
   */
  files: Record<string, string>;
  /** File with all layouts of the bundle, as a JSON record from path to layout. Empty if the bundle has none. */
  layouts: string;
}

/**
 * A picture on an atlas page. Its key is the path without bundle name and extension, like "ui/common/btn/btn_close".
 */
export interface PackedPicture {
  /** Index in `pages` of the atlas page. */
  page: number;
  /** Left edge of the picture on the page. */
  x: number;
  /** Top edge of the picture on the page. */
  y: number;
  w: number;
  h: number;
  /**
   * Offset of the visible part within the original picture, and size of the original. An offset is negative if the
   * visible part extends beyond the original, as a shadow can.
   */
  trim?: readonly [offsetX: number, offsetY: number, width: number, height: number];
  /** Widths of the edges that aren't stretched with the picture. */
  border?: [left: number, top: number, right: number, bottom: number];
}

const HIGH_RES_SUFFIX = '@2x';

/** Path of the same picture with twice the resolution, for high-resolution screens: "page@2x.png" beside "page.png". */
export const highResPath = (path: string): string => path.replace(/\.\w+$/, `${HIGH_RES_SUFFIX}$&`);

export const resolutionOf = (path: string): number => (path.includes(HIGH_RES_SUFFIX) ? 2 : 1);
