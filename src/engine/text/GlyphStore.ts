/*
 * Draws letters on demand, keeps them on shared texture pages and hands them out through faces,
 * one for each family, size, outline and weight. A face that lacks a letter asks the store, which
 * rasterizes it, finds room on a page and copies the pixels there. If no page has room, the
 * registered users mark the letters they show, the rest are dropped, and a page is added only if
 * that didn't help. A change of screen density destroys all pages, so faces and glyphs fetched
 * before it must be fetched again.
 */
import { EngineEvent, engine } from '../frame/Engine';
import type { Texture } from '../render/pixi';
import type { Face, Glyph } from './Font';
import { GlyphPage } from './GlyphPage';
import { GlyphRasterizer, type LetterImage } from './GlyphRasterizer';
import { cssFont } from './measureLetter';
import type { AllocatedRect } from './ShelfPacker';

/** A text on the screen. Its letters are kept when unused ones are dropped to free space. */
export interface GlyphUser {
  repaint(): void;
  /** Calls `markUsed` for each letter that the text shows. */
  markUsedGlyphs(): void;
}

interface StoredGlyph extends Glyph {
  page: GlyphPage;
  rect: AllocatedRect;
}

/** Maximum size in which letters are drawn, in pixels. Larger letters are stretched. */
const MAX_GLYPH_SIZE = 256;
const MAX_OUTLINE = 48;

/** Number of steps per pixel to which font sizes are rounded. */
const STEPS_PER_PIXEL = 16;

const whitePixels = new Uint32Array(16).fill(0xffffffff);

/** All drawn letters, in the resolution of the screen. */
class GlyphStore {
  readonly users = new Set<GlyphUser>();
  private readonly faces = new Map<string, Map<number, RasterizedFace>>();
  /**
   * Filled while `dropUnused` runs and emptied at its end, so that it doesn't hold on to letters
   * from earlier rounds.
   */
  private readonly usedGlyphs = new Set<Glyph>();
  private pages: GlyphPage[] = [];
  private rasterizer: GlyphRasterizer | null = null;
  private density = 0;
  private storedWhiteGlyph: Glyph | null = null;

  constructor() {
    engine.events.on(EngineEvent.Resize, this.onResize, this);
  }

  /** Textures with all drawn letters, for debugging. */
  get textures(): readonly Texture[] {
    return this.pages.map(({ texture }) => texture);
  }

  getFace(family: string, size: number, outline: number, bold: boolean): Face {
    const { density } = engine.viewport;
    // Size 200 at density 2 would need 400 pixels, so the scale is 0.64 and the face has size 256.
    // The outline shrinks by the same factor, to keep its proportion when the letter is stretched.
    const scale = Math.min(1, MAX_GLYPH_SIZE / (size * density));
    const sizeSteps = Math.max(1, Math.round(size * density * scale * STEPS_PER_PIXEL));
    const outlineSteps = Math.round(Math.min(MAX_OUTLINE, outline * density * scale) * STEPS_PER_PIXEL);
    // Outline steps go from 0 to 768, so a factor of 769 keeps size and outline apart, and the
    // lowest bit is left for bold. Size 40 with outline 1.5 at density 2 gives 1280 and 48 steps,
    // hence (1280 * 769 + 48) * 2 = 1968736, or 1968737 in bold.
    const key = (sizeSteps * (MAX_OUTLINE * STEPS_PER_PIXEL + 1) + outlineSteps) * 2 + (bold ? 1 : 0);
    let faces = this.faces.get(family);
    if (!faces) {
      faces = new Map();
      this.faces.set(family, faces);
    }
    let face = faces.get(key);
    if (!face) {
      face = new RasterizedFace(sizeSteps / STEPS_PER_PIXEL, outlineSteps / STEPS_PER_PIXEL, family, bold);
      faces.set(key, face);
    }
    return face;
  }

