import type { EffectPart } from '../effect';
import { fireworks } from './fireworks';
import { flowers } from './flowers';
import { kiss } from './kiss';
import { rocket } from './rocket';
import { sportsCar } from './sportsCar';

/** Gifts that viewers of a live stream send. Each is played in front of a phone, whose middle is at (0, 0). */
export const liveGiftEffects = (): Record<string, EffectPart[]> => ({
  ui_liwu_feiwen: kiss(),
  ui_liwu_xianhua: flowers(),
  ui_liwu_yanhua: fireworks(),
  ui_liwu_paoche: sportsCar(),
  ui_liwu_huojian: rocket(),
});
