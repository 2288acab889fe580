import { clip, INK, ink, path } from '../../art/core';

export const TORSO_OUTLINE = 'M-24 -92C-32 -74 -40 -48 -38 -26C-36 -14 38 -14 40 -26C42 -48 34 -74 26 -92Z';
/** Shadow on the left side of the body. */
export const TORSO_SHADOW = path('M-50 -100L-22 -100C-34 -70 -40 -40 -36 -10L-50 -10Z', INK, { opacity: 0.18 });

/** Draws clothes inside the outline of a body. */
export const clothedBody = (outline: string, cloth: string) =>
  path(outline, '#fff', ink()) + clip(outline, cloth) + path(outline, 'none', ink());
