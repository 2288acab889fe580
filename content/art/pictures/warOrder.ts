import { at } from '../core';
import * as digging from '../digging';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { roundIcon } from '../roundIcons';
import { sticker } from '../stickers';

/**
 * `SCENE_HEIGHT` is the height of the scene above the list of levels. `EXTRA_HEIGHT` is added to it on tall screens.
 * Both are in pixels.
 */
const [SCENE_HEIGHT, EXTRA_HEIGHT] = [540, 340];

const uiPath = (name: string) => `activity/ui/123/${name}`;

/**
 * Picture of the part of the mine shaft that belongs to one level. It overlaps the part above it, so that there are no
 * gaps.
 */
const levelPicture = (path: string, body: string) => picture(path, 720, digging.LEVEL_HEIGHT, at(0, 13, body));

export default placeOnPage('warOrder', [
  picture(
    uiPath('meadow'),
    720,
    SCENE_HEIGHT + EXTRA_HEIGHT,
    at(0, EXTRA_HEIGHT, digging.meadow(SCENE_HEIGHT, EXTRA_HEIGHT)),
  ),
  picture(uiPath('earth'), 720, 940, digging.earth(SCENE_HEIGHT - digging.MEADOW_Y, 940)),
  levelPicture('activity/ui/5/tgzl_img_lbk1', digging.freeChamber(true)),
  levelPicture('activity/ui/5/tgzl_img_lbk2', digging.freeChamber(false)),
  levelPicture(uiPath('rich1'), digging.paidChamber(true)),
  levelPicture(uiPath('rich2'), digging.paidChamber(false)),
  centeredPicture('activity/ui/5/ticket', 88, 88, roundIcon('ticket', 'blue')),
  picture(uiPath('foot'), 720, 150, digging.planks(150)),
  centeredPicture(uiPath('digger'), 150, 148, digging.digger()),
  centeredPicture(uiPath('seal'), 140, 140, digging.seal()),
  centeredPicture('activity/ui/94/ui/viptq_img_suo', 56, 56, sticker('locked', 46)),
]) satisfies Picture[];
