import { gradient, ink, path } from './core';
import { inkedPaw } from './marks';
import type { GradientColors } from './palette';
import { sticker } from './stickers';

/** Colours of the guild flags' cloths, in the order of their table rows. */
export const CLOTH_COLORS: readonly GradientColors[] = [
  ['#FF8A68', '#C4301F'],
  ['#6BE0C6', '#1B7F7A'],
  ['#FFE26A', '#E8911C'],
  ['#C79BFF', '#6434AC'],
  ['#6FB0FF', '#2A5CC0'],
  ['#7C87A8', '#2B3148'],
  ['#FFB3D1', '#D23F87'],
];

export const EMBLEMS = [
  inkedPaw(1.5),
  ...['bone', 'crown', 'shield', 'fire', 'star', 'rocket', 'volcano', 'dragon-face'].map((name) => sticker(name, 70)),
];

/** Cloth of a flag. Hangs from a rod at y = -66. */
export const cloth = (colors: GradientColors) =>
  path('M-58 -66H58V72L0 46L-58 72Z', gradient(colors), ink(5)) +
  path('M-48 -58H48V56L0 34L-48 56Z', 'none', { stroke: '#FFFFFF99', 'stroke-width': 3.6 });
