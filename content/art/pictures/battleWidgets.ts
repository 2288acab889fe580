import { progressFill, roundButtonFace } from '../boxes';
import { at, circle, gradient, INK, ink, path, rect, stroke } from '../core';
import { label } from '../lettering';
import { crystals, hitFlash, plus } from '../marks';
import { type GradientColors, PROGRESS_TRACK_COLOR } from '../palette';
import { centeredPicture, type Picture, placeOnHomePage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

/** Sign in front of a number above a unit. */
const numberSign = (name: string, body: string) => centeredPicture(`battle/ui/msg_icon/pz_img_${name}`, 40, 40, body);

const greenPlus = plus(9, INK, 14) + plus(9, '#9BE65A', 7.5);

/** Icon at the end of the bar that shows the life of a whole side. */
const lifeBarIcon = (name: string, colors: GradientColors, icon: string) =>
  centeredPicture(
    `hangup/ui/common_icon_${name}`,
    84,
    84,
    circle(0, 4, 36, INK, { opacity: 0.28 }) +
      circle(0, 0, 36, gradient(colors), ink(4.5)) +
      circle(0, 0, 30, 'none', stroke('#FFD76A', 3)) +
      icon,
  );

const arrow = (x: number) => path(`M${x - 8} -11L${x + 9} 0L${x - 8} 11Z`, '#fff', ink(3.5));

const speedButton = (name: string, colors: GradientColors, arrows: readonly number[], text: string) =>
  centeredPicture(
    `battle/ui/common_btn_${name}`,
    74,
    78,
    roundButtonFace(32, colors, 4.5) +
      at(0, -9, arrows.map(arrow).join('')) +
      at(0, 15, label(text, 19, '#fff', '#174A85', 3)),
  );

export default [
  ...placeOnHomePage([
    numberSign('baoji', hitFlash(15)),
    numberSign('jiaxue', greenPlus),
    numberSign('liuxue', sticker('drop-of-blood', 26, 2.5)),
    numberSign('zhongdu', sticker('skull', 26, 2.5)),
    numberSign('zhuoshao', sticker('fire', 28, 2.5)),
    lifeBarIcon('boss', ['#FF8A6A', '#B92B1E'], at(0, -6, sticker('skull-and-crossbones', 46, 1.6))),
    lifeBarIcon('fangyuta', ['#FFC98A', '#C9692C'], at(0, -4, sticker('castle', 44, 1.6))),
    lifeBarIcon('shuijing', ['#8FB8FF', '#4A56C9'], at(0, 6, crystals(0.72))),
  ]),

  centeredPicture('battle/ui/common_img_diaoluo', 28, 28, sticker('coin', 22, 1.8)),

  stretchedPicture('battle/ui/hpline', [16, 16, 16, 16], (w, h) => progressFill(w, h, ['#FF8A6A', '#D9262F']), [4, 0]),
  stretchedPicture('battle/ui/hpline2', [16, 16, 16, 16], (w, h) => progressFill(w, h, ['#FFF3C0', '#FFC93C']), [4, 0]),
  stretchedPicture(
    'battle/ui/hpline_trough',
    [23, 20, 23, 24],
    (w, h) =>
      rect(2, 7, w - 4, h - 7, 20, INK, { opacity: 0.28 }) +
      rect(2, 2, w - 4, h - 8, 19, PROGRESS_TRACK_COLOR, ink(4.5)),
    [4, 2],
  ),

  speedButton('yibeisu', ['#8FDCFF', '#3D9BE6'], [0], 'x1'),
  speedButton('erbeisu', ['#FFE27A', '#F2992A'], [-8, 8], 'x2'),
] satisfies Picture[];
