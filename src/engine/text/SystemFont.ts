import { type Face, Font } from './Font';
import { glyphStore } from './GlyphStore';
import { measureLetter } from './measureLetter';

/** A font of the platform, or one that was loaded into the page. */
export class SystemFont extends Font {
  private readonly normalAdvances = new Map<number, number>();
  private readonly boldAdvances = new Map<number, number>();

  /** `family` is a list of font families as in CSS. The first available one is used. */
  constructor(
    readonly family: string,
    private readonly fontFace: FontFace | null = null,
  ) {
    super();
  }

  override advanceOf(code: number, bold: boolean): number {
    const advances = bold ? this.boldAdvances : this.normalAdvances;
    let advance = advances.get(code);
    if (advance === undefined) {
      advance = measureLetter(code, this.family, bold);
      advances.set(code, advance);
    }
    return advance;
  }

  override getFace(size: number, outline: number, bold: boolean): Face | null {
    return typeof document === 'undefined' ? null : glyphStore.getFace(this.family, size, outline, bold);
  }

  override release(): void {
    if (this.fontFace) document.fonts.delete(this.fontFace);
  }
}
