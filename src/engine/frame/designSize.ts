/**
 * Width of the screen for which layouts are designed; `designHeight` is its height. Taller screens show more of the
 * scene, and wider ones leave free space at the sides.
 */
export const designWidth = 720;
export const designHeight = 1280;
