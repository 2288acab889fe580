/** `BOARD_HEIGHT`: height of a board with the gap below it. `SIGN_HEIGHT`: space above the first board. */
export const BOARD_HEIGHT = 112;
export const SIGN_HEIGHT = 78;
/** Horizontal position of the nails that hold the boards. */
export const NAIL_X = -251;
/** Height of the ground below the boards, with and without the reading dog. */
export const GROUND_HEIGHT = { full: 166, empty: 76 } as const;
/** Height of the part of the ground that extends below the signpost's node, down to the window's edge. */
export const GROUND_OVERHANG = 22;
