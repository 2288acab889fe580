/** Width of the screen for which layouts are designed. Wider screens leave free space at the sides. */
export const DESIGN_WIDTH = 720;
/** Height of the screen for which layouts are designed. Taller screens show more of the scene. */
export const DESIGN_HEIGHT = 1280;
/** Height of the tallest supported screen, which has an aspect ratio of 21:9. Scenes are drawn up to this height. */
export const MAX_HEIGHT = 1680;
