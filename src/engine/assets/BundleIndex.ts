/** What a bundle holds: the content build writes it as "<bundle>/index.json", the asset store reads it. */
export interface BundleIndex {
  /** The pages on which the pictures lie, by their paths in `files`. */
  pages: string[];
  pictures: Record<string, PackedPicture>;
  /**
   * File by path; the path has its extension and no bundle name, like "audio/bgm/bgm.wav". Pages may be there twice: see
   * `finePath`.
   */
  files: Record<string, string>;
  /** The file with all layouts of the bundle: a JSON record from path to layout. Empty when it has none. */
  layouts: string;
}

/** Pictures are named by their path without bundle name and extension, like "ui/common/btn/btn_close". */
export interface PackedPicture {
  /** Index in `pages`, and the place there. */
  page: number;
  x: number;
  y: number;
  w: number;
  h: number;
  /**
   * Where the packed part lies in the whole picture, and the size of the whole. The offsets are
   * negative when something, like a shadow or a crown, hangs over the picture's own edge.
   */
  trim?: readonly [offsetX: number, offsetY: number, width: number, height: number];
  /** What keeps its size when the picture is stretched. */
  border?: [left: number, top: number, right: number, bottom: number];
}

const fineMark = '@2x';

/** The same picture with twice as many pixels as its size says, for fine screens: "page@2x.png" beside "page.png". */
export const highResPath = (path: string): string => path.replace(/\.\w+$/, `${fineMark}$&`);

export const resolutionOf = (path: string): number => (path.includes(fineMark) ? 2 : 1);
