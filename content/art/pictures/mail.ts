import { at, gradient, ink, rect } from '../core';
import { label } from '../lettering';
import { letter, openLetter } from '../marks';
import type { GradientColors } from '../palette';
import {
  centeredPicture,
  type Picture,
  picture,
  placeOnPage,
  stretchedPicture,
  tiledPicture as strip,
} from '../picture';
import * as postman from '../postman';

const letterTile = (colors: GradientColors, drawing: string) =>
  rect(2, 2, 80, 80, 18, gradient(colors), ink(3.5)) + at(42, 42, drawing);

const stamp = (text: string) =>
  rect(-66, -28, 132, 56, 12, '#FFF6E2', { stroke: '#D23A25', 'stroke-width': 5 }) +
  label(text, 36, '#D23A25', '#FFF6E2');

/** Unread and read letter, and the stamp on claimed attachments. */
export default [
  picture('mail/ui/yj_img_xinfeng2', 84, 84, letterTile(['#8FDCFF', '#3D9BE6'], letter())),
  picture('mail/ui/yj_img_xinfeng', 84, 84, letterTile(['#D9CDB6', '#B9A98A'], openLetter())),
  centeredPicture('mail/ui/yj_img_yilingqu', 150, 100, at(0, 0, stamp('已领取'), 1, -14)),
  ...placeOnPage('letter', [
    stretchedPicture('mail/ui/sheet', [60, 90, 140, 20], postman.bittenSheet),
    strip('mail/ui/ruled', 576, 36, postman.ruledLine(576, 36)),
    picture('mail/ui/bag', 584, 176, postman.mailBag(584, 176)),
    picture('mail/ui/bag_tag', 140, 44, postman.bagTag(140, 44)),
    picture('mail/ui/postman', 200, 260, at(90, 250, postman.postman(false))),
    picture('mail/ui/postman_paid', 200, 260, at(90, 250, postman.postman(true))),
    picture('mail/ui/strap', 100, 170, at(96, 100, postman.bagStrap())),
  ]),
] satisfies Picture[];
