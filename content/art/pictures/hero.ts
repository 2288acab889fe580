import { at, ellipse, gradient, INK, ink, path, rect, type Stop } from '../core';
import { centeredPicture, type Picture, picture, placeOnPanelsPage } from '../picture';
import * as scenery from '../scenery';

const SKY_COLORS: readonly Stop[] = [
  [0, '#3F5CC8'],
  [0.45, '#8C78DE'],
  [0.78, '#FFB58E'],
  [1, '#FFD9A0'],
];

const HALO_RINGS = [
  [190, 0.12],
  [150, 0.16],
  [112, 0.22],
] as const;

const PINE_POSITIONS = [
  [40, 420, 0.8],
  [92, 416, 0.6],
  [604, 424, 0.7],
] as const;

/** Background for the display of a hero: landscape at dusk for the upper part of a window. */
function heroBackground() {
  return (
    rect(0, 0, 636, 506, 0, gradient(SKY_COLORS)) +
    at(318, 260, scenery.rays(430, 16, '#FFF3C4', 0.42) + scenery.halos(HALO_RINGS, '#FFF6D0')) +
    path(
      'M0 400L90 310L150 364L240 300L330 390L440 304L520 372L590 318L636 380V506H0Z',
      gradient(['#9A86DA', '#C9A0CE']),
    ) +
    at(540, 384, scenery.castle(['#CDBCEB', '#A793D6'], ['#E0728A', '#B9527E']), 0.62) +
    scenery.scatter(PINE_POSITIONS, () => scenery.pine(['#6F62B8', '#5A4E9E'])) +
    path('M0 420Q318 380 636 420V506H0Z', gradient(['#7CBF6A', '#3F8B58'])) +
    rect(0, 502, 636, 4, 0, INK)
  );
}

/** Golden disc on which the hero stands. */
function podium() {
  return (
    ellipse(0, 14, 194, 34, '#2F6B4A', { opacity: 0.5 }) +
    path('M-188 -10V4A188 34 0 0 0 188 4V-10Z', gradient(['#E39A2B', '#B4641A']), ink(4.5)) +
    ellipse(0, -10, 188, 34, gradient(['#FFF3B8', '#FFC84A']), ink(4.5)) +
    ellipse(0, -12, 156, 25, gradient(['#FFE28A', '#FFF3C0']))
  );
}

export default [
  picture('hero/ui/stage', 636, 506, heroBackground()),
  ...placeOnPanelsPage([centeredPicture('resources/ui/common/podium', 400, 100, podium())]),
] satisfies Picture[];
