import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, removePart } from './heads';
import { paw } from './marks';
import { BRASS, type GradientColors, RED } from './palette';

// This file draws a conveyor belt with the parcels of a week. A courier sits on it in a box.

const CARDBOARD: GradientColors = ['#F4C888', '#DB9C56'];

/** Wall behind the belt. */
export const backWall = (width: number, height: number) =>
  clip(
    boxOutline(0, 0, width, height, 18),
    rect(0, 0, width, height, 0, gradient(['#FF8A5A', '#FFC46A'])) +
      Array.from({ length: 7 }, (_, i) => rect(i * 100 + 14, 24, 72, 96, 12, '#FFE9B0', { opacity: 0.4 })).join('') +
      rect(0, 150, width, 14, 0, '#E5643A') +
      Array.from({ length: 9 }, (_, i) =>
        path(`M${i * 78} 0h78l-10 34h-58Z`, i % 2 ? '#FFF6DC' : '#F2583C', { opacity: 0.95 }),
      ).join('') +
      line(`M0 35H${width}`, INK, 4),
  );

const roller = (x: number) => circle(x, 0, 15, gradient(['#DCE6F4', '#8497B8']), ink(4)) + circle(x, 0, 4, INK);

/** Conveyor belt. Can be tiled horizontally. */
export const conveyorBelt = (width: number) =>
  rect(0, 0, width, 22, 0, gradient(['#5A6480', '#353E58'])) +
  line(`M0 0H${width}M0 22H${width}`, INK, 4) +
  Array.from({ length: width / 40 }, (_, i) => rect(i * 40 + 16, 5, 8, 12, 3, '#8497B8')).join('') +
  rect(0, 24, width, 34, 0, '#2A3148') +
  Array.from({ length: width / 40 }, (_, i) => at(0, 41, roller(i * 40 + 20))).join('') +
  rect(0, 58, width, 10, 0, gradient(BRASS)) +
  line(`M0 58H${width}M0 68H${width}`, INK, 3);

/** Parcel, with a paw seal if it is `sealed`. Origin: middle of the lower edge. */
export const parcel = (width: number, height: number, kind: 'shut' | 'open' | 'sealed') => {
  const x = width / 2;
  const seal = circle(0, -height + 42, 24, gradient(RED), ink(4)) + at(0, -height + 43, paw('#FFE7A0'), 0.72);
  const box =
    rect(-x, -height, width, height, 10, gradient(CARDBOARD), ink(5)) +
    rect(-x + 3, -height + 3, width - 6, 34, 8, '#FFE6BE') +
    line(`M${-x} ${40 - height}H${x}`, INK, 3.6) +
    rect(-14, -height, 28, height, 0, '#F2D29A', { opacity: 0.8 });
  if (kind !== 'open') return kind === 'sealed' ? box + seal : box;
  const flap = (side: 1 | -1) =>
    path(
      `M${side * x} ${-height}L${side * (x + 34)} ${-height - 30}L${side * (x - 20)} ${-height - 34}L${side * 6} ${-height}Z`,
      gradient(['#FCE0B2', '#EDBC80']),
      ink(4.4),
    );
  return flap(-1) + flap(1) + box;
};

/** Courier in a box, with a crooked cap. Origin: middle of the box's lower edge. */
export const courier = () =>
  ellipse(0, 0, 96, 10, INK, { opacity: 0.25 }) +
  at(
    0,
    -20,
    dressed(
      'corgi_wind',
      { weapon: removePart, hat: removePart, legNear: removePart, legFar: removePart, tail: removePart },
      'happy',
    ),
  ) +
  at(
    2,
    -156,
    path('M-52 -36C-62 -62 -58 -86 -34 -88C-8 -94 30 -94 48 -86C66 -78 64 -54 56 -36Z', gradient(RED), ink()) +
      path('M-12 -36C14 -42 60 -40 84 -20C60 -14 20 -18 -4 -24Z', gradient(['#4A2517', '#2A130D']), ink(4.4)) +
      at(4, -62, paw('#FFE7A0'), 0.9),
    0.9,
    -8,
  ) +
  parcel(176, 74, 'sealed');
