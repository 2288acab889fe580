/** `BOARD_HEIGHT`: height of a board with the gap below it. `SIGN_HEIGHT`: space above the first board. */
export const BOARD = 112;
export const SIGN = 78;
/** Horizontal position of the nails that hold the boards. */
export const NAIL = -251;
/** Height of the ground below the boards, with and without the reading dog. */
export const GROUND = { full: 166, empty: 76 } as const;
/** Distance by which the signpost's ground extends below it, to the edge of the window. */
export const OVERHANG = 22;
