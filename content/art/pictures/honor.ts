import { at } from '../core';
import { centered, onPage, type Picture, picture } from '../picture';
import * as gala from '../redCarpet';

/** y at which the list of levels begins, and extra height for tall screens. */
const [TOP, MORE] = [622, 340];

const ui = (name: string) => `activity/ui/303/${name}`;
const level = (name: string, body: string) => picture(ui(name), 720, gala.LEVEL, body);

export default onPage('honor', [
  picture(ui('gala'), 720, TOP + MORE, at(0, MORE, gala.gala(TOP, MORE))),
  picture(ui('plaza'), 720, 940, gala.plaza(TOP, 940)),
  level('plain1', gala.freeSide(true)),
  level('plain2', gala.freeSide(false)),
  level('rich', gala.paidSide()),
  level('rope', gala.rope()),
  picture(ui('foot'), 720, 150, gala.boards(150)),
  centered(ui('roller'), 200, 220, gala.roller()),
  centered(ui('chest'), 190, 160, gala.chest()),
]) satisfies Picture[];
