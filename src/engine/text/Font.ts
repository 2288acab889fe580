import { Asset } from '../assets/Asset';
import { RefClass } from '../base/ClassUtils';
import type { Texture } from '../render/pixi';

/** One drawn letter. Lengths are in pixels of its face, seen from the pen on the baseline, y up. */
export interface Glyph {
  texture: Texture;
  u0: number;
  v0: number;
  u1: number;
  v1: number;
  left: number;
  top: number;
  width: number;
  height: number;
  /** Has colours of its own, like an emoji, and takes none from the text. */
  isColored: boolean;
}

/** The letters of a font in one size and thickness. */
export interface Face {
  /** Pixels of the font size. */
  readonly size: number;
  /** Nothing for letters without ink. */
  glyph(code: number): Glyph | null;
}

@RefClass
export abstract class Font extends Asset {
  /** How far a letter moves the pen, as a share of the font size. */
  abstract advance(code: number, bold: boolean): number;

  /** `outline` is what shows outside the letter; 0 gives the bare letter. */
  abstract face(size: number, outline: number, bold: boolean): Face | null;
}
