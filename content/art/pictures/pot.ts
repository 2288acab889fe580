import { pawsOnRim } from '../bath';
import { at, circle, svg } from '../core';
import { paw } from '../marks';
import { centered, onPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';
import { bathtub, brassPlate, poolOfFood, swimRing, tightBath, tray, wideBath } from '../tubs';

const uiPath = (name: string) => `hangup/ui/pot/${name}`;

/** Picture of an area of the screen. The drawing uses screen coordinates. */
const screenPart = (name: string, x: number, y: number, width: number, height: number, body: string): Picture => ({
  path: uiPath(name),
  svg: svg(width, height, body, x, y),
});

/** Tub in which the dogs bathe, and its signs. */
export default onPage('pot', [
  screenPart('tub', 0, 530, 720, 566, bathtub()),
  screenPart('paws', 210, 460, 480, 120, pawsOnRim()),
  stretched(uiPath('tray'), [32, 32, 32, 32], tray),
  stretched(uiPath('plate'), [28, 28, 28, 28], brassPlate),
  centered(uiPath('clock'), 56, 56, sticker('alarm-clock', 44)),
  centered(uiPath('friends'), 48, 48, sticker('handshake', 34, 2.6)),

  centered(uiPath('tight'), 220, 240, at(0, 30, tightBath())),
  centered(uiPath('wide'), 300, 260, at(0, 30, wideBath())),

  picture(uiPath('pool'), 564, 184, poolOfFood(564, 184)),
  centered(uiPath('nobody'), 100, 100, circle(0, 0, 46, '#8A5227') + at(0, 2, paw('#FFFFFF59'), 1.5)),
  centered(uiPath('ring'), 148, 148, swimRing()),
]);
