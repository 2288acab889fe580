import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from './core';
import { paw, sparkle, star } from './marks';
import { BRASS, type GradientColors } from './palette';
import { sticker } from './stickers';

/** Icon of each toy, by the picture name in the tables. */
export const TOY_ICONS = {
  bear: 'teddy-bear',
  boomerang: 'boomerang',
  disc: 'flying-disc',
  drum: 'long-drum',
  duck: 'duck',
  horse: 'carousel-horse',
  kite: 'kite',
  robot: 'robot',
  slipper: 'thong-sandal',
  tennis: 'tennis',
  train: 'locomotive',
  yoyo: 'yo-yo',
} as const;

const BONE_OUTLINE = 'M-13 -5C-18 -13 -27 -7 -22 0C-27 7 -18 13 -13 5H13C18 13 27 7 22 0C27 -7 18 -13 13 -5Z';

/** Room with bones on the wall and a wooden floor. `floor` is the height at which the floor begins. */
function room(w: number, h: number, floor: number) {
  const bones = Array.from({ length: 24 }, (_, i) => {
    const [column, row] = [i % 8, Math.floor(i / 8)];
    return at(40 + column * 84 + (row % 2) * 42, 30 + row * 56, path(BONE_OUTLINE, '#fff', { opacity: 0.28 }), 0.8, 24);
  });
  const boards = [0.18, 0.46, 0.7, 0.88].map((x) =>
    line(`M${w * x} ${floor + 12}l${(x - 0.5) * 60} ${h}`, '#B9783F', 3),
  );
  return (
    rect(0, 0, w, h, 0, gradient(['#C9F0E4', '#8ED3C5'])) +
    clip(boxOutline(0, 0, w, floor, 0), bones.join('')) +
    rect(0, floor, w, h - floor, 0, gradient(['#EBC088', '#D39C5E'])) +
    boards.join('') +
    rect(0, floor - 8, w, 16, 0, gradient(['#FFFBEF', '#E9D3A4'])) +
    rect(0, floor + 8, w, 4, 0, '#A8703C', { opacity: 0.5 })
  );
}

/** A picture with round corners and the brown line of panels. */
const framedScene = (w: number, h: number, body: string) =>
  clip(boxOutline(0, 0, w, h, 18), body) + rect(1.5, 1.5, w - 3, h - 3, 17, 'none', stroke('#C9975A', 3));

/** An overfull toy chest. */
const toyChest = () =>
  at(-34, -64, sticker('teddy-bear', 56), 1, -14) +
  at(2, -72, sticker('kite', 50), 1, 16) +
  at(36, -60, sticker('duck', 50), 1, 8) +
  path('M-68 -44H68L62 14H-62Z', gradient(['#F0876A', '#C9452F']), ink()) +
  rect(-74, -54, 148, 18, 8, gradient(['#FFC0A0', '#E8694A']), ink()) +
  at(0, -12, paw('#FFE7A0'), 1.05);

const toyBall = (x: number, y: number) =>
  ellipse(x, y + 17, 18, 5, INK, { opacity: 0.22 }) +
  at(x, y, circle(0, 0, 17, gradient(['#9FE4FF', '#2E86D6']), ink(4)) + line('M-13 -8Q0 4 13 -8', '#fff', 4));

/** Wall on which the toy's portrait hangs. `x` is the portrait's distance from the left edge. */
export const portraitWall = (w: number, h: number, x: number) =>
  framedScene(
    w,
    h,
    room(w, h, h - 44) +
      line(`M${x - 52} 34L${x} 12L${x + 52} 34`, '#8A5B38', 4) +
      circle(x, 12, 6, gradient(BRASS), ink(3)) +
      toyBall(w - 40, h - 26),
  );

/** Background of the view in which a hero gets a toy. */
export const toyRoom = (w: number, h: number) =>
  framedScene(
    w,
    h,
    room(w, h, h - 62) +
      ellipse(130, h - 26, 112, 20, '#F0876A', { opacity: 0.75 }) +
      ellipse(130, h - 26, 92, 14, '#FFD9B0', { opacity: 0.8 }) +
      ellipse(w - 92, h - 22, 78, 9, INK, { opacity: 0.2 }) +
      at(w - 92, h - 36, toyChest()),
  );

/** Thought bubble. Its trail leads to the dog's head at the lower left. */
export const thoughtBubble = () =>
  path(
    'M-96 44C-132 44 -146 8 -118 -10C-126 -44 -84 -62 -60 -46C-42 -70 2 -70 18 -50C44 -70 92 -58 94 -28C130 -26 138 26 104 36C88 56 52 56 36 46C8 62 -24 60 -40 46C-56 56 -82 56 -96 44Z',
    '#FFFEF8',
    ink(4),
  ) +
  circle(-128, 58, 9, '#FFFEF8', ink(3.5)) +
  circle(-146, 74, 5.5, '#FFFEF8', ink(3));

const needle = () =>
  path('M-6 -8L44 0L-6 8C-14 8 -14 -8 -6 -8Z', gradient(['#FBFDFF', '#9FB1CD']), ink(3.6)) +
  ellipse(-4, 0, 4, 2.6, INK);

