const CANVAS_SIZE = 512;

/**
 * Width of the transparent border around each letter, in pixels. Without it, neighbouring letters on a texture page
 * would be visible at the edges.
 */
const TRANSPARENT_BORDER = 2;

const EMOJI_PATTERN = /\p{Emoji_Presentation}/u;

/** Pixels of a letter, with premultiplied alpha. `left` and `top` are relative to the pen, y up. */
export interface LetterImage {
  pixels: Uint32Array;
  width: number;
  height: number;
  left: number;
  top: number;
  isColored: boolean;
}

/** Draws single letters in white. */
export class GlyphRasterizer {
  private readonly context: CanvasRenderingContext2D;
  private readonly pixels = new Uint32Array(CANVAS_SIZE * CANVAS_SIZE);

  constructor() {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = CANVAS_SIZE;
    // Keeps the canvas in main memory, where reading pixels is cheap and a lost graphics context can't clear it.
    this.context = canvas.getContext('2d', { willReadFrequently: true })!;
    this.context.lineJoin = 'round';
    this.context.fillStyle = this.context.strokeStyle = '#fff';
  }

  /** Returns null for letters without ink. The image is valid until the next call. */
  draw(letter: string, font: string, outline: number): LetterImage | null {
    const { context } = this;
    // Draws emoji without bold, because Firefox measures bold emoji as empty.
    context.font = EMOJI_PATTERN.test(letter) ? font.replace('bold ', '') : font;
    const metrics = context.measureText(letter);
    if (metrics.actualBoundingBoxRight + metrics.actualBoundingBoxLeft <= 0) return null;
    const margin = Math.ceil(outline) + TRANSPARENT_BORDER;
    const left = Math.ceil(metrics.actualBoundingBoxLeft) + margin;
    const top = Math.ceil(metrics.actualBoundingBoxAscent) + margin;
    const width = Math.min(CANVAS_SIZE, left + Math.ceil(metrics.actualBoundingBoxRight) + margin);
    const height = Math.min(CANVAS_SIZE, top + Math.ceil(metrics.actualBoundingBoxDescent) + margin);
    context.clearRect(0, 0, width, height);
    if (outline > 0) {
      context.lineWidth = outline * 2;
      context.strokeText(letter, left, top);
    }
    context.fillText(letter, left, top);
    const { data } = context.getImageData(0, 0, width, height);
    const isColored = outline === 0 && hasColors(data);
    for (let i = 0; i < width * height; i++) {
      const alpha = data[i * 4 + 3];
      this.pixels[i] = isColored ? premultiply(data, i * 4, alpha) : (alpha * 0x01010101) >>> 0;
    }
    return { pixels: this.pixels, width, height, left: -left, top, isColored };
  }
}

function hasColors(data: Uint8ClampedArray): boolean {
  for (let i = 0; i < data.length; i += 4) {
    if (data[i + 3] > 128 && Math.min(data[i], data[i + 1], data[i + 2]) < 250) return true;
  }
  return false;
}

function premultiply(data: Uint8ClampedArray, offset: number, alpha: number): number {
  const opacity = alpha / 255;
  return (
    ((alpha << 24) |
      ((data[offset + 2] * opacity) << 16) |
      ((data[offset + 1] * opacity) << 8) |
      (data[offset] * opacity)) >>>
    0
  );
}
