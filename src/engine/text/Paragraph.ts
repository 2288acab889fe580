import type { SpriteFrame } from '../assets/SpriteFrame';
import type { BaseNode } from '../scene/BaseNode';
import type { Font } from './Font';

export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/** A tappable part of a text. */
export interface Link {
  name: string;
  param: string;
}

/** A picture among the letters. */
export interface InlinePicture {
  path: string;
  width: number;
  height: number;
  frame: SpriteFrame | null;
}

/** Style of letters. Neighbouring letters with the same style share one object. Colours are 0xRRGGBB. */
export interface LetterStyle {
  font: Font;
  size: number;
  bold: boolean;
  color: number;
  outlineColor: number;
  outlineWidth: number;
  isUnderlined: boolean;
  link: Link | null;
  picture: InlinePicture | null;
}

export interface Line {
  start: number;
  end: number;
  width: number;
  height: number;
  /** Font size of the line's largest letter. */
  size: number;
  /** Upper edge of the line in the node's space. */
  top: number;
  /** Baseline of the line in the node's space. */
  baseline: number;
}

/** Default line height, relative to the font size. */
const LINE_HEIGHT_RATIO = 1.3;

/**
 * Distance of the baseline below the middle of the line, relative to the font size. It centres Chinese letters
 * vertically.
 */
const BASELINE_RATIO = 0.38;

const NEWLINE_CODE = 10;
const SPACE_CODE = 32;
const ELLIPSIS_CODE = 0x2026;

const codesOf = (letters: string) => new Set([...letters].map((letter) => letter.codePointAt(0)!));
const forbiddenAtLineStart = codesOf('!%),.:;?]}~°·—’”…‰℃、。〉》」』】〕〗〞！％），．：；？］｝～￠\u200d\ufe0f');
const forbiddenAtLineEnd = codesOf('$([{£¥‘“〈《「『【〔〖（［｛￡￥');

/**
 * Letters in lines. The arrays may be longer than `letterCount` and `lineCount`, so that texts can change without
 * garbage.
 */
export class Paragraph {
  readonly codes: number[] = [];
  readonly styles: LetterStyle[] = [];
  /** Left edge of each letter in the node's space. */
  readonly xs: number[] = [];
  readonly advances: number[] = [];
  readonly lines: Line[] = [];
  letterCount = 0;
  lineCount = 0;
  width = 0;
  height = 0;
  /** Factor that reduces all font sizes so that the text fits. */
  scale = 1;
  /** Whether a word or number was wider than its line and had to be cut. */
  hasSplitWord = false;
  private lineHeight = 0;
  private fontSize = 0;

  clear(): void {
    this.letterCount = 0;
  }

  addCode(code: number, style: LetterStyle): void {
    this.codes[this.letterCount] = code;
    this.styles[this.letterCount++] = style;
  }

  add(text: string, style: LetterStyle): void {
    for (let i = 0; i < text.length; i++) {
      const code = text.codePointAt(i)!;
      if (code > 0xffff) i++;
      if (code !== 13) this.addCode(code, style);
    }
  }

  /**
   * Breaks the letters into lines no wider than `maxWidth`. With `lineHeight` 0 the height of a line depends on its
   * letters.
   */
  breakLines(maxWidth: number, lineHeight: number, fontSize: number, scale = 1): void {
    const { codes, styles, advances, letterCount } = this;
    this.scale = scale;
    this.lineHeight = lineHeight * scale;
    this.fontSize = fontSize * scale;
    this.lineCount = this.width = this.height = 0;
    this.hasSplitWord = false;
    let start = 0;
    let width = 0;
    let breakIndex = 0;
    let widthAtBreak = 0;
    for (let i = 0; i < letterCount; i++) {
      const code = codes[i];
      if (code === NEWLINE_CODE) {
        advances[i] = 0;
        this.endLine(start, i, width);
        start = breakIndex = i + 1;
        width = 0;
        continue;
      }
      const { picture, font, bold, size } = styles[i];
      const advance = picture ? picture.width : font.advanceOf(code, bold) * size * scale;
      advances[i] = advance;
      if (i > start && canBreak(codes[i - 1], code)) {
        breakIndex = i;
        widthAtBreak = width;
      }
      while (width + advance > maxWidth + 0.01 && i > start && code !== SPACE_CODE) {
        if (breakIndex === start) {
          breakIndex = i;
          widthAtBreak = width;
          this.hasSplitWord = true;
        }
        this.endLine(start, breakIndex, this.widthWithoutTrailingSpaces(start, breakIndex, widthAtBreak));
        start = breakIndex;
        width -= widthAtBreak;
      }
      width += advance;
    }
    this.endLine(start, letterCount, width);
  }

