import { DESIGN_HEIGHT, MAX_HEIGHT } from '#engine/frame/designSize';
import { at, gradientBetween, rect, type Stop } from './core';
import { type Picture, picture } from './picture';

// This file helps to draw scenes that stand on the lower edge of the screen, or on a panel there. Tall screens show more
// of their sky or wall. In their drawings, y = 0 is the upper edge of the lowest screen.

/** Height that the tallest screen shows above y = 0, in pixels. */
export const EXTRA_HEIGHT = MAX_HEIGHT - DESIGN_HEIGHT;

/** y at which the colours of all backdrops begin. The first colour continues above it. */
export const COLORS_TOP = -300;

/** Sky or wall behind a scene, down to y = `bottom`. */
export const backdrop = (bottom: number, colors: readonly Stop[]): string =>
  rect(0, -EXTRA_HEIGHT, 720, bottom + EXTRA_HEIGHT, 0, gradientBetween(0, COLORS_TOP, 0, bottom, colors));

/** Picture of a scene. `height` is the part that the lowest screen shows. */
export const tallScene = (path: string, height: number, drawing: string): Picture =>
  picture(path, 720, height + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, drawing));

/**
 * Picture of a scene in the middle of the screen, which tall screens extend both above and below. `draw` gets the height
 * of each extension.
 */
export const centeredScene = (path: string, draw: (extraHeight: number) => string): Picture =>
  picture(path, 720, MAX_HEIGHT, at(0, EXTRA_HEIGHT / 2, draw(EXTRA_HEIGHT / 2)));
