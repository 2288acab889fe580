import { sticker } from '../../art/stickers';
import { through } from '../rig/action';
import type { Piece } from './effect';

// What viewers send, over the phone; its middle is the point 0, 0.

const rising = (icon: string): Piece[] => [
  {
    drawing: sticker(icon, 200, 6),
    motion: through(1.6, [
      [0, 'linear', { y: 500, grow: 0.6 }],
      [0.5, 'back', 0],
      [1.1, 'smooth', { grow: 1.1 }],
      [1.6, 'in', { y: -700, grow: 0.8 }],
    ]),
  },
];

export const gifts = (): Record<string, Piece[]> => ({
  ui_liwu_feiwen: rising('kiss-mark'),
  ui_liwu_xianhua: rising('bouquet'),
  ui_liwu_yanhua: rising('fireworks'),
  ui_liwu_paoche: rising('racing-car'),
  ui_liwu_huojian: rising('rocket'),
});
