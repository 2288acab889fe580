/** Maximum number of crystals that can be opened at once. */
export const MAX_CRYSTALS_AT_ONCE = 100;
