import type { BundleIndex, PackedPicture } from '#engine/assets/BundleIndex';
import type { Picture } from '../art/picture';
import { type Made, splitPath } from './Made';
import type { Output } from './Output';
import { type Page, pack } from './pack';
import { blank, boundsOf, copy, encodePng, type Raster } from './raster';
import { draw } from './remember';

const LOOSE = /^(ext_ui|shuzhi|heroBust|fashion|model|model_bs|fairylandHero)\//;
/** Pictures with more pixels get a page of their own, so that a place is loaded without the others. */
const LARGE = 250_000;

/** Draws the pictures: loose ones into files, those of a bundle onto common pages. */
export function makePictures(pictures: readonly Picture[], output: Output, level?: number): Made {
  refuseDoubles(pictures);
  const loose: Record<string, string> = {};
  const bundles = new Map<string, Picture[]>();
  for (const picture of pictures) {
    const file = `${picture.path}.png`;
    if (LOOSE.test(file)) {
      loose[file] = output.writeStamped('ext-res', file, encodePng(draw(picture.svg), level));
      continue;
    }
    const [bundle] = splitPath(file);
    bundles.set(bundle, [...(bundles.get(bundle) ?? []), picture]);
  }
  const packed = [...bundles].map(([bundle, list]) => [bundle, makePages(bundle, list, output, level)]);
  return { bundles: { 'ext-res': { files: loose }, ...Object.fromEntries(packed) }, missing: [] };
}

function refuseDoubles(pictures: readonly Picture[]) {
  const seen = new Set<string>();
  const doubles = pictures.filter(({ path }) => seen.size === seen.add(path).size);
  if (doubles.length) throw new Error(`Pictures with two recipes: ${doubles.map(({ path }) => path).join(', ')}`);
}

/** What of a drawing is packed: everything, or the part inside its clear edges. */
interface Cut {
  raster: Raster;
  left: number;
  top: number;
  /** The drawing's own size. */
  width: number;
  height: number;
}

function makePages(bundle: string, pictures: readonly Picture[], output: Output, level?: number): Partial<BundleIndex> {
  // Pictures with the same drawing share one place.
  const cuts = new Map(pictures.map(({ svg, border }) => [svg, border ? whole(draw(svg)) : cutEdges(draw(svg))]));
  const all = [...cuts.values()];
  const isLarge = ({ raster }: Cut) => raster.width * raster.height > LARGE;
  const pages: Page<Cut>[] = [
    ...pack(all.filter((cut) => !isLarge(cut))),
    ...all.filter(isLarge).map((cut) => ({ raster: cut.raster, places: [{ picture: cut, x: 0, y: 0 }] })),
  ];
  const places = new Map<Cut, PackedPicture>();
  for (const [page, { places: list }] of pages.entries()) {
    for (const { picture, x, y } of list) {
      places.set(picture, { page, x, y, w: picture.raster.width, h: picture.raster.height });
    }
  }
  const entries = pictures.map((picture) => {
    const cut = cuts.get(picture.svg)!;
    return [splitPath(picture.path)[1], { ...places.get(cut), ...trimOf(cut, picture), ...borderOf(picture) }];
  });
  return {
    pages: pages.map(({ raster }, i) => output.writeStamped(bundle, `page${i}.png`, encodePng(raster, level))),
    pictures: Object.fromEntries(entries),
  };
}

const whole = (raster: Raster): Cut => ({ raster, left: 0, top: 0, width: raster.width, height: raster.height });

function cutEdges(raster: Raster): Cut {
  const { left, top, width, height } = boundsOf(raster);
  const rest = blank(Math.max(1, width), Math.max(1, height));
  copy(raster, rest, 0, 0, left, top, rest.width, rest.height);
  return { raster: rest, left, top, width: raster.width, height: raster.height };
}

function trimOf({ raster, left, top, width, height }: Cut, { box = [0, 0, width, height] }: Picture) {
  const trim: PackedPicture['trim'] = [left - box[0], top - box[1], box[2], box[3]];
  const isWhole = trim[0] === 0 && trim[1] === 0 && trim[2] === raster.width && trim[3] === raster.height;
  return isWhole ? {} : { trim };
}

const borderOf = ({ border }: Picture) => (border ? { border: [...border] } : {});
