import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, headOf, removePart } from './heads';
import { ear, paw } from './marks';
import { BRASS, type GradientColors, RED, TEAL } from './palette';
import * as scenery from './scenery';

// This file draws the train that serves as the list of activities. Each wagon is an activity. The passenger of the
// selected wagon gets off.

const SKY_COLORS: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.6, '#A9E3FB'],
  [0.9, '#FFF3CE'],
];
const IRON_COLORS: GradientColors = ['#8497B8', '#4A5876'];
const BRICK_COLORS: GradientColors = ['#1E8983', '#1E8983'];

const PINE_POSITIONS: readonly scenery.ScenerySpot[] = [
  [30, 330, 0.6],
  [212, 326, 0.5],
  [440, 322, 0.55],
  [690, 330, 0.6],
];

/** Landscape behind the train, as wide as the screen. */
export const countryside = (width: number, height: number) =>
  clip(
    `M0 0H${width}V${height}H0Z`,
    rect(0, 0, width, height, 0, gradient(SKY_COLORS)) +
      path(
        'M0 330L90 240L170 300L270 220L390 310L500 240L590 300L670 250L720 290V470H0Z',
        gradient(['#B9C9F2', '#D6E6F6']),
      ) +
      at(330, 326, scenery.castle(), 0.6) +
      path('M0 340C120 300 260 320 360 326C480 300 620 310 720 330V470H0Z', gradient(['#A5DC96', '#7CC97F'])) +
      scenery.scatter(PINE_POSITIONS, () => scenery.pine()),
  );

/** Rail, sleepers and the edge of the platform. Can be repeated horizontally. */
export const railTrack = (width: number) =>
  rect(0, 0, width, 14, 0, gradient(['#DCE6F4', '#8497B8'])) +
  rect(0, 14, width, 14, 0, '#7CC97F') +
  Array.from({ length: width / 40 }, (_, i) => rect(i * 40 + 9, 14, 22, 14, 2, '#8A5230')).join('') +
  rect(0, 28, width, 30, 0, gradient(['#F6E3B4', '#D9BC82'])) +
  rect(0, 34, width, 7, 0, '#F7B52C');

/** Wall below the platform: two rows of bricks. Can be repeated in both directions. */
export const brickWall = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(BRICK_COLORS)) +
  [0, 1]
    .flatMap((row) => [-0.5, 0.5].map((position) => [(position + (row ? 0.5 : 0)) * width, (row * height) / 2]))
    .map(([x, y]) => rect(x + 3, y + 3, width - 6, height / 2 - 6, 6, '#fff', { opacity: 0.05 }))
    .join('');

const wheel = (x: number, y: number, radius: number) =>
  circle(x, y, radius, gradient(['#7F90B0', '#4A5876']), ink(4.6)) +
  circle(x, y, radius - 8, 'none', { stroke: '#DCE6F4', 'stroke-width': 3.6 }) +
  circle(x, y, 4.5, '#DCE6F4');

/** Wagon of an activity. The middle of its upper edge is at (0, 0), where the passenger looks out. */
export function wagon(isChosen: boolean) {
  const halfWidth = 58;
  const [body, edge]: readonly [GradientColors, GradientColors] = isChosen
    ? [
        ['#FFE57A', '#F59C26'],
        ['#FFF7C4', '#FDBB35'],
      ]
    : [TEAL, ['#8FEBDD', '#2F9C93']];
  return (
    path(`M${-halfWidth} 0H${halfWidth}L${halfWidth - 6} 112H${6 - halfWidth}Z`, gradient(body), ink(5)) +
    rect(-halfWidth - 5, -9, 2 * halfWidth + 10, 19, 9, gradient(edge), ink(4.4)) +
    rect(6 - halfWidth, -5, 2 * halfWidth - 40, 4, 2, '#fff', { opacity: 0.7 }) +
    rect(halfWidth - 2, 88, 14, 10, 4, '#4A5876', ink(3.4)) +
    wheel(30 - halfWidth, 123, 19) +
    wheel(halfWidth - 30, 123, 19)
  );
}

