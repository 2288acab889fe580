/** How high the passenger of a wagon sits. */
export const SEAT = 36;
