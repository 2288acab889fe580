import { arranger } from '../arrange/arranger';
import type { BatchElement } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import type { Sizer } from '../scene/BaseNode';
import type { Font } from './Font';
import { defaultFont } from './fonts';
import { type GlyphUser, glyphStore } from './GlyphStore';
import { type HorizontalAlign, type LetterStyle, Paragraph, type VerticalAlign } from './Paragraph';
import { TextMesh } from './TextMesh';

export interface Size {
  width: number;
  height: number;
}

/**
 * Converts a value to text. Labels are often set from data that isn't checked, so the value can be a number or missing.
 */
export const toText = (value: unknown): string => (typeof value === 'string' ? value : String(value ?? ''));

/** Base class of labels and rich texts. It stores their style, and breaks their lines again only after a change. */
export abstract class TextRenderer extends RenderComponent implements Sizer, GlyphUser {
  /** Style of letters outside of all tags. */
  protected readonly style: LetterStyle = {
    font: defaultFont,
    size: 24,
    bold: true,
    color: 0xffffff,
    outlineColor: 0,
    outlineWidth: 0,
    isUnderlined: false,
    link: null,
    picture: null,
  };
  protected readonly paragraph = new Paragraph();
  protected horizontal: HorizontalAlign = 'center';
  private readonly shadow = { color: 0, opacity: 64, offset: 0 };
  private vertical: VerticalAlign = 'center';
  private fixedLineHeight = 0;
  private needsReflow = false;
  private readonly measuredSize: Size = { width: 0, height: 0 };
  private mesh: TextMesh | null = null;

  get font(): Font | null {
    return this.style.font === defaultFont ? null : this.style.font;
  }
  set font(font: Font | null) {
    this.setStyle('font', font ?? defaultFont);
  }

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(size: number) {
    this.setStyle('size', size);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(bold: boolean) {
    this.setStyle('bold', bold);
  }

  /** Text colour as 0xRRGGBB. */
  get color(): number {
    return this.style.color;
  }
  set color(color: number) {
    this.setStyle('color', color);
  }

  get outlineColor(): number {
    return this.style.outlineColor;
  }
  set outlineColor(color: number) {
    this.setStyle('outlineColor', color);
  }

  /** Width of the outline outside the letters. */
  get outlineWidth(): number {
    return this.style.outlineWidth;
  }
  set outlineWidth(width: number) {
    this.setStyle('outlineWidth', width);
  }

  get shadowColor(): number {
    return this.shadow.color;
  }
  set shadowColor(color: number) {
    this.shadow.color = color;
    this.repaint();
  }

  /** 0 to 255 */
  get shadowOpacity(): number {
    return this.shadow.opacity;
  }
  set shadowOpacity(opacity: number) {
    this.shadow.opacity = opacity;
    this.repaint();
  }

  /** Distance of the shadow below the letters; 0 for no shadow. */
  get shadowOffset(): number {
    return this.shadow.offset;
  }
  set shadowOffset(offset: number) {
    this.shadow.offset = offset;
    this.repaint();
  }

  /** Height of a line; 0 derives it from the font size. */
  get lineHeight(): number {
    return this.fixedLineHeight;
  }
  set lineHeight(height: number) {
    if (this.fixedLineHeight === height) return;
    this.fixedLineHeight = height;
    this.reflow();
  }

  get horizontalAlign(): HorizontalAlign {
    return this.horizontal;
  }
  set horizontalAlign(align: HorizontalAlign) {
    this.horizontal = align;
    this.repaint();
  }

  get verticalAlign(): VerticalAlign {
    return this.vertical;
  }
  set verticalAlign(align: VerticalAlign) {
    this.vertical = align;
    this.repaint();
  }

  measure(): void {
    const { node, measuredSize } = this;
    node.sizer = null;
    if (!this.needsReflow) return;
    this.measureText(measuredSize);
    this.needsReflow = false;
    node.setSize(measuredSize.width, measuredSize.height);
  }

  override repaint(): void {
    const { node, measuredSize } = this;
    // The node has changed its size, so lines that depend on it have to be broken again.
    if (!this.needsReflow && (node.width !== measuredSize.width || node.height !== measuredSize.height)) this.reflow();
    else super.repaint();
  }

  markUsedGlyphs(): void {
    this.mesh?.keepGlyphs();
  }

  /** Breaks the text into lines, and writes the required size of the node to `size`. */
  protected abstract measureText(size: Size): void;

  /** Requests new line breaks. Must be called after a change of the letters, their style or the available space. */
  protected reflow(): void {
    this.node.sizer = this;
    if (!this.needsReflow && this.enabledInHierarchy) arranger.requestMeasure(this);
    this.needsReflow = true;
    super.repaint();
  }

  /** Updates the position of every letter. */
  protected positionLetters(): void {
    this.measure();
    this.paragraph.positionLetters(this.node, this.horizontal, this.vertical);
  }

  protected override draw(): readonly BatchElement[] {
    this.positionLetters();
    this.mesh ??= new TextMesh(this.node.view);
    return this.mesh.draw(this.paragraph, this.shadow);
  }

  protected override attach(): void {
    super.attach();
    glyphStore.users.add(this);
    this.needsReflow = false;
    this.reflow();
  }

  protected override detach(): void {
    super.detach();
    glyphStore.users.delete(this);
  }

  private setStyle<K extends keyof LetterStyle>(name: K, value: LetterStyle[K]): void {
    if (this.style[name] === value) return;
    this.style[name] = value;
    this.reflow();
  }
}
