/** Distance of the banner from the middle of the field, horizontally and vertically. */
export const BANNER_DISTANCE = 365;
export const BANNER_HEIGHT = 145;
