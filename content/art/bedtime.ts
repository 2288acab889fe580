import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { chatteringTeeth } from './haunted';
import { dressed, headOf, withoutParts } from './heads';
import { paw } from './marks';
import { FLAG_COLORS } from './pillowFight';
import { pillow, type TeamColor } from './pillows';

// This file draws a bed after a pillow fight of two teams. The winners have the whole blanket. They are drawn on the
// left. x is measured from the middle of the bed, y from the top of the headboard.

const TEAM_DOGS = { blue: ['XB_05', 'XB_04', 'XB_06'], red: ['XB_02', 'XB_01', 'XB_03'] } as const;

const cushion = (x: number, y: number, width: number, angle: number) =>
  at(
    x,
    y,
    rect(-width / 2, -46, width, 92, 34, gradient(['#FFFFFF', '#C9D6F2']), ink(5)) +
      rect(16 - width / 2, -36, width * 0.5, 7, 3.5, '#fff', { opacity: 0.8 }),
    1,
    angle,
  );

/** Bed with its sheet, which reaches down to y = 490. */
export const bed = () =>
  path(
    'M-346 200V64C-346 30 -304 26 -270 40C-160 -14 160 -14 270 40C304 26 346 30 346 64V200Z',
    gradient(['#C98A4B', '#7D4A25']),
    ink(5.4),
  ) +
  line('M-306 54C-160 6 160 6 306 54', '#FFE0A8', 5, { opacity: 0.6 }) +
  at(0, 48, paw('#FFE0A8'), 1.1) +
  path('M-360 186C-200 164 200 164 360 186V490H-360Z', gradient(['#FFFFFF', '#CBD7F2']), ink(5)) +
  line('M-360 410C-280 396 280 396 360 410M-360 460C-280 448 280 448 360 460', '#A9B9DE', 4, {
    'stroke-dasharray': '10 12',
  }) +
  [-274, -140, 0, 140, 274].map((x, i) => cushion(x, 196 + (i % 2) * 4, 146, (i - 2) * 2)).join('');

export const footboard = () =>
  rect(-370, 0, 740, 66, 20, gradient(['#D89A58', '#8A5426']), ink(5.4)) +
  rect(-350, 8, 700, 5, 2.5, '#FFE0A8', { opacity: 0.7 });

/** Head of a sleeping dog of the given team. Origin: middle of the head. */
export const sleepingHead = (team: TeamColor, i: number) => headOf(TEAM_DOGS[team][i], 'closed');

const BLANKET_OUTLINE =
  'M-372 22Q-330 -4 -276 14T-144 12T-16 16Q26 0 56 28C90 58 116 84 152 92C164 100 160 114 148 116C124 120 106 134 92 158C80 198 96 228 84 268H-372Z';
const TORN_BLANKET =
  'M-372 22Q-330 -4 -276 14T-144 12Q-100 0 -66 20L-44 52L-62 78L-30 104L-56 132L-26 160L-50 190L-22 222L-44 268H-372Z';

/** Blanket with a cream hem. The patches have the winners' colours. */
export function blanket(team: TeamColor, isTorn = false) {
  const outline = isTorn ? TORN_BLANKET : BLANKET_OUTLINE;
  const [light, mainColor, dark] =
    team === 'blue' ? ['#A9C4F0', '#8DB4F2', '#2450A8'] : ['#F8B8AC', '#F2938A', '#A92A20'];
  const patches = Array.from({ length: 30 }, (_, i) => {
    const [row, column] = [Math.floor(i / 5), i % 5];
    const [x, y] = [column * 132 + (row % 2 ? 66 : 0) - 370, 8 + row * 56];
    const patch = path(
      `M${x} ${y - 56}L${x + 66} ${y}L${x} ${y + 56}L${x - 66} ${y}Z`,
      (row + column) % 2 ? mainColor : light,
      {
        stroke: '#fff',
        'stroke-width': 3,
        'stroke-dasharray': '9 7',
      },
    );
    return patch + ((row * 3 + column) % 4 === 0 ? at(x, y, paw('#FFFFFF80'), 0.8) : '');
  });
  const bellies = [-272, -144, -18].map(
    (x) => ellipse(x, 104, 66, 96, '#fff', { opacity: 0.16 }) + ellipse(x + 58, 118, 16, 90, dark, { opacity: 0.16 }),
  );
  return (
    at(6, 10, path(outline, INK, { opacity: 0.28 })) +
    path(outline, mainColor, ink(5.4)) +
    clip(
      outline,
      patches.join('') +
        bellies.join('') +
        line('M-372 36Q-330 10 -276 28T-144 26T-16 30Q26 14 54 42', '#FFF6DC', 13) +
        line('M148 104C110 96 80 74 50 58M146 108C110 110 84 120 64 144', dark, 5, { opacity: 0.4 }),
    ) +
    path(outline, 'none', ink(5.4))
  );
}

/** Freezing dog without a blanket. Origin: where the feet would be. */
const freezingDog = (id: string) =>
  dressed(
    id,
    withoutParts(
      ...['weapon', 'shield', 'legFar', 'legNear', 'tail', 'mouth'],
      ...['pawNear', 'pawFar', 'armNear', 'armFar', 'strike'],
    ),
  ) +
  chatteringTeeth() +
  path('M18 -122c-7 12 -8 20 0 22c8 -2 7 -10 0 -22Z', '#BFEBFF', ink(2.6));

const paws = (x: number, y: number) => circle(x, y, 14, '#FFF2DC', ink(4.6));

/** The two losers, who share a pillow. One of them pulls at the corner of the blanket, at -102, -32. */
export function losingDogs(team: TeamColor) {
  const [, first, second] = TEAM_DOGS[team];
  const [light] = FLAG_COLORS[team];
  return (
    ellipse(0, 30, 112, 18, INK, { opacity: 0.2 }) +
    at(32, 0, freezingDog(second), [-0.86, 0.86], 5) +
    at(-50, 8, freezingDog(first), 0.92, -4) +
    line('M-124 -154q-12 12 0 24t0 24M-142 -140q-9 9 0 18t0 18', '#CFE2FF', 5, { opacity: 0.95 }) +
    at(6, 6, pillow(team), [1.42, 0.94], -4) +
    paws(-50, -22) +
    paws(60, -26) +
    line('M-68 -6C-80 -2 -90 -16 -100 -28', INK, 28) +
    line('M-68 -6C-80 -2 -90 -16 -100 -28', light, 18) +
    circle(-104, -32, 14, '#FFF2DC', ink(4.6)) +
    line('M-110 -36h-6M-109 -28h-6', INK, 2.6)
  );
}
