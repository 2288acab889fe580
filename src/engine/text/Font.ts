import { Asset } from '../assets/Asset';
import { RefClass } from '../base/ClassUtils';
import type { Texture } from '../render/pixi';

/**
 * A drawn letter. Its position is relative to the pen on the baseline, with y up. All lengths are in pixels at the
 * face's font size.
 */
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
  /** Whether the letter has its own colours, like an emoji, and ignores the text's colour. */
  isColored: boolean;
}

/** The letters of a font in one size, weight and outline width. */
export interface Face {
  /** Font size in pixels. */
  readonly size: number;
  /** Returns null for letters without ink, such as spaces. */
  glyph(code: number): Glyph | null;
}

@RefClass
export abstract class Font extends Asset {
  /** Width that a letter takes up in its line, relative to the font size. */
  abstract advanceOf(code: number, bold: boolean): number;

  /**
   * Returns the letters of the font in one size and weight. `outline` is the width of the outline outside each letter;
   * 0 means no outline.
   */
  abstract getFace(size: number, outline: number, bold: boolean): Face | null;
}
