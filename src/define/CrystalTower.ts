/** So many crystals are opened at once at most. */
export const MOST_CRYSTALS = 100;
