import type { ContentFile } from '../build/Made';
import { EFFECTS } from './effects';
import { effectFigure, type Piece } from './effects/effect';
import { figureOf } from './figures';
import { packAtlas } from './rig/atlas';
import { Album, QUALITIES, type Quality, type Region } from './rig/regions';
import { skeletonJson } from './rig/skeleton';
import { type Character, ROSTER } from './roster';

/** Where the client looks for each quality. */
const FOLDERS = { high: '1/', normal: '', low: '0.24/' };

export function characterFiles(): ContentFile[] {
  const album = new Album();
  return [
    ...ROSTER.flatMap((character) => modelFiles(character, album)),
    ...Object.entries(EFFECTS).flatMap(([name, pieces]) => effectFiles(name, pieces, album)),
  ];
}

export function modelFiles(character: Character, album = new Album()): ContentFile[] {
  const { id } = character;
  const folder = `ext-res/model/${id}/`;
  const figure = figureOf(character);
  const regions = album.regionsOf(figure.parts);
  return [
    { path: `${folder}${id}.json`, data: JSON.stringify(skeletonJson(figure, regions)) },
    ...QUALITIES.flatMap((quality) => atlasFiles(`${folder}${FOLDERS[quality]}`, id, regions, quality)),
  ];
}

export function effectFiles(name: string, pieces: readonly Piece[], album = new Album()): ContentFile[] {
  const folder = `resources/spine/newui/${name}/`;
  const figure = effectFigure(name, pieces);
  const regions = album.regionsOf(figure.parts);
  return [
    { path: `${folder}${name}.json`, data: JSON.stringify(skeletonJson(figure, regions)) },
    ...atlasFiles(folder, name, regions, 'normal'),
  ];
}

function atlasFiles(
  folder: string,
  name: string,
  regions: ReadonlyMap<string, Region>,
  quality: Quality,
): ContentFile[] {
  const { text, pages } = packAtlas(name, regions.values(), quality);
  return [
    { path: `${folder}${name}.atlas`, data: text },
    ...pages.map((page) => ({ path: `${folder}${page.name}`, data: page.png })),
  ];
}
