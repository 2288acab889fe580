import { at } from '../core';
import * as attic from '../haunted';
import { centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `activity/ui/27/${name}`;

/** Extra roof for tall screens. */
const ABOVE = 300;

export default onPage('fright', [
  picture(ui('attic'), 720, 960 + ABOVE, at(0, ABOVE, attic.attic(ABOVE))),
  picture(ui('cord'), 720, 50, at(0, -206, attic.cord())),
  ...attic.LANTERNS.map((state) => centered(ui(`lantern_${state}`), 130, 130, attic.lantern(state))),
  picture(ui('sheet'), 420, 440, at(212, 424, attic.sheet())),
  centered(ui('crown'), 170, 120, at(0, 22, attic.crown())),
  centered(ui('eyes'), 240, 110, attic.eyes()),
  picture(ui('beam'), 420, 380, at(10, 360, attic.torchLight())),
  picture(ui('cook'), 200, 270, at(96, 262, attic.cook())),
  picture(ui('rookie'), 200, 270, at(96, 262, attic.rookie())),
  centered(ui('bat'), 80, 60, sticker('bat', 60, 0)),
  centered(ui('torch'), 110, 60, attic.torch()),
]) satisfies Picture[];
