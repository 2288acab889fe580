/** Distance of the columns of hub buttons from the top, in pixels. They begin below the plates. */
export const COLUMN_TOP = 193;
