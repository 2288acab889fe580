/**
 * Measures of the beds behind hero lists, in pixels: four beds side by side in each row of `height`, next to a ladder.
 */
export const BUNKS = { width: 608, height: 184, first: 86, step: 130, count: 4 } as const;
