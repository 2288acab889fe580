/** Height of a board, including the gap below it, in pixels. */
export const BOARD_HEIGHT = 112;
/** Height of the space above the first board, in pixels. */
export const SIGN_HEIGHT = 78;
/** Horizontal position of the nails that hold the boards. */
export const NAIL_X = -251;
/** Height of the ground below the boards. `full`: with the reading dog. `empty`: without the dog. */
export const GROUND_HEIGHT = { full: 166, empty: 76 } as const;
/** Distance by which the ground extends below the signpost's node, in pixels. */
export const GROUND_OVERHANG = 22;