  /**
   * Expects the same object that a face returned, since letters are compared by identity.
   */
  markUsed(glyph: Glyph): void {
    this.usedGlyphs.add(glyph);
  }

  /** A white area for underlines, which are drawn together with the letters. */
  get whiteGlyph(): Glyph {
    // Belongs to no face, so `dropUnused` can't free it. Only a change of density discards it.
    this.storedWhiteGlyph ??= this.store({
      pixels: whitePixels,
      width: 4,
      height: 4,
      left: 0,
      top: 0,
      isColored: false,
    });
    return this.storedWhiteGlyph;
  }

  draw(letter: string, font: string, outline: number): StoredGlyph | null {
    this.rasterizer ??= new GlyphRasterizer();
    const image = this.rasterizer.draw(letter, font, outline);
    return image && this.store(image);
  }

  private store({ pixels, width, height, left, top, isColored }: LetterImage): StoredGlyph {
    const [page, rect] = this.allocate(width, height);
    // Copies the pixels at once, because the rasterizer reuses its buffer for the next letter.
    page.write(rect, pixels, width, height);
    return {
      page,
      rect,
      texture: page.texture,
      // Leaves out the outermost pixels, which `GlyphRasterizer` keeps transparent.
      u0: (rect.x + 1) / GlyphPage.size,
      v0: (rect.y + 1) / GlyphPage.size,
      u1: (rect.x + width - 1) / GlyphPage.size,
      v1: (rect.y + height - 1) / GlyphPage.size,
      left: left + 1,
      top: top - 1,
      width: width - 2,
      height: height - 2,
      isColored,
    };
  }

  private allocate(width: number, height: number): [GlyphPage, AllocatedRect] {
    for (let attempt = 0; ; attempt++) {
      for (const page of this.pages) {
        const rect = page.allocate(width, height);
        if (rect) return [page, rect];
      }
      // Tries the existing pages, then the same pages after dropping letters, then a new page. The
      // loop ends because a letter image is at most 512 pixels wide and high, far less than a
      // page.
      if (attempt === 0) this.dropUnused();
      else this.pages.push(new GlyphPage());
    }
  }

  private dropUnused(): void {
    for (const user of this.users) user.markUsedGlyphs();
    for (const faces of this.faces.values()) for (const face of faces.values()) face.dropUnused(this.usedGlyphs);
    this.usedGlyphs.clear();
  }

  /** Drops all drawn letters if the screen's resolution has changed. */
  private onResize(): void {
    const { density } = engine.viewport;
    if (density === this.density) return;
    this.density = density;
    this.faces.clear();
    for (const page of this.pages) page.destroy();
    this.pages = [];
    this.storedWhiteGlyph = null;
    for (const user of this.users) user.repaint();
  }
}

class RasterizedFace implements Face {
  private readonly glyphs = new Map<number, StoredGlyph | null>();
  private readonly cssFontName: string;

  constructor(
    readonly size: number,
    private readonly outline: number,
    family: string,
    bold: boolean,
  ) {
    this.cssFontName = cssFont(size, family, bold);
  }

  glyph(code: number): Glyph | null {
    let glyph = this.glyphs.get(code);
    if (glyph === undefined) {
      glyph = glyphStore.draw(String.fromCodePoint(code), this.cssFontName, this.outline);
      // Stored only after drawing, which may itself drop unused letters from this face. Null is
      // stored too, so that a space isn't measured again on each call.
      this.glyphs.set(code, glyph);
    }
    return glyph;
  }

  dropUnused(usedGlyphs: ReadonlySet<Glyph>): void {
    for (const [code, glyph] of this.glyphs) {
      // Letters without ink take up no room on a page, so dropping them would gain nothing.
      if (!glyph || usedGlyphs.has(glyph)) continue;
      glyph.page.freeRect(glyph.rect);
      this.glyphs.delete(code);
    }
  }
}

export const glyphStore = new GlyphStore();
