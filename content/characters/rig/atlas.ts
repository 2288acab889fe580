import { packPictures } from '../../build/packPictures';
import { encodePng } from '../../build/raster';
import type { ContentFile } from '../../build/StepResult';
import type { NamedDrawing } from './figure';
import { type PictureBox, type PictureQuality, type RenderedDrawing, renderDrawings } from './regions';

export interface DrawnParts {
  /** Position and size of each picture. The key is the SVG text of the picture's drawing. */
  boxes: Map<string, PictureBox>;
  atlases: { quality: PictureQuality; files: ContentFile[] }[];
}

/** Draws the parts of a figure and packs them onto separate pages for each quality. */
export async function drawParts(
  name: string,
  drawings: readonly NamedDrawing[],
  qualities: readonly PictureQuality[],
  isRelease: boolean,
): Promise<DrawnParts> {
  const regions = await renderDrawings(drawings);
  return {
    boxes: new Map(Array.from(regions, ([drawing, { rasters, ...box }]) => [drawing, box])),
    atlases: qualities.map((quality) => ({
      quality,
      files: packAtlas(name, regions.values(), quality, isRelease),
    })),
  };
}

/** Packs the regions of one quality onto pages, and writes the text file with their positions. */
function packAtlas(
  name: string,
  regions: Iterable<RenderedDrawing>,
  quality: PictureQuality,
  isRelease: boolean,
): ContentFile[] {
  const pictures = Array.from(regions, (region) => ({ name: region.name, raster: region.rasters[quality] }));
  const pages = packPictures(pictures).map((page, i) => ({ ...page, name: `${name}${i === 0 ? '' : i + 1}.png` }));
  const atlasText = pages.map(({ name, raster, places }) =>
    [
      // Each page starts with an empty line, including the first one.
      `\n${name}\nsize: ${raster.width},${raster.height}\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none`,
      ...places.map(({ picture, x, y }) => {
        const size = `${picture.raster.width}, ${picture.raster.height}`;
        return `${picture.name}\n  rotate: false\n  xy: ${x}, ${y}\n  size: ${size}\n  orig: ${size}\n  offset: 0, 0\n  index: -1`;
      }),
    ].join('\n'),
  );
  return [
    { path: `${name}.atlas`, data: `${atlasText.join('\n')}\n` },
    ...pages.map((page) => ({ path: page.name, data: encodePng(page.raster, isRelease) })),
  ];
}
