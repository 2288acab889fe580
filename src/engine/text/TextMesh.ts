import { engine } from '../frame/Engine';
import type { BatchElement } from '../render/BatchElement';
import type { View } from '../render/View';
import type { Face, Glyph } from './Font';
import { GlyphQuads } from './GlyphQuads';
import { glyphStore } from './GlyphStore';
import type { LetterStyle, Paragraph } from './Paragraph';

/**
 * Shadow of a text: a copy of its letters in one colour, moved down by `offset`. If `offset` is 0, there is no shadow.
 */
export interface Shadow {
  /** Colour as 0xRRGGBB. */
  color: number;
  /** 0 to 255 */
  opacity: number;
  offset: number;
}

enum Layer {
  Shadow,
  Outline,
  Fill,
}

const noElements: readonly BatchElement[] = [];
const WHITE = 0xffffffff;

/**
 * Draws a paragraph: first all shadows, then all outlines, then all letters, so that no outline covers a neighbouring
 * letter.
 */
export class TextMesh {
  private readonly quads: GlyphQuads;
  private readonly shownGlyphs: Glyph[] = [];
  private shownCount = 0;
  private elements = noElements;
  // Style of the letters that are being drawn.
  private face: Face | null = null;
  private scale = 1;
  private color = WHITE;
  private outline = 0;

  constructor(view: View) {
    this.quads = new GlyphQuads(view);
  }

  draw(paragraph: Paragraph, shadow: Shadow): readonly BatchElement[] {
    const { quads } = this;
    this.shownCount = 0;
    quads.begin();
    if (shadow.offset !== 0) this.drawLayer(paragraph, Layer.Shadow, shadow);
    quads.nextLayer();
    this.drawLayer(paragraph, Layer.Outline, shadow);
    quads.nextLayer();
    this.drawLayer(paragraph, Layer.Fill, shadow);
    const used = quads.end();
    if (this.elements.length !== used) this.elements = used > 0 ? quads.meshes.slice(0, used) : noElements;
    return this.elements;
  }

  keepGlyphs(): void {
    for (let i = 0; i < this.shownCount; i++) glyphStore.markUsed(this.shownGlyphs[i]);
  }

  private drawLayer(paragraph: Paragraph, layer: Layer, shadow: Shadow): void {
    const { codes, styles, xs, advances, lines } = paragraph;
    const shadowOffset = layer === Layer.Shadow ? shadow.offset : 0;
    let style: LetterStyle | null = null;
    for (let l = 0; l < paragraph.lineCount; l++) {
      const { start, end, baseline } = lines[l];
      const y = snapToPixel(baseline - shadowOffset);
      for (let i = start; i < end; i++) {
        if (styles[i] !== style) {
          style = styles[i];
          this.applyStyle(style, paragraph.scale, layer, shadow);
        }
        if (!this.face) continue;
        const x = snapToPixel(xs[i]);
        if (style.isUnderlined) this.addUnderline(x, snapToPixel(xs[i] + advances[i]), y, style.size);
        const glyph = this.face.glyph(codes[i]);
        if (glyph) this.addLetter(glyph, x, y);
      }
    }
  }

  private applyStyle(style: LetterStyle, scale: number, layer: Layer, shadow: Shadow): void {
    const size = style.size * scale;
    this.outline = layer === Layer.Fill ? 0 : style.outlineWidth * scale;
    const isBlank = style.picture !== null || (layer === Layer.Outline && this.outline === 0);
    this.face = isBlank ? null : style.font.getFace(size, this.outline, style.bold);
    this.scale = this.face ? size / this.face.size : 1;
    if (layer === Layer.Fill) this.color = toAbgr(style.color);
    else if (layer === Layer.Outline) this.color = toAbgr(style.outlineColor);
    else this.color = toAbgr(shadow.color, shadow.opacity);
  }

  private addLetter(glyph: Glyph, x: number, y: number): void {
    const { scale } = this;
    const left = x + glyph.left * scale;
    const top = y + glyph.top * scale;
    const right = left + glyph.width * scale;
    this.shownGlyphs[this.shownCount++] = glyph;
    this.quads.add(glyph, left, top, right, top - glyph.height * scale, glyph.isColored ? WHITE : this.color);
  }

  private addUnderline(left: number, right: number, y: number, size: number): void {
    const { outline } = this;
    const top = y - size * 0.12;
    const bottom = top - size * 0.07;
    this.quads.add(glyphStore.whiteGlyph, left - outline, top + outline, right + outline, bottom - outline, this.color);
  }
}

/** Rounds a position to whole pixels of the screen, which keeps the edges of letters sharp. */
function snapToPixel(position: number): number {
  const { density } = engine.viewport;
  return Math.round(position * density) / density;
}

const toAbgr = (rgb: number, opacity = 255): number =>
  ((opacity << 24) | ((rgb & 255) << 16) | (rgb & 0xff00) | (rgb >>> 16)) >>> 0;
