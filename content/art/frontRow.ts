import { at, circle, gradient, INK, ink, line, path, rect } from './core';

/** Colours of a spectator in the front row, who is seen from behind. */
interface SpectatorColors {
  fur: string;
  /** Colour of the ears. If the ears are pricked, it is only the colour of their inner side. */
  ear: string;
}

const EARS = {
  up: ({ fur, ear }: SpectatorColors) =>
    [-1, 1]
      .map(
        (side) =>
          path(`M${side * 14} -62L${side * 50} -112C${side * 62} -88 ${side * 66} -58 ${side * 58} -34Z`, fur, ink()) +
          path(`M${side * 34} -66L${side * 49} -92C${side * 54} -78 ${side * 55} -62 ${side * 52} -52Z`, ear),
      )
      .join(''),
  low: ({ ear }: SpectatorColors) =>
    [-1, 1]
      .map((side) =>
        path(
          `M${side * 42} -62C${side * 76} -66 ${side * 84} -26 ${side * 74} 4C${side * 64} 14 ${side * 50} 2 ${side * 46} -18Z`,
          ear,
          ink(),
        ),
      )
      .join(''),
  puff: ({ ear }: SpectatorColors) =>
    circle(-62, -22, 27, ear, ink()) + circle(62, -22, 27, ear, ink()) + circle(0, -78, 27, ear, ink()),
};

const BACK_OUTLINE = 'M-88 190C-90 80 -66 34 0 34C66 34 90 80 88 190Z';
const HEAD_OUTLINE = 'M-62 -14C-62 -52 -34 -72 0 -72C34 -72 62 -52 62 -14C62 26 36 46 0 46C-36 46 -62 26 -62 -14Z';
const HEAD_SHADOW = 'M-56 -14C-56 20 -34 40 0 40C10 40 18 38 26 35C-12 34 -36 8 -34 -40C-48 -34 -56 -26 -56 -14Z';
const COLLAR_OUTLINE = 'M-46 40C-26 56 26 56 46 40L50 54C28 70 -28 70 -50 54Z';

/** Spectator with an optional hat. Pricked ears are drawn behind the head, other ears in front of it. */
export function frontRowSpectator(kind: keyof typeof EARS, colors: SpectatorColors, hat = ''): string {
  const ears = EARS[kind](colors);
  const head =
    path(BACK_OUTLINE, colors.fur, ink()) +
    path(HEAD_OUTLINE, colors.fur, ink()) +
    path(HEAD_SHADOW, INK, { opacity: 0.1 });
  return (kind === 'up' ? ears + head : head + ears) + path(COLLAR_OUTLINE, '#D8432E', ink(4)) + hat;
}

const paw = ({ fur, ear }: SpectatorColors) =>
  path('M-13 110L-11 6H11L13 110Z', fur, ink()) +
  path('M-21 4C-24 -24 -8 -30 0 -30C8 -30 24 -24 21 4C14 14 -14 14 -21 4Z', ear, ink()) +
  line('M-7 -28V-17M7 -28V-17', INK, 3.4);

const pennant = (colors: readonly string[]) =>
  rect(-3.5, -120, 7, 130, 3, '#C98A4B', ink(3.4)) + path('M4 -118L70 -98L4 -74Z', gradient(colors), ink(4));

/** Tall chef's hat. */
const CHEF_HAT =
  path(
    'M-52 -40V-112C-92 -120 -92 -178 -46 -176C-34 -206 34 -206 46 -176C92 -178 92 -120 52 -112V-40Z',
    gradient(['#FFFFFF', '#E3EAF4']),
    ink(),
  ) +
  line('M-24 -108V-66M0 -112V-66M24 -108V-66', '#B9C6D8', 5) +
  path('M-64 -52C-36 -38 36 -38 64 -52V-16C40 -2 -40 -2 -64 -16Z', gradient(['#FFFFFF', '#CFDAE8']), ink());

const ORANGE = { fur: '#F09A4A', ear: '#FBD9B0' };
const GREY = { fur: '#8FA0B8', ear: '#E8EEF6' };

/** Front row of spectators, 720 wide. y = 0 is near the top of the tallest hat. */
export const frontRow = (): string =>
  at(64, 180, pennant(['#FF7A5C', '#C4301F']), 1, -10) +
  at(640, 180, pennant(['#7CC6FF', '#2B6AC4']), 1, 12) +
  at(44, 180, frontRowSpectator('up', ORANGE), 0.92) +
  at(196, 206, frontRowSpectator('puff', { fur: '#F7B8C4', ear: '#FBC9D2' }), 0.92, -9) +
  at(524, 202, frontRowSpectator('low', { fur: '#F3C873', ear: '#D99B3E' }), 0.92, 10) +
  at(672, 182, frontRowSpectator('up', GREY), 0.92) +
  at(112, 112, paw(ORANGE), 0.92, 10) +
  at(606, 112, paw(GREY), 0.92, -10);

/** Chef in the middle of the front row. */
export const frontRowChef = (): string =>
  at(0, 196, frontRowSpectator('low', { fur: '#C9A07C', ear: '#8E6244' }, CHEF_HAT), 1.02);
