/** Distance from the middle of a balloon down to its knot, and length of the string's picture. */
export const [KNOT_OFFSET, STRING_LENGTH] = [90, 300];

/** Size of the rope's picture between ring and parcel. */
export const ROPE_SIZE = { width: 128, height: 336 } as const;
