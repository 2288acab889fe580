import { characterOf } from '../characters/roster';
import { at, boxOutline, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect } from './core';
import { dressed, leaningFigureOf, withoutParts } from './heads';
import { inkedPaw, paw, sparkle, star } from './marks';
import { BRASS } from './palette';
import { castle, pseudoRandom } from './scenery';
import { boneOutline } from './wardrobe';

// This file draws the red carpet of the honor pass. The carpet is rolled out level by level, and the dogs leave muddy
// prints on it.

const [CARPET_X, CARPET_HALF_WIDTH] = [360, 68];
const CARPET_COLORS = ['#EE4A3A', '#C62A22'] as const;
const MUD_COLOR = '#5E3322';
const VELVET_COLORS = ['#8B3FA8', '#54226F'] as const;

/** Height of the horizon in the scene, as y in pixels. */
const HORIZON_Y = 424;
/** Height of a level, in pixels. */
export const LEVEL_HEIGHT = 136;

const SQUARE_HEIGHT = 1200;
const PLAZA_COLORS = ['#8D74C9', '#5B469B', '#3B2C74'];

/** Paved square at night. Its upper edge is the horizon. */
const pavedSquare = () =>
  rect(0, 0, 720, SQUARE_HEIGHT, 0, gradient(PLAZA_COLORS)) +
  Array.from({ length: 6 * Math.ceil(SQUARE_HEIGHT / 68) }, (_, i) => {
    const [row, column] = [Math.floor(i / 6), i % 6];
    return rect((column - (row % 2) / 2) * 144 + 4, row * 68 + 4, 136, 60, 12, i % 5 > 2 ? '#1C1140' : '#FFFFFF', {
      opacity: 0.04 + pseudoRandom(i, 3) * 0.05,
    });
  }).join('');

/** Background of the list: the part of the square that lies below `top`. */
export const plaza = (top: number, height: number) =>
  clip(`M0 0H720V${height}H0Z`, at(0, HORIZON_Y - 20 - top, pavedSquare()));

/** The carpet between two heights. */
const carpet = (from: number, to: number) =>
  rect(CARPET_X - CARPET_HALF_WIDTH, from, 2 * CARPET_HALF_WIDTH, to - from, 0, gradient([...CARPET_COLORS], 'right')) +
  line(
    `M${CARPET_X - CARPET_HALF_WIDTH + 9} ${from}V${to}M${CARPET_X + CARPET_HALF_WIDTH - 9} ${from}V${to}`,
    '#FFD76A',
    4,
  ) +
  line(`M${CARPET_X - CARPET_HALF_WIDTH} ${from}V${to}M${CARPET_X + CARPET_HALF_WIDTH} ${from}V${to}`, INK, 5);

/** Two muddy paw prints. */
const muddyPrints = (y: number) =>
  [-1, 1]
    .map((side) =>
      at(CARPET_X + side * 40, y - side * 22, group(paw(MUD_COLOR), { opacity: 0.72 }), 0.66, 180 - side * 14),
    )
    .join('');

const wallSign = (i: number) =>
  i % 2 ? at(0, 0, paw('#3CBBAE'), 0.9) : at(0, 0, path(boneOutline(34, 12), '#F0765C'), 1, -24);

/** Wall with paws and bones, in front of which guests are photographed. */
const pressWall = (x: number, y: number, width: number, height: number) =>
  [x + 22, x + width - 22].map((post) => rect(post - 8, y - 14, 16, height + 30, 6, '#5B3A2A', ink(4))).join('') +
  rect(x, y, width, height, 20, gradient(['#FFFBEF', '#F7DDB0']), ink()) +
  clip(
    boxOutline(x + 4, y + 4, width - 8, height - 8, 17),
    group(
      Array.from({ length: 60 }, (_, i) => {
        const [column, row] = [i % 10, Math.floor(i / 10)];
        return at(x + 24 + column * 68 + (row % 2) * 34, y + 36 + row * 56, wallSign(i + row));
      }).join(''),
      { opacity: 0.5 },
    ),
  ) +
  Array.from({ length: 13 }, (_, i) =>
    circle(x + 26 + (i * (width - 52)) / 12, y + 1, 8, i % 2 ? '#FFF3A0' : '#FFFFFF', ink(3.4)),
  ).join('');

