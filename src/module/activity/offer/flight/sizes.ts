/** How far below its middle a balloon is tied up, and how long the picture of a string is. */
export const [KNOT, STRING] = [90, 300];

/** How far the picture of the rope reaches from its ring to the parcel. */
export const ROPE = { width: 128, height: 336 } as const;
