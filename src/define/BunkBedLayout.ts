/**
 * Layout of the beds behind hero lists, in pixels. Each row has the height `height` and contains four beds next to a
 * ladder.
 */
export const BUNK_BED_LAYOUT = { width: 608, height: 184, firstX: 86, spacing: 130, perRow: 4 } as const;