/** Engine with a dog's face. (0, 0) is on the rail, below the cab. */
export function locomotive() {
  const [x, y] = [122, -78];
  const cab =
    rect(2, -152, 70, 116, 8, gradient(RED), ink(5)) +
    rect(14, -136, 46, 52, 10, '#BFE9FB', ink(4.4)) +
    at(37, -104, headOf('summoner_marshal'), 0.3) +
    rect(14, -84, 46, 10, 3, '#B92B1E') +
    rect(-8, -170, 90, 22, 11, gradient(['#FF9C7D', '#D23A25']), ink(5));
  const chimney =
    path(`M72 -128H${x}V-28H72Z`, gradient(RED), ink(5)) +
    path('M88 -126L82 -176H120L114 -126Z', gradient(BRASS), ink(5)) +
    rect(76, -186, 50, 16, 8, gradient(BRASS), ink(4.4));
  const face =
    at(x - 22, y - 36, ear(), 0.56) +
    at(x + 32, y - 36, ear(), [-0.56, 0.56]) +
    circle(x + 4, y, 58, gradient(['#F9B45E', '#E08934']), ink(5.4)) +
    clip(
      `M${x - 54} ${y}a58 58 0 0 1 116 0a58 58 0 0 1 -116 0Z`,
      ellipse(x + 6, y + 34, 54, 36, '#FFF2DC') +
        path(`M${x - 54} ${y - 58}h26q-18 50 0 116h-26Z`, INK, { opacity: 0.1 }),
    ) +
    [
      [-16, 10],
      [30, 9],
    ]
      .map(
        ([side, radius]) =>
          ellipse(x + side, y - 6, radius, radius * 1.35, '#2A130D') + ellipse(x + side - 2, y - 12, 4.2, 4.6, '#fff'),
      )
      .join('') +
    line(`M${x - 30} ${y - 26}q12 -6 22 2M${x + 42} ${y - 26}q-12 -6 -20 2`, INK, 4.6) +
    path(
      `M${x - 10} ${y + 22}Q${x + 7} ${y + 32} ${x + 26} ${y + 22}C${x + 28} ${y + 50} ${x - 12} ${y + 50} ${x - 10} ${y + 22}Z`,
      '#8E2B2B',
      ink(4),
    ) +
    path(`M${x - 2} ${y + 34}H${x + 20}V${y + 54}a11 11 0 0 1 -22 0Z`, gradient(['#E2524F', '#FF9D96']), ink(4)) +
    ellipse(x + 8, y + 14, 12, 8.6, '#2A130D') +
    ellipse(x + 4, y + 11, 4, 2.4, '#fff', { opacity: 0.8 });
  const rodPath = 'M34 -26H92';
  return (
    cab +
    chimney +
    face +
    wheel(34, -26, 28) +
    wheel(92, -19, 21) +
    line(rodPath, INK, 11) +
    line(rodPath, '#FFC93C', 4.5)
  );
}

/** Characters that look out of the wagons, in this order. */
const PASSENGERS = [
  'poodle_sweet',
  'husky_scout',
  'corgi_wind',
  'samoyed_nurse',
  'collie_scholar',
  'dalmatian_fire',
  'retriever_farmer',
];
export const PASSENGER_COUNT = PASSENGERS.length;
export const passenger = (position: number) => headOf(PASSENGERS[position]);

const conductorCap = () =>
  path(
    'M-52 -36C-62 -62 -58 -86 -34 -88C-8 -94 30 -94 48 -86C66 -78 64 -54 56 -36Z',
    gradient(['#F2583C', '#B92B1E']),
    ink(),
  ) +
  path('M-54 -38C-30 -50 34 -50 58 -38L60 -22C36 -36 -30 -36 -56 -22Z', gradient(BRASS), ink(4.4)) +
  path('M-12 -36C14 -42 60 -40 84 -20C60 -14 20 -18 -4 -24Z', gradient(['#4A2517', '#2A130D']), ink(4.4)) +
  circle(12, -64, 12, gradient(BRASS), ink(3.6)) +
  at(12, -64, paw('#A3410F'), 0.42);

/** Conductor who sends the train off. Feet at (0, 0). */
export const conductor = () =>
  ellipse(10, -2, 90, 14, '#06302F', { opacity: 0.35 }) +
  dressed('collie_bard', { weapon: removePart, hat: removePart }) +
  at(0, -136, conductorCap()) +
  at(
    62,
    -60,
    rect(-4, -66, 8, 78, 4, gradient(['#C98A4B', '#7D4325']), ink(4)) +
      circle(0, -84, 27, '#5FB83A', ink(4.6)) +
      at(0, -84, paw('#E8FFC8'), 0.8),
    1,
    18,
  ) +
  circle(62, -52, 12, '#fff', ink());

/** Station clock on a post. The middle of its dial is at (0, 0). */
export const stationClock = () =>
  rect(-5, 12, 10, 130, 4, gradient(IRON_COLORS), ink(4)) +
  circle(0, 0, 50, gradient(BRASS), ink(5)) +
  circle(0, 0, 38, '#FFFDF4', ink(4)) +
  [0, 90, 180, 270].map((angle) => at(0, 0, rect(-2.5, -33, 5, 9, 2, '#A66C46'), 1, angle)).join('') +
  line('M0 0V-24M0 0L15 9', INK, 6) +
  circle(0, 0, 5, '#E5482D');

/** Ticket that shows a task. The part to the right of the dotted line, at `cutX`, can be torn off. */
export function ticket(width: number, height: number, cutX: number, isUsed = false) {
  const r = 14;
  const outline = `M18 0H${cutX - r}A${r} ${r} 0 0 0 ${cutX + r} 0H${width - 18}A18 18 0 0 1 ${width} 18V${height - 18}A18 18 0 0 1 ${width - 18} ${height}H${cutX + r}A${r} ${r} 0 0 0 ${cutX - r} ${height}H18A18 18 0 0 1 0 ${height - 18}V18A18 18 0 0 1 18 0Z`;
  const paper = gradient(isUsed ? ['#E9DCC0', '#D6C49E'] : ['#FFFFFF', '#FFF0CF']);
  return (
    at(0, 7, path(outline, INK, { opacity: 0.28 })) +
    path(outline, paper, ink(4)) +
    line(`M${cutX} 24V${height - 20}`, isUsed ? '#A89878' : '#DDB577', 4, { 'stroke-dasharray': '2 11' })
  );
}

/** Paw-shaped hole that marks a used ticket. It has the colour of the wall behind. */
export const ticketHole = () => at(0, -3, paw('#146C68'), 1.9) + at(0, 0, paw('#1E8983'), 1.9);

/** Arrow from the selected wagon to the page below it. */
export const selectionArrow = () => path('M-19 -17H19L0 17Z', '#F59C26', ink(4));
