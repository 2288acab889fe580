import { lay, pack } from './pack';
import { blank, boundsOf, copy, encodePng, type Raster, renderNext } from './raster';

/** A drawing by its text. A whole one keeps its clear edges. */
export type Drawing = readonly [svg: string, isWhole: boolean];

/** Drawings side by side, on as few pages as they need. */
export interface Sheet {
  pages: { png: Uint8Array; width: number; height: number }[];
  /** In the order of the drawings. */
  places: Place[];
}

/** The part of a drawing that is packed: where it lies in the drawing and on its page. */
export interface Place {
  page: number;
  x: number;
  y: number;
  w: number;
  h: number;
  left: number;
  top: number;
  /** The drawing's own size. */
  width: number;
  height: number;
}

export const drawPng = async (svg: string, isRelease: boolean): Promise<Uint8Array> =>
  encodePng(await renderNext(svg), isRelease);

export async function drawSheet(drawings: readonly Drawing[], isRelease: boolean): Promise<Sheet> {
  const places: Place[] = [];
  const cuts = [];
  for (const [svg, isWhole] of drawings) {
    const drawn = await renderNext(svg);
    const { width, height } = drawn;
    const { left, top, ...size } = isWhole ? { left: 0, top: 0, width, height } : boundsOf(drawn);
    const w = Math.max(1, size.width);
    const h = Math.max(1, size.height);
    const place = { page: 0, x: 0, y: 0, w, h, left, top, width, height };
    places.push(place);
    cuts.push({ place, raster: part(drawn, left, top, w, h) });
  }
  const pages = pack(cuts);
  for (const [page, { places }] of pages.entries()) {
    for (const { picture, x, y } of places) Object.assign(picture.place, { page, x, y });
  }
  return {
    pages: pages.map(({ raster }) => ({
      png: encodePng(raster, isRelease),
      width: raster.width,
      height: raster.height,
    })),
    places,
  };
}

/** The same page with every picture drawn in twice its size. */
export async function drawFine(
  { width, height }: { width: number; height: number },
  pictures: readonly (readonly [svg: string, place: Place])[],
  isRelease: boolean,
): Promise<Uint8Array> {
  const page = blank(width * 2, height * 2);
  for (const [svg, { x, y, w, h, left, top }] of pictures) {
    lay(part(await renderNext(svg, 2), left * 2, top * 2, w * 2, h * 2), page, x * 2, y * 2);
  }
  return encodePng(page, isRelease);
}

function part(drawn: Raster, left: number, top: number, width: number, height: number): Raster {
  const rest = blank(width, height);
  copy(drawn, rest, 0, 0, left, top, width, height);
  return rest;
}
