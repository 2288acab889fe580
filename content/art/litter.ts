import { at, circle, ellipse, gradient, gradientBetween, INK, ink, line, path, rect } from './core';
import { ARMS, dressed, withoutParts } from './heads';
import { raisedArms } from './loads';
import { type GradientColors, RED } from './palette';
import { rays } from './scenery';
import { backdrop, EXTRA_HEIGHT } from './tallScene';

// This file draws the marshal in a sedan chair. Higher VIP ranks add bearers.

/** Distance from the bearers' feet to the lower edge of the hall. */
export const FLOOR_HEIGHT = 60;

const GOLD: GradientColors = ['#FFE88A', '#E8961F'];
const drawBothSides = (draw: string) => draw + at(0, 0, draw, [-1, 1]);

/** Height of the hall on the lowest screen. */
export const HALL_HEIGHT = 604;

/** Hall with curtains, which continue upwards on tall screens. */
export function hall() {
  const floor = HALL_HEIGHT - 86;
  const curtain =
    path(
      `M216 ${-EXTRA_HEIGHT}H380V596H300Q250 134 220 -336Z`,
      gradientBetween(0, -336, 0, 596, ['#E8476A', '#8E1B3E']),
    ) +
    line(`M259 ${-EXTRA_HEIGHT}L262 -336Q284 134 324 596M308 ${-EXTRA_HEIGHT}L310 -336Q322 134 350 596`, '#5E1030', 7, {
      opacity: 0.35,
    }) +
    at(0, floor - 226, path('M236 0Q300 30 380 6V36Q300 58 242 28Z', '#FFC93C'));
  return (
    backdrop(HALL_HEIGHT, [
      [0, '#3B1C66'],
      [0.55, '#7A3FA8'],
      [1, '#C06AA8'],
    ]) +
    at(360, floor - 220, rays(820, 24, '#FFE9A8', 0.34)) +
    at(360, 0, drawBothSides(curtain)) +
    rect(0, floor, 720, 120, 0, gradient(['#6A3A8C', '#3B1C56'])) +
    path(`M150 ${floor}H570L660 ${HALL_HEIGHT}H60Z`, gradient(['#F2583C', '#B92B1E'])) +
    line(`M168 ${floor}L84 ${HALL_HEIGHT}M552 ${floor}L636 ${HALL_HEIGHT}`, '#FFD76A', 6)
  );
}

/** Back of the sofa. Origin: middle of the seat's upper edge. */
export const sofa = () =>
  path(
    'M-146 40V-60C-146 -110 -98 -96 -76 -118C-44 -148 44 -148 76 -118C98 -96 146 -110 146 -60V40Z',
    gradient(GOLD),
    ink(5.6),
  ) +
  path(
    'M-128 40V-54C-124 -86 -88 -78 -64 -100C-36 -126 36 -126 64 -100C88 -78 124 -86 128 -54V40Z',
    gradient(['#F2583C', '#A92A20']),
    ink(4.4),
  );

export const passenger = () => at(0, 0, dressed('summoner_holiday', {}, 'happy'), 0.96);

/** Parts in front of the passenger: seat, arm rests and pole. */
export const sedanChairFront = () =>
  rect(-154, 2, 308, 52, 22, gradient(['#FF7A5C', RED[1]]), ink(5.4)) +
  rect(-134, 9, 240, 5, 2.5, '#fff', { opacity: 0.45 }) +
  drawBothSides(rect(136, -34, 44, 90, 20, gradient(GOLD), ink(5.4))) +
  rect(-290, 50, 580, 24, 12, gradient(['#FFE88A', '#D98518']), ink(5.4)) +
  rect(-268, 55, 480, 4, 2, '#fff', { opacity: 0.7 }) +
  drawBothSides(circle(292, 62, 19, gradient(['#FFF3B0', '#F7A823']), ink(5)));

/** Wall below the hall. Can be stretched horizontally. */
export const lowerWall = (height: number) =>
  rect(0, 0, 8, height, 0, gradient(['#8B3FA8', '#3B1C56'])) +
  rect(0, 0, 8, 5, 0, INK) +
  rect(0, 6, 8, 4, 0, '#E0B0F0');

/** Price tag for a discount, with its hole at the right. */
export const discountTag = () =>
  path('M-50 -30L32 -30L52 0L32 30H-50Z', gradient(['#FF7A5C', '#C4301F']), ink(4.4)) +
  circle(33, 0, 5, '#FFF3D8', ink(2.6));

interface Bearer {
  id: string;
  cloth: string;
  fur: string;
  moods: readonly string[];
  removedParts?: readonly string[];
}

/** Bearers, in the order in which the VIP ranks add them. */
const BEARERS: readonly Bearer[] = [
  { id: 'bulldog_thief', cloth: '#8A5BE0', fur: '#FBEBD6', moods: ['hurt'], removedParts: ['hat', 'ribbon'] },
  { id: 'husky_page', cloth: '#4C9BEF', fur: '#F6F9FF', moods: ['shout'] },
  { id: 'corgi_rookie', cloth: '#E5482D', fur: '#FFF6E8', moods: ['shout'], removedParts: ['hat', 'ribbon'] },
  { id: 'shiba_chef', cloth: '#F2AE2E', fur: '#FFF6E2', moods: ['happy'] },
  { id: 'dalmatian_fire', cloth: '#E5482D', fur: '#FFFFFF', moods: ['shout'] },
  { id: 'poodle_sweet', cloth: '#3CBBAE', fur: '#FFD3CB', moods: ['happy'] },
];
export const BEARER_COUNT = BEARERS.length;

/** Bearer with raised arms. Origin: the feet. */
export const bearer = (i: number) => {
  const { id, cloth, fur, moods, removedParts = [] } = BEARERS[i];
  return (
    ellipse(0, 0, 62, 10, INK, { opacity: 0.25 }) +
    at(
      0,
      0,
      dressed(id, withoutParts('weapon', 'shield', ...ARMS, ...removedParts), ...moods) + raisedArms(cloth, fur),
      0.72,
    )
  );
};
