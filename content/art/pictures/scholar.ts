import { at } from '../core';
import { type Picture, picture, placeOnPage } from '../picture';
import { scholar, turningPage } from '../scholar';

const uiPath = (name: string) => `resources/ui/common/scholar/${name}`;

export default placeOnPage('scholar', [
  picture(uiPath('reads'), 164, 144, at(82, 138, scholar(true))),
  picture(uiPath('sleeps'), 164, 144, at(82, 138, scholar(false))),
  picture(uiPath('page'), 28, 34, at(1, 12, turningPage())),
]) satisfies Picture[];
