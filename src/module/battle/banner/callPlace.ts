/** The banner comes to rest so far beside the middle of the field, and above it. */
export const CALL_WAY = 365;
export const CALL_HEIGHT = 145;
