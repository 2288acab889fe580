import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { BRASS, type GradientColors } from './palette';
import { halos } from './scenery';
import { backdrop } from './tallScene';

// This file draws a dark cellar. Its jars look like pumpkins and sleeping dogs, and each broken jar gives light.

const BRICKS = Array.from({ length: 29 * 9 }, (_, i) => [i % 9, Math.floor(i / 9)] as const).filter(
  ([column, row]) => (row * 7 + column * 5 + 4) % 9 < 4,
);

/** Wall of the cellar. */
export const cellar = () =>
  backdrop(1290, ['#3A2E7C', '#2E2060', '#1E1440']) +
  BRICKS.map(([column, row]) =>
    rect((column - 1) * 104 + (row % 2) * 52 + 4, row * 60 - 416, 96, 52, 8, '#fff', { opacity: 0.035 }),
  ).join('');

/** Size of the shelf. `across` is the distance between jars, `down` the distance between boards. */
export const SHELF = { width: 684, height: 690, across: 106, down: 106 } as const;

/** Shelf with six boards for six jars each. Origin: the upper left corner. */
export const shelves = () =>
  rect(0, 0, SHELF.width, SHELF.height, 30, gradient(['#7A4A5E', '#4A2A48']), ink(6)) +
  rect(14, 14, SHELF.width - 28, SHELF.height - 28, 20, gradient(['#33224F', '#241640']), ink(4)) +
  Array.from({ length: 6 }, (_, row) => 112 + row * SHELF.down)
    .map(
      (y) =>
        rect(8, y, SHELF.width - 16, 18, 7, gradient(['#B9774A', '#7A4528']), ink(4)) +
        rect(26, y + 4, 600, 3, 1.5, '#fff', { opacity: 0.3 }),
    )
    .join('');

interface JarColors {
  readonly skin: GradientColors;
  readonly ear: GradientColors;
  readonly seam: string;
  readonly shard: GradientColors;
}

/** Colours of the jars for each of the three kinds of floors. The deepest floors have the darkest jars. */
export const JAR_COLORS: Readonly<Record<1 | 2 | 3, JarColors>> = {
  3: { skin: ['#B98AF0', '#6A3FB4'], ear: ['#8A5AC8', '#52308C'], seam: '#52308C', shard: ['#7A4CC0', '#4A2A80'] },
  2: { skin: ['#8EDFC0', '#2F9A8A'], ear: ['#5DB8A0', '#1F7468'], seam: '#1F7468', shard: ['#3FA792', '#1C6A60'] },
  1: { skin: ['#FFA94A', '#D9601E'], ear: ['#E8792C', '#B4521A'], seam: '#B4481A', shard: ['#D9601E', '#A6430F'] },
};

const JAR_OUTLINE = 'M0 -78C34 -86 50 -62 48 -38C46 -10 30 0 0 0C-30 0 -46 -10 -48 -38C-50 -62 -34 -86 0 -78Z';
const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

/** Jar that looks like a pumpkin and a dog, with a cork as its hat. Origin: middle of the base. */
export const jar = ({ skin, ear, seam }: JarColors) =>
  drawBothSides((side) =>
    path(
      `M${20 * side} -74C${30 * side} -94 ${46 * side} -96 ${52 * side} -88C${52 * side} -74 ${46 * side} -64 ${38 * side} -60Z`,
      gradient(ear),
      ink(4),
    ),
  ) +
  path(JAR_OUTLINE, gradient(skin), ink(4.4)) +
  clip(
    JAR_OUTLINE,
    path('M-14 -90Q-34 -40 -14 6M14 -90Q34 -40 14 6', 'none', { stroke: seam, 'stroke-width': 4, opacity: 0.6 }) +
      path('M-60 -90H-30Q-48 -40 -26 10H-60Z', INK, { opacity: 0.14 }) +
      ellipse(-14, -70, 12, 5, '#fff', { opacity: 0.4 }),
  ) +
  rect(-14, -93, 28, 18, 6, gradient(['#E9C48A', '#B4824A']), ink(4)) +
  drawBothSides((side) => line(`M${17 * side - 8} -42Q${17 * side} -35 ${17 * side + 8} -42`, INK, 4.4)) +
  ellipse(0, -27, 7, 5, '#2A130D') +
  line('M-9 -17Q0 -10 9 -17', INK, 4);

/** Open eye, drawn over a closed one when a jar peeps. */
export const openJarEye = ({ skin }: JarColors) =>
  ellipse(0, 0, 11, 11, skin[1], { opacity: 0.55 }) +
  ellipse(0, 0, 7, 9, '#FFF07A', ink(3.4)) +
  ellipse(1, 1, 3, 5, '#2A130D');

