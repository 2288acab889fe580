import { at } from '../core';
import { chalkOutline, crate, lineUpRoom, nameBoard, ROOM, spotlight } from '../lineUp';
import { onPage, type Picture, picture } from '../picture';

const uiPath = (name: string) => `resources/ui/common/lineup/${name}`;

export default onPage('lineup', [
  picture(uiPath('room'), ROOM.width, ROOM.height, lineUpRoom()),
  picture(uiPath('light'), ROOM.width, 294, spotlight()),
  picture(uiPath('crate'), 92, 50, crate()),
  picture(uiPath('board'), 94, 40, nameBoard()),
  picture(uiPath('chalk'), 96, 156, at(48, 152, chalkOutline())),
]) satisfies Picture[];
