/*
 * Gives the cloth and the pups their canvases; each pup is moved to half the width and near the
 * lower edge, as at (75, 162) on 150 by 170.
 */
import { at } from '../core';
import { type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import { clothFold, runningPup, tangledPup } from '../unveiling';

const uiPath = (name: string) => `resources/ui/common/unveiling/${name}`;

/** Cloth and pup of the pop-up that announces new features. */
export default placeOnPage('unveiling', [
  tiledPicture(uiPath('fold'), 60, 306, clothFold(60, 306)),
  picture(uiPath('runner'), 150, 170, at(75, 162, runningPup())),
  picture(uiPath('tangled'), 160, 146, at(80, 142, tangledPup())),
]) satisfies Picture[];
