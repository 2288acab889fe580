import * as room from '../classroom';
import { at } from '../core';
import { centered, onPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `task/ui/${name}`;

/** Classroom that shows the player's tasks as homework. */
export default onPage('classroom', [
  picture(ui('wall'), 720, 130, room.wall(720, 130)),
  picture(ui('desk'), 16, 480, room.desk(16, 480)),
  picture(ui('board'), 690, 272, at(2, 2, room.board(686, 262)), 8),
  picture(ui('board_small'), 424, 350, at(2, 2, room.board(420, 340)), 8),
  // The dog sits behind the desk, so the picture ends at its waist.
  picture(ui('eater'), 300, 316, at(150, 344, room.eater(), 1.36)),
  centered(ui('pupil'), 240, 360, at(0, 168, room.pupil())),
  picture(ui('shelf'), 180, 26, at(2, 3, room.shelf()), 4),
  centered(ui('present'), 112, 112, room.present()),
  picture(ui('sheet'), 672, 128, room.homeworkSheet(672, 128), 8),
  picture(ui('sheet_eaten'), 672, 128, room.homeworkSheet(672, 128, true), 8),
  centered(ui('stamp'), 132, 58, room.stamp()),
  stretched(ui('pencil'), [40, 4, 42, 4], (w, h) => room.pencil(w, h), [4, 26]),
  stretched(ui('ruler'), [14, 14, 14, 14], (w, h) => room.ruler(w, h)),
  picture(ui('ruler_marks'), 672, 18, room.rulerMarks(672)),
  centered(ui('tab_day'), 64, 64, sticker('sun', 46)),
  centered(ui('tab_week'), 64, 64, sticker('spiral-calendar', 46)),
  centered(ui('tab_achievement'), 64, 64, sticker('trophy', 46)),
]) satisfies Picture[];
