import { circle, path, stroke } from '../core';
import { centeredPicture, type Picture } from '../picture';
import { sticker } from '../stickers';

const FOG_COLOR = '#5B678F';

/** Dream bubble for the power-saving screen. */
export default [
  centeredPicture(
    'powerSave/ui/dream',
    330,
    250,
    path(
      'M-90 66C-150 70 -160 10 -118 -8C-130 -66 -62 -88 -34 -62C-8 -108 70 -100 80 -56C134 -64 158 -8 122 18C134 66 72 84 44 62C16 88 -50 90 -90 66Z',
      '#1C2440',
      stroke(FOG_COLOR, 5),
    ) +
      circle(-92, 92, 11, '#1C2440', stroke(FOG_COLOR, 4)) +
      circle(-108, 114, 6, '#1C2440', stroke(FOG_COLOR, 3)),
  ),
  centeredPicture('powerSave/ui/bone', 44, 44, sticker('bone', 36, 2)),
] satisfies Picture[];
