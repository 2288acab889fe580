import type { ContentFile } from '../build/StepResult';
import type { RunInWorker } from '../build/workerPool';
import { crystalFigure } from './crystal/largeCrystal';
import { lickingHusky } from './crystal/lickingHusky';
import { miner } from './crystal/miner';
import { EFFECTS, PLACED_EFFECTS } from './effects';
import { battleSkeleton, SKILL_EFFECTS } from './effects/battle';
import { DEATH_EFFECTS } from './effects/battle/deathEffects';
import { PET_EFFECTS } from './effects/capturedPets';
import { type Effects, effectFigure } from './effects/effect';
import { ratingEffects } from './effects/games';
import { AWAY_RIDE_EFFECTS } from './effects/offlineProgress';
import { figureOf } from './figures';
import { toyEater } from './games/toyEater';
import { toyMachine } from './machine/machine';
import { machineEffects } from './machine/tokens';
import type { DrawnParts } from './rig/atlas';
import { drawingsOf, type Figure } from './rig/figure';
import { QUALITIES, type Quality } from './rig/regions';
import { skeletonJson } from './rig/skeleton';
import { type Character, ROSTER } from './roster';

export { missingLetters } from '../art/lettering';
export { drawParts } from './rig/atlas';

/** Folder in which the client looks for each quality. */
const FOLDERS = { high: '1/', normal: '', low: '0.24/' };

/** Draws the parts of a figure, by default only in normal quality. */
type Draw = (name: string, figure: Figure, qualities?: readonly Quality[]) => Promise<DrawnParts>;

export async function characterFiles(isRelease: boolean, ask: RunInWorker): Promise<ContentFile[]> {
  // Only the drawings are passed on, so a figure whose movements change keeps its cached pictures.
  const draw: Draw = (name, { parts }, qualities = ['normal']) =>
    ask('drawParts', name, parts.flatMap(drawingsOf), qualities, isRelease);
  const files = await Promise.all([
    ...ROSTER.map((character) => modelFiles(character, draw)),
    ...Object.entries(EFFECTS).map(([name, pieces]) =>
      effectFiles(`resources/spine/newui/${name}/${name}`, { [name]: pieces }, draw),
    ),
    ...Object.entries(PLACED_EFFECTS).map(([path, pieces]) =>
      effectFiles(path, { [path.slice(path.lastIndexOf('/') + 1)]: pieces }, draw),
    ),
    ...Object.entries({ ...AWAY_RIDE_EFFECTS, ...PET_EFFECTS }).map(([path, effects]) =>
      effectFiles(path, effects, draw),
    ),
    effectFiles(battleSkeleton('skill'), SKILL_EFFECTS, draw),
    effectFiles(battleSkeleton('common_sjt_tx'), DEATH_EFFECTS, draw),
    effectFiles('activity/spine/ui_ymbd_pingjia', ratingEffects(), draw),
    skeletonFiles('activity/spine/ui_wangshengjie_lianliankan', toyEater(), draw),
    skeletonFiles('toyMaker/spine/ui_wanjuji', toyMachine(), draw),
    effectFiles('toyMaker/spine/ui_wanjuji_tx', machineEffects(), draw),
    skeletonFiles('crystalTower/spine/ui_shuijing', crystalFigure(), draw),
    skeletonFiles('crystalTower/spine/ui_kuanggong', miner(), draw),
    skeletonFiles('crystalTower/spine/ui_tianbing', lickingHusky(), draw),
  ]);
  return files.flat();
}

export async function modelFiles(character: Character, draw: Draw): Promise<ContentFile[]> {
  const { id } = character;
  const folder = `ext-res/model/${id}/`;
  const figure = figureOf(character);
  const { boxes, atlases } = await draw(id, figure, QUALITIES);
  return [
    { path: `${folder}${id}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ quality, files }) => filesIn(`${folder}${FOLDERS[quality]}`, files)),
  ];
}

const effectFiles = (path: string, effects: Effects, draw: Draw) => skeletonFiles(path, effectFigure(effects), draw);

async function skeletonFiles(path: string, figure: Figure, draw: Draw): Promise<ContentFile[]> {
  const nameAt = path.lastIndexOf('/') + 1;
  const { boxes, atlases } = await draw(path.slice(nameAt), figure);
  return [
    { path: `${path}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ files }) => filesIn(path.slice(0, nameAt), files)),
  ];
}

const filesIn = (folder: string, files: readonly ContentFile[]): ContentFile[] =>
  files.map(({ path, data }) => ({ path: folder + path, data }));
