/*
 * Produces three separate SVG strings that are meant to be stacked: sky, then land, then meadow.
 * The land reaches down to y = 900 and the meadow begins around y = 760 to 790, so the meadow
 * hides the lower edge of the land. Only the sky takes a size; the other two are laid out for a
 * width of 720.
 */
import { at, gradient, path, rect, type Stop } from './core';
import * as scenery from './scenery';

// This file draws the morning landscape behind the dogs on the login screen. Land and meadow are drawn in screen
// coordinates.

const SKY_COLORS: readonly Stop[] = [
  [0, '#2E9BE6'],
  [0.45, '#7FD3F8'],
  [0.75, '#FFEFC0'],
  [1, '#FFD9A0'],
];
/**
 * Ordered from wide to narrow while the second value rises, so the light gets stronger towards the
 * centre.
 */
const HALOS = [
  [260, 0.16],
  [200, 0.2],
  [150, 0.28],
  [108, 0.5],
] as const;
const CLOUDS = [
  [90, 470, 1.1],
  [640, 430, 1.2],
  [560, 560, 0.7],
  [160, 590, 0.6],
] as const;
/**
 * The gap between x = 126 and x = 596 leaves room for the castle at 360.
 */
const PINES = [
  [24, 716, 0.7],
  [74, 706, 0.85],
  [126, 706, 0.65],
  [596, 708, 0.8],
  [650, 704, 0.95],
  [700, 710, 0.7],
] as const;

/** Morning sky of any height. */
export const morningSky = (width: number, height: number): string => rect(0, 0, width, height, 0, gradient(SKY_COLORS));

/** Sun, mountains and castle, drawn in front of the sky. */
export function morningLand() {
  // Painted from far to near. The snow caps repeat the summits at 230, 580 and 610, 570, so they
  // must move with the mountains. The castle stands at y = 706, where the hill's edge is at about
  // 688, so the hill hides its foot.
  return (
    at(360, 560, scenery.rays(820, 14, '#FFF7CF', 0.2) + scenery.halos(HALOS)) +
    scenery.scatter(CLOUDS, scenery.cloud) +
    path(
      'M0 700L70 600L150 670L230 580L330 690L430 590L520 680L610 570L720 690V800H0Z',
      gradient(['#B3BFEF', '#D9DDF2']),
    ) +
    path('M230 580L262 616L244 612L230 626L214 608L202 614ZM610 570L646 612L626 606L612 622L594 602L580 612Z', '#fff', {
      opacity: 0.9,
    }) +
    at(360, 706, scenery.castle(), 1.2) +
    path(
      'M0 716C90 670 200 684 290 706C380 676 500 672 600 700C650 690 690 694 720 702V900H0Z',
      gradient(['#A6DDA0', '#79C67B']),
    ) +
    scenery.scatter(PINES, () => scenery.pine(['#64B78E', '#4E9F7E']))
  );
}

const GRASS: readonly Stop[] = [
  [0, '#BDE96C'],
  [0.35, '#86CC50'],
  [1, '#4C9A3C'],
];
const SAND: readonly Stop[] = [
  [0, '#F5E9AE'],
  [0.4, '#EAD38A'],
  [1, '#D2AE62'],
];
/**
 * Drawn after the sand, so the tufts at 150, 1010 and 580, 1020 grow over the edges of the path.
 */
const TUFTS = [
  [90, 900, 1.1],
  [640, 896, 1.1],
  [36, 980, 1.4],
  [686, 990, 1.4],
  [150, 1010, 1.2],
  [580, 1020, 1.2],
] as const;
const FLOWERS = [
  [70, 940, 1.2],
  [654, 936, 1.2],
  [112, 1000, 1.3],
  [622, 1030, 1.3],
] as const;
/**
 * Matched to FLOWERS by index, so each new flower needs a colour here.
 */
const PETALS = ['#FFFFFF', '#FF9DB0', '#FFD24A', '#FFFFFF'];

/** Meadow in the foreground, with the path on which the dogs stand. */
export function morningMeadow() {
  // The sand widens from 62 at the top to 480 at the bottom, which gives the path its depth.
  return (
    path('M0 792C120 744 260 760 360 770C470 752 610 752 720 786V1304H0Z', gradient(GRASS)) +
    path(
      'M330 768C352 800 300 830 210 880C120 940 90 1040 120 1304H600C640 1040 610 940 510 880C430 830 386 800 392 766Z',
      gradient(SAND),
    ) +
    at(40, 850, scenery.tree(), 1.15) +
    at(690, 840, scenery.tree(), 1.2) +
    scenery.scatter(TUFTS, () => scenery.grassTuft('#55A33E')) +
    scenery.scatter(FLOWERS, (i) => scenery.flower(PETALS[i]))
  );
}
