import { at } from '../core';
import { chalkOutline, crate, lineUpRoom, nameBoard, ROOM_SIZE, spotlight } from '../lineUp';
import { type Picture, picture, placeOnPage } from '../picture';

const uiPath = (name: string) => `resources/ui/common/lineup/${name}`;

export default placeOnPage('lineup', [
  picture(uiPath('room'), ROOM_SIZE.width, ROOM_SIZE.height, lineUpRoom()),
  picture(uiPath('light'), ROOM_SIZE.width, 294, spotlight()),
  picture(uiPath('crate'), 92, 50, crate()),
  picture(uiPath('board'), 94, 40, nameBoard()),
  picture(uiPath('chalk'), 96, 156, at(48, 152, chalkOutline())),
]) satisfies Picture[];
