/*
 * Stacks a coloured button face, a faint white ring and, on top, a sticker that sits 4 pixels
 * above the centre.
 */
import { roundButtonFace } from './boxes';
import { at, circle, stroke } from './core';
import type { GradientColors } from './palette';
import { sticker } from './stickers';

/**
 * `satisfies` checks the colours but keeps the exact keys, from which `RoundIconColor` is derived.
 */
const BUTTON_COLORS = {
  teal: ['#5FD3C6', '#1F8A85'],
  red: ['#FF9A6B', '#DE432E'],
  gold: ['#FFE27A', '#F2992A'],
  violet: ['#C79BFF', '#7A48CF'],
  blue: ['#8FDCFF', '#3486D6'],
} satisfies Record<string, GradientColors>;
export type RoundIconColor = keyof typeof BUTTON_COLORS;

/** Round button whose icon exceeds its edge. */
export const roundIcon = (icon: string, color: RoundIconColor) =>
  roundButtonFace(36, BUTTON_COLORS[color]) +
  circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
  at(0, -4, sticker(icon, 50, 2.8));
