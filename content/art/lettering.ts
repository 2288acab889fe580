import { at, gradient, INK, path, stroke } from './core';
// Outlines cut from Noto Sans CJK SC Bold, © Adobe, SIL Open Font License 1.1.
import glyphs from './glyphs.json';

const GLYPHS: Record<string, string> = glyphs;

interface Glyph {
  /** Width of the letter, as a ratio of the font size. */
  width: number;
  /** SVG path for font size 1000. */
  outline: string;
}

/** Letters that some text needs but that have no outline. The build lists them all, and continues without them. */
export const missingLetters = new Set<string>();

function glyphOf(char: string): Glyph {
  const glyph = GLYPHS[char] ?? '1000 ';
  if (!GLYPHS[char]) missingLetters.add(char);
  const end = glyph.indexOf(' ');
  return { width: Number(glyph.slice(0, end)) / 1000, outline: glyph.slice(end + 1) };
}

interface PlacedGlyph extends Glyph {
  /** Horizontal distance from the middle of the word to the middle of the letter, as a ratio of the font size. */
  middle: number;
}

function placeLetters(text: string, gap: number): PlacedGlyph[] {
  const letters = [...text].map(glyphOf);
  let x = -(letters.reduce((sum, { width }) => sum + width, 0) + gap * (letters.length - 1)) / 2;
  return letters.map((glyph) => {
    const middle = x + glyph.width / 2;
    x += glyph.width + gap;
    return { ...glyph, middle };
  });
}

/** Short text with an outline around its letters. Origin: the centre. */
export function label(text: string, size: number, color: string, outline = INK, width = size * 0.13, gap = 0.02) {
  const letters = placeLetters(text, gap);
  const draw = (fill: string, line: number) =>
    letters
      .map(({ outline: d, width: w, middle }) => {
        const shape = path(d, fill, line ? stroke(fill, (line * 2000) / size) : undefined);
        return at((middle - w / 2) * size, size * 0.36, shape, size / 1000);
      })
      .join('');
  return draw(outline, width) + draw(color, 0);
}

interface WordColors {
  face: readonly [string, string];
  shadow: string;
  surround: string;
  rim: string;
}

const GOLDEN_WORD_COLORS: WordColors = {
  face: ['#FFFBD0', '#FFC52B'],
  shadow: '#8E1B12',
  surround: '#D8392A',
  rim: '#FFE7A0',
};
export const SILVER_WORD_COLORS: WordColors = {
  face: ['#FFFFFF', '#B9C4DC'],
  shadow: '#2C3350',
  surround: '#5B678F',
  rim: '#DDE5F5',
};

/** Layers of a large word, from the dark outline to the face of the letters. */
export function wordLayers(text: string, size: number, colors = GOLDEN_WORD_COLORS, tilt = 4, gap = 0.04): string[] {
  const letters = placeLetters(text, gap);
  const drawLayer = (fill: string, line: number, color: string, offsetY = 0, isSolid = false) =>
    letters
      .map(({ outline, width, middle }, i) => {
        // Outlines that are drawn separately. If `isSolid` is true, each contour of the letter is one of them, so that
        // holes in the letter are filled.
        const outlines = isSolid ? outline.split(/(?=M)/) : [outline];
        const shape = outlines.map((d) => path(d, fill, line ? stroke(color, line * 1000) : undefined)).join('');
        const tilted = at(-width * 500, 360 + offsetY * 1000, shape);
        const up = i % 2 ? 1 : -1;
        return at(middle * size, up * size * 0.03, tilted, size / 1000, up * tilt);
      })
      .join('');
  return [
    drawLayer(INK, 0.43, INK, 0.03),
    drawLayer(colors.rim, 0.32, colors.rim),
    drawLayer(colors.surround, 0.235, colors.surround, 0, true),
    drawLayer(colors.shadow, 0.1, colors.shadow, 0.035),
    drawLayer(
      gradient([
        [0.1, colors.face[0]],
        [0.9, colors.face[1]],
      ]),
      0,
      '',
    ),
  ];
}

/**
 * Large word with a golden face, surrounded by red, cream and a dark outline. Its letters tilt alternately. Origin: the
 * centre.
 */
export const bigWord = (...word: Parameters<typeof wordLayers>): string => wordLayers(...word).join('');
