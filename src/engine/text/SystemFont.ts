import { type Face, Font } from './Font';
import { glyphs } from './Glyphs';
import { measure } from './measure';

/** A font of the platform, or one that was loaded into the page. */
export class SystemFont extends Font {
  private readonly normal = new Map<number, number>();
  private readonly bold = new Map<number, number>();

  /** `family` is a list of font families as in CSS. The first available one is used. */
  constructor(
    readonly family: string,
    private readonly loaded: FontFace | null = null,
  ) {
    super();
  }

  override advance(code: number, bold: boolean): number {
    const advances = bold ? this.bold : this.normal;
    let advance = advances.get(code);
    if (advance === undefined) {
      advance = measure(code, this.family, bold);
      advances.set(code, advance);
    }
    return advance;
  }

  override face(size: number, outline: number, bold: boolean): Face | null {
    return typeof document === 'undefined' ? null : glyphs.face(this.family, size, outline, bold);
  }

  override release(): void {
    if (this.loaded) document.fonts.delete(this.loaded);
  }
}
