import { at } from '../core';
import { board, chalkOutline, crate, light, ROOM, room } from '../lineUp';
import { onPage, type Picture, picture } from '../picture';

const own = (name: string) => `resources/ui/common/lineup/${name}`;

export default onPage('lineup', [
  picture(own('room'), ROOM.width, ROOM.height, room()),
  picture(own('light'), ROOM.width, 294, light()),
  picture(own('crate'), 92, 50, crate()),
  picture(own('board'), 94, 40, board()),
  picture(own('chalk'), 96, 156, at(48, 152, chalkOutline())),
]) satisfies Picture[];
