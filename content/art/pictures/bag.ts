import * as boxes from '../boxes';
import { circle, ellipse, gradient, ink, stroke } from '../core';
import { label } from '../lettering';
import { GOLD, QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture } from '../picture';

/** Buttons that filter the bag by quality, and the ring around the selected one. */
export default [
  ...QUALITIES.slice(0, 6).map(({ frame, ground }, i) =>
    centeredPicture(
      `resources/ui/bag/beibao_btn_pinzhi_${i}`,
      48,
      48,
      circle(0, 0, 20, gradient(frame), ink(3.5)) +
        circle(0, 0, 12, gradient(ground)) +
        ellipse(-6, -9, 5, 3, '#fff', { opacity: 0.8 }),
    ),
  ),
  centeredPicture(
    'resources/ui/bag/beibao_img_pinzhixz',
    60,
    60,
    circle(0, 0, 25, 'none', ink(9)) + circle(0, 0, 25, 'none', stroke('#FFF07A', 4.5)),
  ),
  centeredPicture('resources/ui/common/btn/common_btn_all', 66, 40, label('全部', 25, '#62351C', '#62351C', 0)),
  picture('resources/ui/common/btn/common_img_allxz', 92, 52, boxes.bar(92, 52, 22, GOLD, 0.7)),
] satisfies Picture[];
