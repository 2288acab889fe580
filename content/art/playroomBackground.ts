import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import type { GradientColors } from './palette';
import { boneOutline } from './wardrobe';

// This file draws the playroom for the matching game: a rug with four kinds of toys, and a hose that sucks up the toys.

/** Width and height of one field of the rug. The fields are diamonds. */
export const FIELD_SIZE = [134, 88] as const;
const FIELDS_PER_SIDE = 5;

const TOY_OUTLINES = {
  duck: 'M-34 -14C-40 -44 -14 -46 -6 -38C-10 -56 4 -72 22 -68C40 -64 44 -44 32 -34C46 -20 34 2 2 2C-20 2 -32 -2 -34 -14Z',
  beak: 'M38 -54C52 -58 60 -50 58 -46C54 -40 44 -40 36 -42Z',
  slipper: 'M-40 -10C-44 -30 -26 -34 -14 -36C-8 -52 10 -62 24 -56C40 -48 42 -22 38 -8C36 2 -36 4 -40 -10Z',
  ball: 'M-32 -30a32 32 0 1 0 64 0a32 32 0 1 0 -64 0Z',
};

const duck = () =>
  path(TOY_OUTLINES.duck, gradient(['#FFF08A', '#F9B122']), ink()) +
  path(TOY_OUTLINES.beak, '#FF7A3A', ink(4.4)) +
  ellipse(24, -52, 4, 6, '#2A130D') +
  circle(22.6, -54.5, 1.8, '#fff') +
  line('M-24 -22C-14 -12 4 -12 10 -24', INK, 4) +
  at(4, -60, ellipse(0, 0, 6, 3, '#fff', { opacity: 0.7 }), 1, -30);

const bone = () =>
  at(
    0,
    -26,
    path(boneOutline(62, 27), gradient(['#9FE4FF', '#2E86D6']), ink()) +
      line('M-26 -7H16', '#fff', 5, { opacity: 0.8 }),
    1,
    -24,
  );

const ball = () =>
  circle(0, -30, 32, gradient(['#FF8F78', '#C9302A']), ink()) +
  clip(TOY_OUTLINES.ball, path('M-40 -34Q0 -14 40 -34V-20Q0 0 -40 -20Z', '#FFF6DC', ink(3.4))) +
  circle(0, -30, 32, 'none', ink()) +
  line('M-18 -44A24 24 0 0 1 -4 -53', '#fff', 6);

const slipper = () =>
  path(TOY_OUTLINES.slipper, gradient(['#D6A4FF', '#8A4BDA']), ink()) +
  at(14, -40, ellipse(0, 0, 19, 12, '#4A2089', ink(4)), 1, -14) +
  circle(-20, -24, 11, '#FFF6DC', ink(3.6)) +
  line('M-30 0H30', '#4A2089', 4);

/** The four kinds of toys. Each stands on (0, 0). */
export const TOYS = [duck, bone, ball, slipper] as const;

const diamondOutline = (width: number, height: number) =>
  `M0 ${-height / 2}L${width / 2} 0L0 ${height / 2}L${-width / 2} 0Z`;

/** White field. The game tints it in the colour of the toy on it. */
export const rugField = () => {
  const [width, height] = FIELD_SIZE.map((length) => length * 0.94);
  return (
    path(diamondOutline(width, height), gradient(['#FFFFFF', '#D9D2CC']), { ...ink(3.4) }) +
    line(`M${-width * 0.41} 0L0 ${-height * 0.41}L${width * 0.41} 0`, '#fff', 4, { opacity: 0.8 })
  );
};

/**
 * Colours of fields whose toys are about to disappear, because the player has tapped on them or because the game
 * removes them automatically.
 */
const HIGHLIGHT_COLORS: readonly GradientColors[] = [
  ['#FFFBD0', '#FFF07A'],
  ['#FFE7C2', '#FFA64A'],
  ['#FFD3E4', '#FF7AA8'],
  ['#E9D6FF', '#B27BFF'],
];
export const HIGHLIGHT_COUNT = HIGHLIGHT_COLORS.length;
export const highlightedField = (colorIndex: number) =>
  path(diamondOutline(FIELD_SIZE[0] * 0.94, FIELD_SIZE[1] * 0.94), HIGHLIGHT_COLORS[colorIndex][0], {
    ...stroke(HIGHLIGHT_COLORS[colorIndex][1], 7),
    opacity: 0.92,
  });