const lightBeam = (x: number, angle: number) =>
  at(
    x,
    HORIZON_Y - 30,
    path(
      'M-10 0L-74 -620H74L10 0Z',
      gradient([
        [0, '#FFF3C4', 0],
        [1, '#FFF3C4', 0.5],
      ]),
    ),
    1,
    angle,
  );

const camera = () =>
  rect(-30, -22, 60, 42, 9, gradient(['#6A7190', '#3A4060']), ink()) +
  rect(-18, -34, 26, 14, 5, '#FFFBE0', ink(4)) +
  circle(14, 0, 17, '#20253F', ink(4)) +
  circle(14, 0, 9, '#6FC8F2') +
  circle(10, -4, 3.4, '#fff');

/** Dog with a camera before its eyes. */
const photographer = (id: string) =>
  ellipse(0, 2, 62, 13, '#1C1140', { opacity: 0.35 }) +
  dressed(id, withoutParts('weapon', 'cape', 'shield'), 'happy') +
  at(42, -122, camera(), 1.12) +
  circle(24, -98, 13, '#fff', ink(4.4));

/** Podium from which the carpet leads down. */
const podium = () =>
  path('M-128 0V22C-128 50 128 50 128 22V0Z', gradient(['#F7C24A', '#C97E1E']), ink()) +
  ellipse(0, 0, 128, 24, gradient(['#FFF3B0', '#FFD45A']), ink());

/**
 * Scene above the list of levels. `depth` is its height on the shortest supported screen, and `sky` the extra height
 * for tall screens.
 */
export const galaScene = (depth: number, sky: number) =>
  clip(
    `M0 ${-sky}H720V${depth}H0Z`,
    rect(
      0,
      -sky,
      720,
      HORIZON_Y + sky,
      0,
      gradient([
        [0, '#262B6E'],
        [0.55, '#6B4AA0'],
        [1, '#F29A78'],
      ]),
    ) +
      Array.from({ length: 16 }, (_, i) =>
        at(pseudoRandom(i, 2) * 720, -sky + pseudoRandom(i, 5) * (sky + 190), sparkle(5 + pseudoRandom(i, 9) * 6), 1),
      ).join('') +
      at(96, 232, castle(), 0.66) +
      lightBeam(44, 16) +
      lightBeam(676, -16) +
      at(0, HORIZON_Y - 20, pavedSquare()) +
      pressWall(26, 206, 668, 214) +
      at(CARPET_X, HORIZON_Y, podium()) +
      carpet(HORIZON_Y + 14, depth + 10) +
      muddyPrints(HORIZON_Y + 60) +
      at(96, HORIZON_Y + 22, photographer('husky_scout'), 0.68),
  );

const sidePlate = (x: number, width: number, colors: readonly string[], inner: readonly string[]) =>
  rect(x, 6, width, LEVEL_HEIGHT - 18, 28, gradient([...colors]), ink(4.6)) +
  rect(x + 9, 15, width - 18, LEVEL_HEIGHT - 36, 21, gradient([...inner]), ink(3.4));

/** Chalk lines where the carpet isn't rolled out yet. */
const chalkLines = () =>
  line(
    `M${CARPET_X - CARPET_HALF_WIDTH} 6V${LEVEL_HEIGHT}M${CARPET_X + CARPET_HALF_WIDTH} 6V${LEVEL_HEIGHT}`,
    '#fff',
    4,
    {
      'stroke-dasharray': '2 16',
      opacity: 0.4,
    },
  );

const levelBadge = (isReached: boolean) =>
  at(CARPET_X, 44, isReached ? star(33) : star(30, ['#8E7CC4', '#6E5AA8'], '#A894DC'));

