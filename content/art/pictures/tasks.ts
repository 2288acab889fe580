/*
 * Puts the drawings of `room` on canvases and collects them on the page `classroom`. Where a
 * drawing gets its own width and height, they must follow the canvas: the board is 686 wide on a
 * canvas of 690, because it starts 2 from the left and keeps 2 free on the right. The whole and
 * the eaten sheet have the same canvas, so that they can be swapped in place. The pencil and the
 * ruler are functions of their size, because they are stretched.
 */
import * as room from '../classroom';
import { at } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

/**
 * Turns `wall` into `task/ui/wall`.
 */
const uiPath = (name: string) => `task/ui/${name}`;

/** Classroom that shows the player's tasks as homework. */
export default placeOnPage('classroom', [
  picture(uiPath('wall'), 720, 130, room.wall(720, 130)),
  picture(uiPath('desk'), 16, 480, room.desk(16, 480)),
  picture(uiPath('board'), 690, 272, at(2, 2, room.board(686, 262)), 8),
  picture(uiPath('board_small'), 424, 350, at(2, 2, room.board(420, 340)), 8),
  // Dog that sits behind the desk. The picture ends at its waist, because the desk hides the rest.
  picture(uiPath('eater'), 300, 316, at(150, 344, room.homeworkEater(), 1.36)),
  centeredPicture(uiPath('pupil'), 240, 360, at(0, 168, room.measuringDog())),
  picture(uiPath('shelf'), 180, 26, at(2, 3, room.shelf()), 4),
  centeredPicture(uiPath('present'), 112, 112, room.giftBox()),
  picture(uiPath('sheet'), 672, 128, room.homeworkSheet(672, 128), 8),
  picture(uiPath('sheet_eaten'), 672, 128, room.homeworkSheet(672, 128, true), 8),
  centeredPicture(uiPath('stamp'), 132, 58, room.stampFrame()),
  stretchedPicture(uiPath('pencil'), [40, 4, 42, 4], (w, h) => room.pencil(w, h), [4, 26]),
  stretchedPicture(uiPath('ruler'), [14, 14, 14, 14], (w, h) => room.ruler(w, h)),
  picture(uiPath('ruler_marks'), 672, 18, room.rulerMarks(672)),
  centeredPicture(uiPath('tab_day'), 64, 64, sticker('sun', 46)),
  centeredPicture(uiPath('tab_week'), 64, 64, sticker('spiral-calendar', 46)),
  centeredPicture(uiPath('tab_achievement'), 64, 64, sticker('trophy', 46)),
]) satisfies Picture[];