/** The silhouette of a toy with a broad glowing edge. */
export const glowingToy = (kind: number) =>
  group(
    TOYS[kind]()
      .replaceAll(/ stroke="[^"]*"/g, '')
      .replaceAll(/ fill="(?!none)[^"]*"/g, ' fill="#FFF07A"'),
    stroke('#FFF07A', 17),
  );

/** The rug below the fields. */
export const rug = () => {
  const edge = (extraSize: number) =>
    diamondOutline(FIELDS_PER_SIDE * FIELD_SIZE[0] + 2 * extraSize, FIELDS_PER_SIDE * FIELD_SIZE[1] + 1.32 * extraSize);
  return (
    at(0, 24, path(edge(20), INK, { opacity: 0.3 })) +
    at(0, 14, path(edge(14), '#7A1F3A', ink(10))) +
    path(edge(14), gradient(['#E8576A', '#B52C4C']), ink()) +
    path(edge(5), 'none', stroke('#FFD76A', 4))
  );
};

/** Short piece of the hose. Many pieces in a row form the whole hose. */
export const hoseSlice = (isFold: boolean) =>
  rect(-14, -30, 28, 60, 0, gradient(isFold ? ['#6F5CC6', '#5846A6', '#46378C'] : ['#A594F4', '#8E7BE8', '#7462CE'])) +
  rect(-14, -19, 28, 8, 0, '#fff', { opacity: 0.24 });
/** Dark piece below each `hoseSlice`. Many pieces in a row form the outline of the hose. */
export const hoseOutline = () => rect(-14, -37, 28, 74, 0, INK);

/** Bulge in the hose where a swallowed toy moves along. */
export const hoseBulge = () =>
  circle(0, 0, 43, '#8E7BE8', ink(6)) + line('M-26 -16A34 34 0 0 1 2 -31', '#fff', 6, { opacity: 0.5 });

/** Nozzle of the hose. Its opening is at (0, 0). */
export const hoseNozzle = () =>
  path(
    'M-34 -100H34L66 -34C68 -24 60 -20 52 -20H-52C-60 -20 -68 -24 -66 -34Z',
    gradient(['#5A4C9C', '#332A68']),
    ink(5.6),
  ) +
  rect(-70, -32, 140, 20, 9, '#FFE14A', ink(4.4)) +
  line('M-22 -88L-40 -48', '#fff', 6, { opacity: 0.25 });

const WINDOW_COLORS: GradientColors = ['#9FE0FB', '#FFF3CE'];

/** Background of the game. `extraSize` is the additional wall above and floor below for tall screens, in pixels. */
export function playroomBackground(extraSize: number) {
  const paper = Array.from({ length: 9 }, (_, i) =>
    rect(i * 84 + 14, -extraSize, 36, 560 + extraSize, 0, '#fff', { opacity: 0.16 }),
  );
  const boards = Array.from({ length: 12 }, (_, i) =>
    line(`M${360 + (i - 5.5) * 60} 556L${360 + (i - 5.5) * 300} ${1290 + extraSize}`, '#8A5230', 3, { opacity: 0.28 }),
  );
  return (
    rect(0, -extraSize, 720, 560 + extraSize, 0, gradient(['#7AC7E8', '#CDEBF7'])) +
    paper.join('') +
    rect(30, 230, 150, 170, 14, '#F4FAFF') +
    rect(42, 242, 126, 146, 6, gradient(WINDOW_COLORS)) +
    path('M42 360Q100 330 168 356V388H42Z', '#8FD07A') +
    rect(101, 242, 8, 146, 0, '#F4FAFF') +
    rect(42, 310, 126, 8, 0, '#F4FAFF') +
    rect(0, 520, 720, 40, 0, '#F4FAFF') +
    rect(
      ...([0, 554, 720, 730 + extraSize, 0] as const),
      gradient([
        [0, '#D9A56C'],
        [0.5, '#C48A52'],
        [1, '#9A6438'],
      ]),
    ) +
    boards.join('')
  );
}
