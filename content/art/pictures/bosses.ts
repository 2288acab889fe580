import { roundButtonFace } from '../boxes';
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { lightStreaks } from '../marks';
import { centeredPicture, type Picture } from '../picture';
import { castle, halos } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `battle/ui/boss/${name}`;

/** Width of the ground on which a boss lands. It is wider than the screen, because it swings while it slides in. */
const WIDTH = 920;
const HEIGHT = 666;
/** Tilt of the ground in degrees. */
const TILT = -2;
const [LEFT, TOP] = [-WIDTH / 2, -HEIGHT / 2];

const tilted = (body: string) => at(0, 0, clip(`M${LEFT} ${TOP}h${WIDTH}v${HEIGHT}h${-WIDTH}Z`, body), 1, TILT);

const SUN_RINGS = [
  [300, 0.3],
  [236, 0.5],
] as const;

const sky = () =>
  tilted(
    rect(LEFT, TOP, WIDTH, HEIGHT, 0, gradient(['#E8492F', '#F26A33', '#FF9A3E'])) + at(40, -51, halos(SUN_RINGS)),
  );

const CASTLE_COLORS = { walls: ['#F8A860', '#E8743C'], roofs: ['#C94A30', '#A83428'] } as const;

const ground = () =>
  tilted(
    path('M-460 119C-320 79 -230 91 -130 105C-30 89 110 85 200 101C276 85 360 89 460 101V333H-460Z', '#E8703A') +
      at(-282, 99, castle(CASTLE_COLORS.walls, CASTLE_COLORS.roofs), 0.84) +
      path('M-460 149C-240 125 240 125 460 149V333H-460Z', gradient(['#FFC266', '#E88A3C'])) +
      line(`M${LEFT} 332H${-LEFT}`, INK, 5),
  ) + ellipse(50, 209, 290, 30, '#8A2A1A', { opacity: 0.4 });

/** Outline of the plate. It extends beyond the left edge of the screen. */
const PLATE_OUTLINE = 'M-456 -88H435L385 88H-456Z';
const STREAK_POSITIONS = [
  [-220, -66, 380, 9],
  [30, -44, 420, 5],
  [80, -18, 380, 13],
  [-100, 10, 520, 5],
  [200, 32, 240, 9],
  [-220, 66, 500, 7],
];

const namePlate = () =>
  path('M-456 -80H461L411 96H-456Z', INK, { opacity: 0.35 }) +
  path('M-456 -88H461L411 88H-456Z', '#FFC93C', ink()) +
  path(PLATE_OUTLINE, gradient(['#7A3FC0', '#2E1758'], 'right'), ink()) +
  lightStreaks(PLATE_OUTLINE, STREAK_POSITIONS, '#D9B4FF', 0.16) +
  line('M-456 -79H423M-456 79H377', '#B98BFF', 3);

const skullBadge = () =>
  roundButtonFace(47, ['#FF8A6A', '#B92B1E']) +
  circle(0, 0, 40, 'none', stroke('#FFD76A', 3.5)) +
  at(0, -2, sticker('skull-and-crossbones', 62, 1.6));

/** Scene for the announcement of a boss. */
export default [
  centeredPicture(uiPath('night'), 8, 256, rect(-4, -128, 8, 256, 0, gradient(['#3B1450', '#5E1638', '#2A0F3C']))),
  centeredPicture(uiPath('sky'), WIDTH, HEIGHT + 40, sky()),
  centeredPicture(uiPath('ground'), WIDTH, HEIGHT + 40, ground()),
  centeredPicture(uiPath('plate'), 922, 200, namePlate()),
  centeredPicture(uiPath('seal'), 110, 110, skullBadge()),
] satisfies Picture[];
