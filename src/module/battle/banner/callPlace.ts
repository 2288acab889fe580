/** Distance of the banner from the middle of the field, horizontally and vertically. */
export const CALL_WAY = 365;
export const CALL_HEIGHT = 145;
