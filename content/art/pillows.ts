import { clip, ellipse, gradient, ink, line, path, rect, stroke } from './core';
import type { GradientColors } from './palette';

// This file draws the pillows with which guilds fight, and their feathers.

export type TeamColor = 'blue' | 'red';

/** Colours of the pillows. White pillows belong to neither guild. */
const PILLOW_COLORS: Record<TeamColor | 'white', GradientColors> = {
  blue: ['#D6E8FF', '#6FA4EE', '#4A7FD0'],
  red: ['#FFE0D6', '#F2806A', '#CC5240'],
  white: ['#FFFFFF', '#E3EAF8', '#B9C8E6'],
};

const PILLOW_OUTLINE =
  'M-44 -26C-58 -40 -46 -46 -32 -36C-14 -42 14 -42 32 -36C46 -46 58 -40 44 -26C53 -12 53 12 44 26C58 40 46 46 32 36C14 42 -14 42 -32 36C-46 46 -58 40 -44 26C-53 12 -53 -12 -44 -26Z';

/** Pillow, 100 wide and centred on (0, 0). */
export const pillow = (team: keyof typeof PILLOW_COLORS) =>
  path(PILLOW_OUTLINE, gradient(PILLOW_COLORS[team]), ink()) +
  clip(
    PILLOW_OUTLINE,
    [-30, 0, 30].map((x) => rect(x - 4.5, -50, 9, 100, 0, '#fff', { opacity: 0.5 })).join('') +
      ellipse(0, 40, 60, 16, PILLOW_COLORS[team][2]!, { opacity: 0.5 }),
  ) +
  ellipse(-14, -24, 20, 6, '#fff', { opacity: 0.85 });

export const feather = () =>
  path('M0 -18C10 -10 10 8 0 18C-10 8 -10 -10 0 -18Z', '#FFFFFF', stroke('#B9C8E6', 2.4)) +
  line('M0 -12V22', '#B9C8E6', 2.2);
