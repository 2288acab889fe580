/**
 * Screen size for which layouts are designed. Taller screens show more of the scene; on wider ones the sides stay free.
 */
export const designWidth = 720;
export const designHeight = 1280;
