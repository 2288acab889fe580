import { at, ellipse, gradient, ink, line, path } from '../core';
import { frontRow, frontRowChef } from '../frontRow';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';

/** Drum on which a marshal stands, so that the heroes don't hide him. y = 0 is the ground. */
const drum =
  path('M-36 -42L-32 -3A32 8 0 0 0 32 -3L36 -42Z', gradient(['#F2583C', '#A8281C']), ink(4)) +
  line('M-33 -32L-16 2L0 -32L16 2L33 -32', '#FFE7A0', 3.4) +
  ellipse(0, -42, 36, 9, gradient(['#FFF9E8', '#EED6A4']), ink(4));

/** Pictures that only fights between two players show. */
export default placeOnPage('duel', [
  picture('battle/ui/front_row', 720, 384, at(0, 14, frontRow())),
  picture('battle/ui/cook', 200, 384, at(100, 14, frontRowChef())),
  centeredPicture('battle/ui/drum', 84, 68, at(0, 21, drum)),
]) satisfies Picture[];