/** Shards of a broken jar. Origin: middle of the base. */
export const jarShards = ({ shard }: JarColors) =>
  path(
    'M-44 -30L-32 -18L-22 -30L-10 -14L4 -26L16 -12L28 -28L36 -16L44 -30C46 -8 30 0 0 0C-30 0 -46 -8 -44 -30Z',
    gradient(shard),
    ink(4),
  );

const GLOW_RINGS = Array.from({ length: 14 }, (_, i) => [70 - 4.6 * i, 0.07] as const);
export const jarGlow = () => halos(GLOW_RINGS, '#FFE08A');

/** Left or right half of a breaking jar. */
export const jarHalf = (colors: JarColors, side: 1 | -1) =>
  clip(
    side < 0 ? 'M-70 -110H2L-12 -78L10 -58L-10 -34L8 4H-70Z' : 'M2 -110H70V4H8L-10 -34L10 -58L-12 -78Z',
    jar(colors),
  );

/** Glass dome over the floor's treasure. Origin: middle of the base. */
export const dome = () => {
  const glass = 'M-80 -30V-84C-80 -140 -46 -170 0 -170C46 -170 80 -140 80 -84V-30Z';
  return (
    rect(-98, -30, 196, 30, 12, gradient(['#E3A468', '#A8683C']), ink()) +
    path(glass, '#D9F3FF', { opacity: 0.26 }) +
    path(glass, 'none', ink()) +
    line('M-62 -58V-86C-62 -118 -48 -138 -28 -146', '#fff', 7, { opacity: 0.75 }) +
    circle(0, -176, 11, gradient(BRASS), ink(4.4))
  );
};

export const watchman = () => dressed('retriever_sun', {}, 'open', 'oh');

/** Hatch to the next floor. Appears when the treasure is found. */
export const hatch = () =>
  ellipse(0, 4, 46, 14, '#1A0E1C', { opacity: 0.5 }) +
  rect(-42, -34, 84, 62, 12, gradient(['#C58A54', '#7A4A28']), ink(4.4)) +
  [-20, 0, 20].map((x) => line(`M${x} -28V22`, '#5E3A20', 3)).join('') +
  path('M-12 -18H12V-2H22L0 20L-22 -2H-12Z', gradient(['#FFE98A', '#FDB022']), ink(4));

const RIM_OUTLINE = 'M-64 10V-54L-42 -44L-26 -58L-8 -45L10 -58L26 -45L42 -56L64 -46V10Z';

/** Front of a large open jar in which a character hides. It is drawn over the character. */
export const hideoutFront = (colors: JarColors) =>
  clip(RIM_OUTLINE, jar(colors)) + line('M-46 -46L-42 -44L-26 -58L-8 -45L10 -58L26 -45L42 -56L47 -53', INK, 4.4);
/** Back of a large open jar in which a character hides. The character is drawn over it. */
export const hideoutBack = ({ ear }: JarColors) =>
  drawBothSides((side) =>
    path(
      `M${20 * side} -74C${30 * side} -94 ${46 * side} -96 ${52 * side} -88C${52 * side} -74 ${46 * side} -64 ${38 * side} -60Z`,
      gradient(ear),
      ink(4),
    ),
  ) + ellipse(0, -50, 45, 17, '#2A130D', ink(4.4));

const LID_HOLDING_ARM = ['armNear', 'pawNear', 'weapon'];

/** Dogs that play hide and seek in the cellar. One hides behind a jar, another holds the jar's lid. */
export const hideAndSeekScene = (width: number, height: number) =>
  clip(
    boxOutline(0, 0, width, height, 22),
    rect(0, 0, width, height, 0, gradient(['#3A2E7C', '#241848'])) +
      at(width / 2, height * 0.45, jarGlow(), 2.4) +
      path(`M0 ${height - 60}H${width}V${height}H0Z`, gradient(['#7A4A5E', '#4A2A48'])) +
      [70, 250, 430].map((x) => line(`M${x} ${height - 58}L${x - 20} ${height}`, '#33224F', 4)).join('') +
      at(104, height - 22, dressed('retriever_sun', withoutParts(...LID_HOLDING_ARM), 'closed', 'rest'), 0.86) +
      at(170, height - 96, rect(-26, -14, 52, 28, 9, gradient(['#E9C48A', '#B4824A']), ink(4.4)), 1, -16),
  );
