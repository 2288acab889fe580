export class ColorUtils {
  /** The engine's colours are 24-bit numbers too; what is no such number gives black. */
  static hexToColor(rgb: number): number {
    return rgb & 0xffffff;
  }
}