/** Table on which toys are upgraded, with sewing tools. */
export const sewingTable = (w: number, h: number) =>
  framedScene(
    w,
    h,
    rect(0, 0, w, h, 0, gradient(['#E7B578', '#C98A4C'])) +
      [0.3, 0.62].map((y) => line(`M0 ${h * y}H${w}`, '#B47638', 3, { opacity: 0.6 })).join('') +
      rect(26, 20, w - 52, h - 40, 16, gradient(['#5FC0A8', '#2F8F7C']), ink(4)) +
      [...Array(13)].map((_, i) => line(`M${60 + i * 40} 24V${h - 24}`, '#fff', 2, { opacity: 0.16 })).join('') +
      [...Array(5)].map((_, i) => line(`M30 ${56 + i * 38}H${w - 30}`, '#fff', 2, { opacity: 0.16 })).join('') +
      at(w - 62, 50, sticker('yarn', 54)) +
      at(68, 58, sticker('scissors', 54), 1, 20) +
      line(`M${w - 88} 60C${w - 120} 84 ${w - 150} 44 ${w - 176} 70`, '#3F8BE8', 5) +
      at(w - 178, 72, needle(), 0.8, 152),
  );

/** Patch of felt on which a toy's stars are shown. */
export const feltPatch = (colors: GradientColors, seam: string) =>
  rect(-76, -32, 152, 68, 18, INK, { opacity: 0.25 }) +
  rect(-76, -36, 152, 68, 18, gradient(colors), ink(4)) +
  rect(-67, -27, 134, 50, 12, 'none', { ...stroke(seam, 3.4), 'stroke-dasharray': '9 7' });

/** Rosette of a toy's quality. The game writes the text on it. */
export function rosette([light, dark]: GradientColors, edge: string) {
  const tail = path('M-14 20L-34 86L-14 78L0 92L12 30Z', gradient([light, dark]), ink(4.5));
  const folds = Array.from({ length: 14 }, (_, i) => {
    const angle = (i * Math.PI) / 7;
    return circle(Math.cos(angle) * 44, Math.sin(angle) * 44, 13, gradient([light, dark]), ink(4));
  });
  return (
    tail +
    at(0, 0, tail, [-1, 1]) +
    folds.join('') +
    circle(0, 0, 45, gradient([light, dark])) +
    circle(0, 0, 36, gradient(['#FFFBEA', '#FFE2A0']), stroke(edge, 4)) +
    line('M-22 -20A30 30 0 0 1 -6 -29', '#fff', 4, { opacity: 0.9 })
  );
}

/**
 * Dark background for the icon of the hero that a toy was made for. The icon is grey until the hero has the toy, and
 * would be hard to see on a light background.
 */
export const darkBackground = (w: number, h: number) =>
  rect(2, 2, w - 4, h - 4, 24, '#2A150C', ink(4)) + rect(11, 11, w - 22, h - 22, 16, 'none', stroke('#54311F', 3));

/** Night light behind the icon of a sleeping hero. */
export const nightLight = () =>
  [
    [72, 0.1],
    [58, 0.14],
    [44, 0.2],
  ]
    .map(([radius, opacity]) => circle(0, 0, radius, '#FFD76A', { opacity }))
    .join('');

/** Certificate that shows a toy's new star. */
export const certificate = (w: number, h: number) =>
  rect(2, 8, w - 4, h - 10, 22, INK, { opacity: 0.3 }) +
  rect(2, 2, w - 4, h - 10, 22, gradient(['#FFFDF2', '#FFF0C8']), ink()) +
  rect(13, 13, w - 26, h - 32, 14, 'none', stroke('#E5482D', 5)) +
  rect(21, 21, w - 42, h - 48, 9, 'none', stroke('#F7B93A', 3)) +
  [
    [30, 30],
    [w - 30, 30],
    [30, h - 38],
    [w - 30, h - 38],
  ]
    .map(([x, y]) => at(x, y, circle(0, 0, 17, '#FFF6DC') + star(8.5)))
    .join('');

const HALF_BALL = 'M-190 0H190C190 104 108 178 0 178C-108 178 -190 104 -190 0Z';

/** Lower half of a ball from the machine. The game tints it in the colour of the ball's content. */
export const lowerBallHalf = () =>
  path(HALF_BALL, gradient(['#FFFFFF', '#C4C0C6']), ink(6)) +
  path('M-176 40C-160 110 -92 162 0 164C92 162 160 110 176 40C150 100 84 132 0 132C-84 132 -150 100 -176 40Z', INK, {
    opacity: 0.12,
  }) +
  rect(-202, -16, 404, 34, 17, gradient(['#FFFFFF', '#D2CED4']), ink(5.5)) +
  rect(-180, -9, 250, 7, 3.5, '#fff', { opacity: 0.7 }) +
  at(0, 82, paw('#8C6A6A'), 2.5) +
  line('M-158 50C-146 84 -124 112 -96 130', '#fff', 9, { opacity: 0.75 });

/** Transparent upper half of the opened ball. */
export const upperBallHalf = () =>
  path('M-190 0C-190 -104 -108 -184 0 -184C108 -184 190 -104 190 0Z', '#EAF6FF', { ...ink(6), 'fill-opacity': 0.5 }) +
  rect(-202, -14, 404, 26, 13, gradient(['#FFFFFF', '#C9DDF2']), ink(5.5)) +
  line('M-152 -50C-140 -98 -104 -138 -58 -152', '#fff', 12, { opacity: 0.9 }) +
  at(96, -96, sparkle(20, '#fff'));

/** Heart between a toy and the hero that it was made for. */
export const friendshipHeart = () => sticker('red-heart', 38, 3);
