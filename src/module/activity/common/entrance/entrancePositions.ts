/** Vertical position in pixels of the passenger in a list entry, which is drawn as a wagon. */
export const PASSENGER_Y = 36;
/** Distance in pixels of a page from the upper edge of the screen, without and with tabs above it. */
export const PAGE_TOP = 450;
export const PAGE_TOP_BELOW_TABS = 526;
