/** How high the passenger of a wagon sits. */
export const SEAT = 36;
/** Where the page begins below the upper edge, alone and under tabs. */
export const PAGE_TOP = 450;
export const BELOW_TABS = 526;
