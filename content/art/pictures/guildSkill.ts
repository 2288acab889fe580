import { gradient, group, INK, rect } from '../core';
import { centeredPicture, type Picture, placeOnPage, stretchedPicture } from '../picture';
import { plainIcon } from '../stickers';
import * as wheel from '../trainingWheel';
import { PROFESSIONS } from './professions';

const uiPath = (name: string) => `guild/ui/guildSkill/${name}`;

/** Picture of the room at half resolution. The low resolution isn't visible, because the room has only soft edges. */
const room = (name: string, isNight: boolean): Picture =>
  centeredPicture(
    `guild/ui/${name}`,
    318,
    452,
    group(wheel.trainingRoom(636, 904, isNight), { transform: 'scale(0.5)' }),
  );

export default placeOnPage('guild_training', [
  room('kjzx_img_bghui1', false),
  room('kjzx_img_bghui2', true),
  centeredPicture(
    uiPath('dusk'),
    8,
    226,
    rect(
      -4,
      -113,
      8,
      226,
      0,
      gradient([
        [0, '#FFFFFF', 0.5],
        [0.7, '#FFFFFF', 0.42],
        [1, '#FFFFFF', 0.2],
      ]),
    ),
  ),
  ...PROFESSIONS.map(([name, icon]) =>
    centeredPicture(uiPath(`kjzx_img_tt${name}`), 236, 236, plainIcon(icon, 232, '#E8A06C')),
  ),
  centeredPicture(uiPath('stand'), 404, 640, wheel.wheelStand()),
  centeredPicture(uiPath('wheel'), 368, 368, wheel.wheel()),
  centeredPicture(uiPath('light'), 358, 358, wheel.rimLight()),
  centeredPicture(uiPath('rungs'), 306, 306, wheel.wheelRungs()),
  centeredPicture(uiPath('shadow'), 136, 24, wheel.shadow()),
  centeredPicture(uiPath('cable'), 44, 152, wheel.lampCable(false)),
  centeredPicture(uiPath('cable_lit'), 44, 152, wheel.lampCable(true)),
  centeredPicture(uiPath('bulb'), 92, 92, wheel.lampBulb(false)),
  centeredPicture(uiPath('bulb_lit'), 92, 92, wheel.lampBulb(true)),
  centeredPicture(uiPath('glint'), 72, 72, wheel.lampReflection()),
  centeredPicture(uiPath('glow'), 146, 146, wheel.lampGlow()),
  centeredPicture(uiPath('chosen'), 118, 118, wheel.lampSelectionRing()),
  centeredPicture(uiPath('edge'), 8, 5, rect(-4, -2.5, 8, 5, 0, INK)),
  centeredPicture(uiPath('more'), 44, 44, wheel.upgradeArrow()),
  stretchedPicture(uiPath('plate'), [16, 15, 16, 15], wheel.lampTextPlate, [4, 2]),
]) satisfies Picture[];
