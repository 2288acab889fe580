import { darkPlate } from '../boxes';
import { boxOutline, clip, gradient, INK, ink, rect } from '../core';
import { canyonScene, dreamScene, HALF_CARD, restSign } from '../daydreams';
import { arena, type Scene, tower, WIDE_CARD, wildBoss } from '../duels';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';

const uiPath = (name: string) => `entrance/ui/${name}`;

/** Maximum distance by which a scene exceeds its card. */
const MAX_OVERFLOW = 144;

/** Picture on the card of a game mode. The background ends at the card's frame, the foreground may exceed it. */
const modeScene = (name: string, { width, height }: { width: number; height: number }, { back, front }: Scene) => {
  const [w, h] = [width - 20, height - 20];
  const window = clip(boxOutline(10, 10, w, h, 19), back) + rect(10, 10, w, h, 19, 'none', ink(4));
  return picture(uiPath(name), width, height, window + front, MAX_OVERFLOW);
};

const cardFrame = (w: number, h: number) =>
  rect(3, 15, w - 6, h - 15, 28, INK, { opacity: 0.28 }) +
  rect(3, 3, w - 6, h - 12, 28, '#C9975A', ink()) +
  rect(5.5, 5.5, w - 11, h - 23, 26, gradient(['#FFFFFF', '#FFE9BF']));

/** Cards of the game modes. */
export default [
  stretchedPicture(uiPath('frame'), [34, 34, 34, 46], cardFrame, [4, 60]),
  modeScene('wf_img_fuben1', WIDE_CARD, tower()),
  modeScene('wf_img_fuben2', WIDE_CARD, arena()),
  modeScene('wf_img_fuben3', WIDE_CARD, wildBoss()),
  modeScene('wf_img_fuben4', HALF_CARD, dreamScene()),
  modeScene('wf_img_fuben5', HALF_CARD, canyonScene()),
  // Background for grey text on the cards. It is very dark, because the scenes behind it are bright.
  stretchedPicture(uiPath('tip'), [18, 17, 18, 17], (w, h) => darkPlate(w, h, h / 2, '#120805', 1), [4, 0]),
  centeredPicture(uiPath('rest'), 210, 110, restSign()),
] satisfies Picture[];
