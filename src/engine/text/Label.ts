import { RefClass } from '../base/ClassUtils';
import { type Size, TextRenderer, toText } from './TextRenderer';

/**
 * Behaviour if the text and the node differ in size.
 * - 'none': the node takes the size of the text.
 * - 'clamp': letters that don't fit are left out.
 * - 'ellipsis': letters that don't fit are replaced by "…".
 * - 'shrink': the letters get smaller.
 * - 'resize-height': the node takes the height of the lines.
 */
export type Overflow = 'none' | 'clamp' | 'ellipsis' | 'shrink' | 'resize-height';

const MIN_FONT_SIZE = 8;
const MINUS_CODE = 45;
const ZERO_CODE = 48;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Label: Label;
  }
}

@RefClass
export class Label extends TextRenderer {
  /** Null while a number is shown. The number is converted to text only when `string` is read. */
  private text: string | null = '';
  /** Number that is shown; NaN while a text is shown. */
  private shownNumber = Number.NaN;
  private overflowMode: Overflow = 'none';
  private isWrapping = true;

  get string(): string {
    this.text ??= String(this.shownNumber);
    return this.text;
  }
  set string(text: string) {
    if (this.text === text) return;
    this.text = toText(text);
    this.shownNumber = Number.NaN;
    this.reflow();
  }

  get overflow(): Overflow {
    return this.overflowMode;
  }
  set overflow(overflow: Overflow) {
    this.overflowMode = overflow;
    this.reflow();
  }

  /** Whether lines break at the node's width. Has no effect with overflow 'none'. */
  get wrap(): boolean {
    return this.isWrapping;
  }
  set wrap(wrap: boolean) {
    this.isWrapping = wrap;
    this.reflow();
  }

  /** Shows a whole number without creating garbage, so that it can change every frame. */
  showNumber(value: number): void {
    if (value === this.shownNumber) return;
    if (!Number.isSafeInteger(value)) {
      this.string = String(value);
      return;
    }
    const { paragraph, style } = this;
    const size = Math.abs(value);
    let digitValue = 1;
    while (size / digitValue >= 10) digitValue *= 10;
    paragraph.clear();
    if (value < 0) paragraph.addCode(MINUS_CODE, style);
    for (; digitValue >= 1; digitValue /= 10)
      paragraph.addCode(ZERO_CODE + (Math.floor(size / digitValue) % 10), style);
    this.text = null;
    this.shownNumber = value;
    this.reflow();
  }

  protected override measureText(size: Size): void {
    const { node, overflowMode, text, paragraph, fontSize } = this;
    if (text !== null) {
      paragraph.clear();
      paragraph.add(text, this.style);
    }
    if (overflowMode === 'none') {
      this.breakLines(Number.POSITIVE_INFINITY);
      size.width = paragraph.width;
      size.height = paragraph.height;
      return;
    }
    const { width, height } = node;
    const maxLineWidth = this.isWrapping ? width : Number.POSITIVE_INFINITY;
    this.breakLines(maxLineWidth);
    if (overflowMode === 'shrink') {
      for (let reducedSize = fontSize - 1; reducedSize >= MIN_FONT_SIZE; reducedSize--) {
        if (paragraph.width <= width && paragraph.height <= height && !paragraph.hasSplitWord) break;
        this.breakLines(maxLineWidth, reducedSize / fontSize);
      }
    }
    if (overflowMode === 'clamp') paragraph.clip(width, height);
    if (overflowMode === 'ellipsis') paragraph.truncateWithEllipsis(width, height, this.style);
    size.width = width;
    size.height = overflowMode === 'resize-height' ? paragraph.height : height;
  }

  private breakLines(maxLineWidth: number, scale = 1): void {
    this.paragraph.breakLines(maxLineWidth, this.lineHeight, this.fontSize, scale);
  }
}
