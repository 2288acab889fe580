/**
 * Returns the path of the decorative frame for an item that a hero wears; '' if there is no frame for the item's
 * colour.
 */
export const specialFramePath = (color = 0): string =>
  color >= 2 && color <= 7 ? `hero/ui/equipSpecialFrame/common_img_jskuang_${color - 1}` : '';
