/** What adorns the cell of something that a hero wears; colours 2 to 7 have one each. */
export const specialFrame = (color = 0): string =>
  color >= 2 && color <= 7 ? `hero/ui/equipSpecialFrame/common_img_jskuang_${color - 1}` : '';
