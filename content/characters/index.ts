import type { ContentFile } from '../build/Made';
import { digestOf } from '../build/modules';
import { remember } from '../build/remember';
import { licker } from './crystal/licker';
import { crystalFigure } from './crystal/lolly';
import { miner } from './crystal/miner';
import { EFFECTS, PLACED_EFFECTS } from './effects';
import { battleSkeleton, SKILL_EFFECTS } from './effects/battle';
import { FALLEN } from './effects/battle/fallen';
import { type Effects, effectFigure } from './effects/effect';
import { verdicts } from './effects/games';
import { GUESTS } from './effects/guests';
import { MARCH } from './effects/march';
import { figureOf } from './figures';
import { gobbler } from './games/gobbler';
import { toyMachine } from './machine/machine';
import { machineEffects } from './machine/tokens';
import { packAtlas } from './rig/atlas';
import { drawingsOf, type Figure, type Part } from './rig/figure';
import { Album, type Box, QUALITIES, type Quality } from './rig/regions';
import { skeletonJson } from './rig/skeleton';
import { type Character, ROSTER } from './roster';

/** Where the client looks for each quality. */
const FOLDERS = { high: '1/', normal: '', low: '0.24/' };

/** The code that turns drawings into atlases. */
const CODE = ['art/core', 'characters/rig/atlas', 'characters/rig/regions']
  .map((file) => digestOf(`content/${file}.ts`))
  .join();

export function characterFiles(isRelease = false): ContentFile[] {
  const album = new Album(isRelease);
  return [
    ...ROSTER.flatMap((character) => modelFiles(character, album)),
    ...Object.entries(EFFECTS).flatMap(([name, pieces]) =>
      effectFiles(`resources/spine/newui/${name}/${name}`, { [name]: pieces }, album),
    ),
    ...Object.entries(PLACED_EFFECTS).flatMap(([path, pieces]) =>
      effectFiles(path, { [path.slice(path.lastIndexOf('/') + 1)]: pieces }, album),
    ),
    ...Object.entries({ ...MARCH, ...GUESTS }).flatMap(([path, effects]) => effectFiles(path, effects, album)),
    ...effectFiles(battleSkeleton('skill'), SKILL_EFFECTS, album),
    ...effectFiles(battleSkeleton('common_sjt_tx'), FALLEN, album),
    ...effectFiles('activity/spine/ui_ymbd_pingjia', verdicts(), album),
    ...skeletonFiles('activity/spine/ui_wangshengjie_lianliankan', gobbler(), album),
    ...skeletonFiles('toyMaker/spine/ui_wanjuji', toyMachine(), album),
    ...effectFiles('toyMaker/spine/ui_wanjuji_tx', machineEffects(), album),
    ...skeletonFiles('crystalTower/spine/ui_shuijing', crystalFigure(), album),
    ...skeletonFiles('crystalTower/spine/ui_kuanggong', miner(), album),
    ...skeletonFiles('crystalTower/spine/ui_tianbing', licker(), album),
  ];
}

export function modelFiles(character: Character, album = new Album()): ContentFile[] {
  const { id } = character;
  const folder = `ext-res/model/${id}/`;
  const figure = figureOf(character);
  const { boxes, atlases } = drawParts(id, figure.parts, QUALITIES, album);
  return [
    { path: `${folder}${id}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ quality, files }) => filesIn(`${folder}${FOLDERS[quality]}`, files)),
  ];
}

const effectFiles = (path: string, effects: Effects, album: Album) => skeletonFiles(path, effectFigure(effects), album);

function skeletonFiles(path: string, figure: Figure, album: Album): ContentFile[] {
  const nameAt = path.lastIndexOf('/') + 1;
  const { boxes, atlases } = drawParts(path.slice(nameAt), figure.parts, ['normal'], album);
  return [
    { path: `${path}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ files }) => filesIn(path.slice(0, nameAt), files)),
  ];
}

interface DrawnParts {
  /** Where each drawing lies, by its text. */
  boxes: Map<string, Box>;
  atlases: { quality: Quality; files: ContentFile[] }[];
}

/** A figure that only moves in another way keeps its pictures. */
function drawParts(name: string, parts: readonly Part[], qualities: readonly Quality[], album: Album): DrawnParts {
  return remember(JSON.stringify([CODE, album.isRelease, name, qualities, parts.flatMap(drawingsOf)]), () => {
    const regions = album.regionsOf(parts);
    const boxes = Array.from(regions, ([drawing, { rasters, ...box }]) => [drawing, box] as const);
    return {
      boxes: new Map(boxes),
      atlases: qualities.map((quality) => ({
        quality,
        files: packAtlas(name, regions.values(), quality, album.isRelease),
      })),
    };
  });
}

const filesIn = (folder: string, files: readonly ContentFile[]): ContentFile[] =>
  files.map(({ path, data }) => ({ path: folder + path, data }));
