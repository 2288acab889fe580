import { at } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import * as gala from '../redCarpet';

/** `LIST_TOP` is the y at which the list of levels begins. `EXTRA_HEIGHT` is the additional height for tall screens. */
const [LIST_TOP, EXTRA_HEIGHT] = [622, 340];

const uiPath = (name: string) => `activity/ui/303/${name}`;
const levelPicture = (name: string, body: string) => picture(uiPath(name), 720, gala.LEVEL_HEIGHT, body);

export default placeOnPage('honor', [
  picture(uiPath('gala'), 720, LIST_TOP + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, gala.galaScene(LIST_TOP, EXTRA_HEIGHT))),
  picture(uiPath('plaza'), 720, 940, gala.plaza(LIST_TOP, 940)),
  levelPicture('plain1', gala.freeSide(true)),
  levelPicture('plain2', gala.freeSide(false)),
  levelPicture('rich', gala.paidSide()),
  levelPicture('rope', gala.barrierRope()),
  picture(uiPath('foot'), 720, 150, gala.floorboards(150)),
  centeredPicture(uiPath('roller'), 200, 220, gala.carpetPusher()),
  centeredPicture(uiPath('chest'), 190, 160, gala.superChest()),
]) satisfies Picture[];