  /**
   * Positions the lines in the node's rectangle. Lines that are too wide start at the left edge. A text that is too
   * high starts at the top.
   */
  positionLetters(node: BaseNode, horizontal: HorizontalAlign, vertical: VerticalAlign): void {
    const { advances, xs } = this;
    const left = -node.anchorX * node.width;
    let top = (1 - node.anchorY) * node.height;
    top -= Math.max(0, node.height - this.height) * ALIGN_RATIOS[vertical];
    for (let i = 0; i < this.lineCount; i++) {
      const line = this.lines[i];
      line.top = top;
      line.baseline = top - line.height / 2 - line.size * BASELINE_RATIO;
      top -= line.height;
      let x = left + Math.max(0, node.width - line.width) * ALIGN_RATIOS[horizontal];
      for (let k = line.start; k < line.end; k++) {
        xs[k] = x;
        x += advances[k];
      }
    }
  }

  /** Removes lines and letters that lie more than half outside the given size. */
  clip(width: number, height: number): void {
    let top = 0;
    for (let i = 0; i < this.lineCount; i++) {
      const line = this.lines[i];
      if (i > 0 && top + line.height / 2 > height) {
        this.lineCount = i;
        this.height = top;
        return;
      }
      top += line.height;
      while (line.end > line.start && line.width - this.advances[line.end - 1] / 2 > width) {
        line.width -= this.advances[--line.end];
      }
    }
  }

  /**
   * Removes lines and letters that lie more than half outside the given size. If any were removed, the text ends with
   * "…".
   */
  truncateWithEllipsis(width: number, height: number, style: LetterStyle): void {
    const { codes, styles, advances, lines, lineCount } = this;
    const fullEnd = lines[lineCount - 1].end;
    this.clip(width, height);
    const last = lines[this.lineCount - 1];
    if (this.lineCount === lineCount && last.end === fullEnd) return;
    const advance = style.font.advanceOf(ELLIPSIS_CODE, style.bold) * style.size * this.scale;
    while (last.end > last.start && last.width + advance > width) last.width -= advances[--last.end];
    codes[last.end] = ELLIPSIS_CODE;
    styles[last.end] = style;
    advances[last.end++] = advance;
    last.width += advance;
  }

  private widthWithoutTrailingSpaces(start: number, end: number, width: number): number {
    while (end > start && this.codes[end - 1] === SPACE_CODE) width -= this.advances[--end];
    return width;
  }

  private endLine(start: number, end: number, width: number): void {
    const { lineHeight } = this;
    let size = 0;
    let height = lineHeight;
    for (let i = start; i < end; i++) {
      const { picture, size: letterSize } = this.styles[i];
      if (picture) height = Math.max(height, picture.height);
      else size = Math.max(size, letterSize * this.scale);
    }
    size ||= this.fontSize;
    if (lineHeight === 0) height = Math.max(height, Math.round(size * LINE_HEIGHT_RATIO));
    this.lines[this.lineCount] ??= { start, end, width, height, size, top: 0, baseline: 0 };
    const line = this.lines[this.lineCount++];
    line.start = start;
    line.end = end;
    line.width = width;
    line.height = height;
    line.size = size;
    this.width = Math.max(this.width, width);
    this.height += height;
  }
}

const ALIGN_RATIOS = { left: 0, center: 0.5, right: 1, top: 0, bottom: 1 };

function canBreak(before: number, after: number): boolean {
  if (after === SPACE_CODE || forbiddenAtLineStart.has(after)) return false;
  if (before === SPACE_CODE) return true;
  return !forbiddenAtLineEnd.has(before) && (isWide(before) || isWide(after));
}

/**
 * Whether lines may break before and after a letter: true for Chinese letters, full-width signs, emoji and pictures.
 * Latin words and numbers stay whole.
 */
const isWide = (code: number): boolean => code >= 0x2e80;
