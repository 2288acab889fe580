import type { Piece } from '../effect';
import { fireworks } from './fireworks';
import { flowers } from './flowers';
import { kiss } from './kiss';
import { rocket } from './rocket';
import { sportsCar } from './sportsCar';

/** What viewers of a stream send plays over its phone, whose middle is the point 0, 0. Each is brought by a dog who means it well. */
export const gifts = (): Record<string, Piece[]> => ({
  ui_liwu_feiwen: kiss(),
  ui_liwu_xianhua: flowers(),
  ui_liwu_yanhua: fireworks(),
  ui_liwu_paoche: sportsCar(),
  ui_liwu_huojian: rocket(),
});
