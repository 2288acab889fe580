/*
 * Turns characters, effects and special figures into content files: one skeleton JSON for each
 * figure, plus its picture atlases. `characterFiles` starts all jobs and hands each the same
 * drawing function, which passes the work to a worker. `modelFiles` asks for every picture
 * quality, while effects and special figures go through `skeletonFiles` and get only the normal
 * one. In both, the drawing must finish first, because the JSON needs the boxes that it returns.
 */
import type { ContentFile } from '../build/StepResult';
import type { RunInWorker } from '../build/workerPool';
import { crystalFigure } from './crystal/largeCrystal';
import { lickingHusky } from './crystal/lickingHusky';
import { miner } from './crystal/miner';
import { EFFECTS, EFFECTS_BY_PATH } from './effects';
import { battleSkeleton, SKILL_EFFECTS } from './effects/battle';
import { DEATH_EFFECTS } from './effects/battle/deathEffects';
import { PET_EFFECTS } from './effects/capturedPets';
import { type Effects, effectFigure } from './effects/effect';
import { ratingEffects } from './effects/games';
import { OFFLINE_PROGRESS_EFFECTS } from './effects/offlineProgress';
import { figureOf } from './figures';
import { toyEatingVacuum } from './games/toyEater';
import { toyMachine } from './machine/machine';
import { machineEffects } from './machine/tokens';
import type { DrawnParts } from './rig/atlas';
import { drawingsOf, type Figure } from './rig/figure';
import { PICTURE_QUALITIES, type PictureQuality } from './rig/regions';
import { skeletonJson } from './rig/skeleton';
import { CHARACTERS, type Character } from './roster';

export { missingLetters } from '../art/lettering';
export { drawParts } from './rig/atlas';

/** Folder in which the client looks for the pictures of each quality. */
const QUALITY_FOLDERS = { high: '1/', normal: '', low: '0.24/' };

/** Draws the parts of a figure. Without `qualities`, it draws them only in normal quality. */
type DrawFigureParts = (name: string, figure: Figure, qualities?: readonly PictureQuality[]) => Promise<DrawnParts>;

/**
 * `isRelease` affects only the call to the worker; the skeletons don't depend on it.
 */
export async function characterFiles(isRelease: boolean, runInWorker: RunInWorker): Promise<ContentFile[]> {
  // Sends only the drawings to the worker, not the animations. So the cached pictures stay valid when only an animation
  // changes.
  const drawFigureParts: DrawFigureParts = (name, { parts }, qualities = ['normal']) =>
    runInWorker('drawParts', name, parts.flatMap(drawingsOf), qualities, isRelease);
  // The jobs run concurrently, but their results keep the order of this list. If one job fails,
  // the whole call fails. The effect tables differ in their keys: a bare name, a path whose last
  // segment becomes the effect's name, or a path to a set of effects that are already named.
  const files = await Promise.all([
    ...CHARACTERS.map((character) => modelFiles(character, drawFigureParts)),
    ...Object.entries(EFFECTS).map(([name, pieces]) =>
      effectFiles(`resources/spine/newui/${name}/${name}`, { [name]: pieces }, drawFigureParts),
    ),
    ...Object.entries(EFFECTS_BY_PATH).map(([path, pieces]) =>
      effectFiles(path, { [path.slice(path.lastIndexOf('/') + 1)]: pieces }, drawFigureParts),
    ),
    ...Object.entries({ ...OFFLINE_PROGRESS_EFFECTS, ...PET_EFFECTS }).map(([path, effects]) =>
      effectFiles(path, effects, drawFigureParts),
    ),
    effectFiles(battleSkeleton('skill'), SKILL_EFFECTS, drawFigureParts),
    effectFiles(battleSkeleton('common_sjt_tx'), DEATH_EFFECTS, drawFigureParts),
    effectFiles('activity/spine/ui_ymbd_pingjia', ratingEffects(), drawFigureParts),
    skeletonFiles('activity/spine/ui_wangshengjie_lianliankan', toyEatingVacuum(), drawFigureParts),
    skeletonFiles('toyMaker/spine/ui_wanjuji', toyMachine(), drawFigureParts),
    effectFiles('toyMaker/spine/ui_wanjuji_tx', machineEffects(), drawFigureParts),
    skeletonFiles('crystalTower/spine/ui_shuijing', crystalFigure(), drawFigureParts),
    skeletonFiles('crystalTower/spine/ui_kuanggong', miner(), drawFigureParts),
    skeletonFiles('crystalTower/spine/ui_tianbing', lickingHusky(), drawFigureParts),
  ]);
  return files.flat();
}

/**
 * The id names the folder, the JSON and the drawing job. For an id `a`, the skeleton is
 * `ext-res/model/a/a.json` and the high-quality pictures go to `ext-res/model/a/1/`. All qualities
 * share the one skeleton.
 */
export async function modelFiles(character: Character, drawFigureParts: DrawFigureParts): Promise<ContentFile[]> {
  const { id } = character;
  const folder = `ext-res/model/${id}/`;
  const figure = figureOf(character);
  const { boxes, atlases } = await drawFigureParts(id, figure, PICTURE_QUALITIES);
  return [
    { path: `${folder}${id}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ quality, files }) => prependFolder(`${folder}${QUALITY_FOLDERS[quality]}`, files)),
  ];
}

/**
 * Joins all the given effects into one figure, so they share a skeleton and its pictures.
 */
const effectFiles = (path: string, effects: Effects, drawFigureParts: DrawFigureParts) =>
  skeletonFiles(path, effectFigure(effects), drawFigureParts);

/**
 * Expects a path without an extension. `toyMaker/spine/ui_wanjuji` is split into the folder
 * `toyMaker/spine/` and the name `ui_wanjuji`.
 */
async function skeletonFiles(path: string, figure: Figure, drawFigureParts: DrawFigureParts): Promise<ContentFile[]> {
  // Without a slash, `lastIndexOf` gives -1, so the index is 0: the whole path is the name and the
  // folder is empty.
  const nameIndex = path.lastIndexOf('/') + 1;
  const { boxes, atlases } = await drawFigureParts(path.slice(nameIndex), figure);
  return [
    { path: `${path}.json`, data: JSON.stringify(skeletonJson(figure, boxes)) },
    ...atlases.flatMap(({ files }) => prependFolder(path.slice(0, nameIndex), files)),
  ];
}

/**
 * Joins the strings as they are, so a folder must end with a slash or be empty. It builds new
 * objects and leaves the drawn files unchanged.
 */
const prependFolder = (folder: string, files: readonly ContentFile[]): ContentFile[] =>
  files.map(({ path, data }) => ({ path: folder + path, data }));
