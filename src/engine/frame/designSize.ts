/** Width of the screen for which layouts are designed. Wider screens leave free space at the sides. */
export const DESIGN_WIDTH = 720;
/** Height of the screen for which layouts are designed. Taller screens show more of the scene. */
export const DESIGN_HEIGHT = 1280;
