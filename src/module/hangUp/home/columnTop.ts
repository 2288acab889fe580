/** The columns of hub buttons begin below the plates. */
export const COLUMN_TOP = 193;
