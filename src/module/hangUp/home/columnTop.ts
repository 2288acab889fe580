/**
 * Distance of the hub buttons at the sides from the top of the screen, in pixels. It leaves room for the plates about
 * the canyon and the next boss.
 */
export const COLUMN_TOP = 193;
