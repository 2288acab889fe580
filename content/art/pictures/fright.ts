import { at } from '../core';
import * as attic from '../haunted';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/27/${name}`;

export default placeOnPage('fright', [
  tallScene(uiPath('attic'), 960, attic.attic()),
  picture(uiPath('cord'), 720, 50, at(0, -206, attic.lanternCord())),
  ...attic.LANTERN_STATES.map((state) => centeredPicture(uiPath(`lantern_${state}`), 130, 130, attic.lantern(state))),
  picture(uiPath('sheet'), 420, 440, at(212, 424, attic.ghostSheet())),
  centeredPicture(uiPath('crown'), 170, 120, at(0, 22, attic.crown())),
  centeredPicture(uiPath('eyes'), 240, 110, attic.ghostEyes()),
  picture(uiPath('beam'), 420, 380, at(10, 360, attic.torchLight())),
  picture(uiPath('cook'), 200, 270, at(96, 262, attic.frightenedCook())),
  picture(uiPath('rookie'), 200, 270, at(96, 262, attic.frightenedRookie())),
  centeredPicture(uiPath('bat'), 80, 60, sticker('bat', 60, 0)),
  centeredPicture(uiPath('torch'), 110, 60, attic.torch()),
]) satisfies Picture[];
