import type { SpriteFrame } from '../assets/SpriteFrame';
import { type Face, Font, type Glyph } from './Font';

/**
 * Font whose letters are all drawn on one picture. The letters take the colour of the text, but can't have an outline.
 */
export class BitmapFont extends Font implements Face {
  readonly size: number;
  private readonly glyphs = new Map<number, Glyph>();
  private readonly advances = new Map<number, number>();

  /** `table` has the usual text format of bitmap fonts: each line is a word, followed by `name=value` pairs. */
  constructor(table: string, picture: SpriteFrame) {
    super();
    const lines = table.split('\n').map(readLine);
    const commonLine = lines.find((line) => line.word === 'common');
    this.size = Math.abs(lines.find((line) => line.word === 'info')?.size ?? 0) || commonLine?.lineHeight || 1;
    const baseline = commonLine?.base ?? this.size;
    for (const { word, id, x, y, width, height, xoffset, yoffset, xadvance } of lines) {
      if (word !== 'char') continue;
      this.advances.set(id, xadvance / this.size);
      if (!(width > 0 && height > 0)) continue;
      this.glyphs.set(id, {
        texture: picture.texture,
        ...getTextureCoordinates(picture, x, y, width, height),
        left: xoffset,
        top: baseline - yoffset,
        width,
        height,
        isColored: false,
      });
    }
  }

  override advanceOf(code: number): number {
    return this.advances.get(code) ?? 0;
  }

  override getFace(_size: number, outline: number): Face | null {
    return outline > 0 ? null : this;
  }

  glyph(code: number): Glyph | null {
    return this.glyphs.get(code) ?? null;
  }
}

type FontTableLine = { word: string } & Record<string, number>;

function readLine(line: string): FontTableLine {
  const values = [...line.matchAll(/(\w+)=(-?\d+)/g)].map(([, name, value]) => [name, Number(value)]);
  return { ...Object.fromEntries(values), word: line.trimStart().split(/\s/, 1)[0] };
}

function getTextureCoordinates(picture: SpriteFrame, x: number, y: number, width: number, height: number) {
  const { x0, y0, x2, y2 } = picture.texture.uvs;
  // Converts a position in the font's table to a texture coordinate. The table refers to the picture before its
  // transparent edges were cut off.
  const u = (position: number) => x0 + ((x2 - x0) * (position - picture.trimX)) / picture.trimWidth;
  const v = (position: number) => y0 + ((y2 - y0) * (position - picture.trimY)) / picture.trimHeight;
  return { u0: u(x), v0: v(y), u1: u(x + width), v1: v(y + height) };
}
