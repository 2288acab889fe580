export class ColorUtils {
  /** Returns a colour of the engine, 0xRRGGBB. Returns black if the value isn't a number. */
  static hexToColor(rgb: number): number {
    return rgb & 0xffffff;
  }
}
