import * as boxes from '../boxes';
import { at, circle, ellipse, gradient, INK, ink, path, rect } from '../core';
import { label } from '../lettering';
import { banner } from '../marks';
import { morningLand, morningMeadow, morningSky } from '../morning';
import type { Fade } from '../palette';
import { centered, type Picture, picture, stretched, tile } from '../picture';
import { sticker } from '../stickers';

const service = (name: string, icon: string) =>
  centered(`login/ui/login/${name}`, 74, 78, boxes.disc(32, ['#FFFBEF', '#F8DDA8']) + sticker(icon, 42, 2));

/** A leaf that the wind takes along. */
const leaf =
  path('M-14 0C-8 -10 6 -11 14 -2C6 8 -8 9 -14 0Z', gradient(['#F6D268', '#E08A34'])) +
  rect(-9, -2, 16, 2, 1, '#FFF3C4');

/** The first screen, and the rows of its server list. It has frames of its own, so that it needs no other bundle. */
export default [
  tile('login/ui/login/sky', 8, 900, morningSky(8, 900)),
  // The rays reach above the space of the usual screen.
  picture('login/ui/login/back', 720, 1160, at(0, 260, morningLand())),
  picture('login/ui/login/front', 720, 604, at(0, -700, morningMeadow())),
  centered('login/ui/login/banner', 130, 370, at(0, 180, banner())),
  tile(
    'login/ui/login/mist',
    8,
    128,
    rect(
      0,
      0,
      8,
      128,
      0,
      gradient([
        [0, '#F4FBE4', 0],
        [0.25, '#F4FBE4', 0.8],
        [1, '#F4FBE4', 0.9],
      ]),
    ),
  ),
  centered('login/ui/login/shadow', 140, 30, ellipse(0, 0, 66, 13, INK, { opacity: 0.28 })),
  centered('login/ui/login/leaf', 32, 24, leaf),
  stretched('login/ui/login/trough', [13, 13, 13, 13], boxes.trough, [4, 0]),
  stretched('login/ui/login/filling', [8, 8, 8, 8], (w, h) => boxes.filling(w, h, ['#FFE26A', '#FDA022']), [4, 0]),
  service('account', 'counterclockwise-arrows-button'),
  service('notice', 'loudspeaker'),
  service('repair', 'wrench'),
  centered(
    'login/ui/login/age16',
    66,
    82,
    rect(-29, -37, 58, 74, 12, gradient(['#8FDCFF', '#3D9BE6']), ink(4)) +
      at(0, -10, label('16+', 25, '#fff', '#174A85')) +
      at(0, 18, label('适龄', 20, '#fff', '#174A85')),
  ),
  stretched(
    'player/ui/xf_img_xfk1',
    [24, 24, 24, 29],
    (w, h) => boxes.card(w, h, ['#FFF7CF', '#FFE08C'], '#E2922A'),
    [4, 60],
  ),
  stretched('player/ui/xf_img_xfk2', [24, 24, 24, 29], boxes.card, [4, 60]),
  centered('player/ui/xf_icon_baoman', 26, 26, lamp(['#FF9A7A', '#EC4F2E'])),
  centered('player/ui/xf_icon_liuchang', 26, 26, lamp(['#A8F58C', '#2FC258'])),
  centered('player/ui/xf_icon_weihu', 26, 26, lamp(['#C9C9C9', '#7F7F7F'])),
] satisfies Picture[];

function lamp(colors: Fade) {
  return circle(0, 0, 10, gradient(colors), ink(3)) + circle(-3, -3, 2.6, '#fff', { opacity: 0.8 });
}
