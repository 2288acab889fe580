import { gradient } from '../../art/core';
import * as palette from '../../art/palette';
import type { ColorPair, Job } from '../looks';

export const GOLD_GRADIENT = gradient(palette.BRASS);
export const STEEL_GRADIENT = gradient(palette.STEEL);
export const STEEL_SHADE = '#7F93B4';
export const WOOD_GRADIENT = gradient(['#B8713F', '#7D4325']);

/** Colours of a hero's clothes, by the hero's job. */
export const CLOTH_COLORS: Record<Job, ColorPair> = {
  warrior: ['#F0513A', '#B42A1D'],
  tank: ['#FFC23D', '#D98518'],
  assassin: ['#8A5BE0', '#5836A8'],
  mage: ['#4C9BEF', '#2A5CB8'],
  support: ['#4FD0BC', '#1F9488'],
  shooter: ['#5DB552', '#37803A'],
};

/** Colours of the collar that all heroes wear, by the hero's job. The collar has to stand out from the clothes. */
export const COLLAR_COLORS: Record<Job, string> = {
  warrior: '#FFC93C',
  tank: '#3F78C8',
  assassin: '#E5482D',
  mage: '#E5482D',
  support: '#E5482D',
  shooter: '#FFC93C',
};
