/** Maximum number of crystals that can be opened at once. */
export const MOST_CRYSTALS = 100;
