import { gradient, group, INK, rect } from '../core';
import { centered, onPage, type Picture, stretched } from '../picture';
import { sign } from '../stickers';
import * as wheel from '../trainingWheel';
import { PROFESSIONS } from './professions';

const uiPath = (name: string) => `guild/ui/guildSkill/${name}`;

/** Drawn at half resolution. It has only soft edges, so this isn't visible. */
const room = (name: string, isNight: boolean): Picture =>
  centered(`guild/ui/${name}`, 318, 452, group(wheel.room(636, 904, isNight), { transform: 'scale(0.5)' }));

export default onPage('guild_training', [
  room('kjzx_img_bghui1', false),
  room('kjzx_img_bghui2', true),
  centered(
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
  ...PROFESSIONS.map(([name, icon]) => centered(uiPath(`kjzx_img_tt${name}`), 236, 236, sign(icon, 232, '#E8A06C'))),
  centered(uiPath('stand'), 404, 640, wheel.stand()),
  centered(uiPath('wheel'), 368, 368, wheel.wheel()),
  centered(uiPath('light'), 358, 358, wheel.light()),
  centered(uiPath('rungs'), 306, 306, wheel.rungs()),
  centered(uiPath('shadow'), 136, 24, wheel.shadow()),
  centered(uiPath('cable'), 44, 152, wheel.cable(false)),
  centered(uiPath('cable_lit'), 44, 152, wheel.cable(true)),
  centered(uiPath('bulb'), 92, 92, wheel.bulb(false)),
  centered(uiPath('bulb_lit'), 92, 92, wheel.bulb(true)),
  centered(uiPath('glint'), 72, 72, wheel.glint()),
  centered(uiPath('glow'), 146, 146, wheel.glow()),
  centered(uiPath('chosen'), 118, 118, wheel.chosen()),
  centered(uiPath('edge'), 8, 5, rect(-4, -2.5, 8, 5, 0, INK)),
  centered(uiPath('more'), 44, 44, wheel.more()),
  stretched(uiPath('plate'), [16, 15, 16, 15], wheel.plate, [4, 2]),
]) satisfies Picture[];
