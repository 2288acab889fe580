/** Height of a wagon's passenger in pixels. */
export const SEAT = 36;
/** Distance in pixels of a page from the upper edge of the screen, without and with tabs above it. */
export const PAGE_TOP = 450;
export const BELOW_TABS = 526;
