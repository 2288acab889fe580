import { pawsOnRim } from '../bath';
import { at, circle, svg } from '../core';
import { paw } from '../marks';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';
import { bathtub, bowlTray, brassPlate, poolOfFood, swimRing, tightBath, wideBath } from '../tubs';

const uiPath = (name: string) => `hangup/ui/pot/${name}`;

/** Picture of an area of the screen. The drawing uses screen coordinates. */
const screenPart = (name: string, x: number, y: number, width: number, height: number, body: string): Picture => ({
  path: uiPath(name),
  svg: svg(width, height, body, x, y),
});

/** Pictures of the tub in which the dogs bathe, and of the signs at the tub. */
export default placeOnPage('pot', [
  screenPart('tub', 0, 530, 720, 566, bathtub()),
  screenPart('paws', 210, 460, 480, 120, pawsOnRim()),
  stretchedPicture(uiPath('tray'), [32, 32, 32, 32], bowlTray),
  stretchedPicture(uiPath('plate'), [28, 28, 28, 28], brassPlate),
  centeredPicture(uiPath('clock'), 56, 56, sticker('alarm-clock', 44)),
  centeredPicture(uiPath('friends'), 48, 48, sticker('handshake', 34, 2.6)),

  centeredPicture(uiPath('tight'), 220, 240, at(0, 30, tightBath())),
  centeredPicture(uiPath('wide'), 300, 260, at(0, 30, wideBath())),

  picture(uiPath('pool'), 564, 184, poolOfFood(564, 184)),
  centeredPicture(uiPath('nobody'), 100, 100, circle(0, 0, 46, '#8A5227') + at(0, 2, paw('#FFFFFF59'), 1.5)),
  centeredPicture(uiPath('ring'), 148, 148, swimRing()),
]);
