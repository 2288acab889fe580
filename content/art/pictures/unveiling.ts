import { at } from '../core';
import { onPage, type Picture, picture, tile } from '../picture';
import { fold, runner, tangled } from '../unveiling';

const uiPath = (name: string) => `resources/ui/common/unveiling/${name}`;

/** Cloth and pup of the pop-up that announces new features. */
export default onPage('unveiling', [
  tile(uiPath('fold'), 60, 306, fold(60, 306)),
  picture(uiPath('runner'), 150, 170, at(75, 162, runner())),
  picture(uiPath('tangled'), 160, 146, at(80, 142, tangled())),
]) satisfies Picture[];
