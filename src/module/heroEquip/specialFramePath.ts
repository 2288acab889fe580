/** Returns the decorative frame for an item that a hero wears. Only colours 2 to 7 have one. */
export const specialFramePath = (color = 0): string =>
  color >= 2 && color <= 7 ? `hero/ui/equipSpecialFrame/common_img_jskuang_${color - 1}` : '';
