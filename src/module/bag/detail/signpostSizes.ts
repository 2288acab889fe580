/** A board with the air below it, and the room above the first one. */
export const BOARD = 112;
export const SIGN = 78;
/** Where boards are nailed to the post. */
export const NAIL = -251;
/** The ground below the boards, with somebody on it and without. */
export const GROUND = { full: 166, empty: 76 } as const;
/** So far the signpost's land reaches below it, to the window's rim. */
export const OVERHANG = 22;