/**
 * Side of a level that shows the free reward. It includes a piece of the carpet if the player has reached the level.
 */
export const freeSide = (isReached: boolean) =>
  (isReached ? carpet(-1, LEVEL_HEIGHT + 1) + muddyPrints(LEVEL_HEIGHT - 44) : chalkLines()) +
  sidePlate(58, 156, ['#FFFFFF', '#E9D3A4'], ['#FFF6E2', '#F4DCAC']) +
  levelBadge(isReached);

/** Side of a level that shows the rewards of the paid pass. */
export const paidSide = () => sidePlate(466, 236, ['#FFE88A', '#E8961F'], VELVET_COLORS);

const ropePost = (x: number) =>
  rect(x - 6, 100, 12, 28, 5, gradient([...BRASS], 'right'), ink(4)) +
  circle(x, 96, 10, gradient([...BRASS]), ink(4)) +
  ellipse(x, 129, 16, 5, gradient([...BRASS]), ink(4));

const ROPE_PATH = 'M478 110C530 131 638 131 690 110';

/** Rope in front of the paid rewards. It disappears when the player buys the pass. */
export const barrierRope = () =>
  line(ROPE_PATH, INK, 15) +
  line(ROPE_PATH, '#D8392A', 8) +
  line('M488 112C534 128 634 128 680 112', '#FF8A68', 2.4, { opacity: 0.8 }) +
  ropePost(474) +
  ropePost(694);

const CARPET_SPIRAL = 'M0 0C6 -8 14 2 6 9C-6 17 -18 4 -10 -9C-2 -20 20 -16 20 4';

/** Muddy puppy that pushes the rolled-up carpet. The upper edge of the level is 76 pixels above (0, 0). */
export const carpetPusher = () =>
  at(-CARPET_X, -76, carpet(-1, 96)) +
  at(0, -2, leaningFigureOf(characterOf('corgi_rookie'), 80), 0.56) +
  rect(-80, -4, 160, 48, 20, gradient(['#FF6A55', '#D0332A', '#97201C']), ink()) +
  rect(-62, 4, 96, 5, 2.5, '#fff', { opacity: 0.35 }) +
  ellipse(80, 20, 15, 24, '#F7C24A', ink(4.4)) +
  at(80, 21, line(CARPET_SPIRAL, '#B4302A', 3.6), [0.6, 0.9]) +
  [-36, 36]
    .map(
      (x) =>
        ellipse(x, 1, 16, 13, MUD_COLOR, ink(4.4)) +
        line(`M${x - 5} 5V11M${x + 5} 5V11`, INK, 3) +
        [-9, 3, 12].map((drop, i) => ellipse(x + drop, 20 + ((i * 7) % 12), 3.4, 4.6, MUD_COLOR)).join(''),
    )
    .join('');

/** Super chest with a paw as its lock. */
export const superChest = () =>
  ellipse(0, 52, 84, 14, '#1C1140', { opacity: 0.35 }) +
  rect(-70, -18, 140, 68, 14, gradient(['#B06AE8', '#6A34AE']), ink()) +
  path('M-76 -14C-76 -62 -48 -72 0 -72C48 -72 76 -62 76 -14Z', gradient(['#D6A4FF', '#8A4FD0']), ink()) +
  [-46, 46].map((x) => rect(x - 10, x ? -66 : -72, 20, 116, 4, gradient([...BRASS]), ink(4))).join('') +
  rect(-78, -20, 156, 14, 6, gradient([...BRASS]), ink(4)) +
  circle(0, -8, 24, gradient([...BRASS]), ink(4.4)) +
  at(0, -8, inkedPaw(0.66));

/** Boards below the carpet, as the background of the buttons. */
export const floorboards = (height: number) =>
  rect(-10, 4, 740, height + 20, 0, gradient(['#7A2A3A', '#4A1730']), ink()) + rect(0, 9, 720, 4, 0, '#FFD76A');
