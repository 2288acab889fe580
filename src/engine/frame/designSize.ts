/** The screen that layouts are drawn for. Taller screens show more of the scene, wider ones leave their sides free. */
export const designWidth = 720;
export const designHeight = 1280;
