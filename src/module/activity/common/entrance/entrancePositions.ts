/** Vertical position in pixels of the passenger in a list entry, which is drawn as a wagon. */
export const PASSENGER_Y = 36;
/** Distance in pixels between a page and the upper edge of the screen. */
export const PAGE_TOP = 450;
/** Distance in pixels between a page and the upper edge of the screen if there are tabs above the page. */
export const PAGE_TOP_BELOW_TABS = 526;
