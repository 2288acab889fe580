import { arranger } from '../arrange/arranger';
import type { BatchElement } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import type { Sizer } from '../scene/BaseNode';
import type { Font } from './Font';
import { commonFont } from './fonts';
import { type GlyphUser, glyphs } from './Glyphs';
import { type HorizontalAlign, type LetterStyle, Paragraph, type VerticalAlign } from './Paragraph';
import { TextMesh } from './TextMesh';

export interface Size {
  width: number;
  height: number;
}

/** Converts a value to text. Texts are set from records without a check, so the value may be a number or missing. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value : String(value ?? ''));

/** Base of labels and rich texts: their style, and lines that are broken again only after a change. */
export abstract class TextRenderer extends RenderComponent implements Sizer, GlyphUser {
  /** Style of letters outside of all tags. */
  protected readonly style: LetterStyle = {
    font: commonFont,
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
  private isStale = false;
  private readonly fitted: Size = { width: 0, height: 0 };
  private mesh: TextMesh | null = null;

  get font(): Font | null {
    return this.style.font === commonFont ? null : this.style.font;
  }
  set font(font: Font | null) {
    this.restyle('font', font ?? commonFont);
  }

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(size: number) {
    this.restyle('size', size);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(bold: boolean) {
    this.restyle('bold', bold);
  }

  /** 0xRRGGBB, like all colours. */
  get color(): number {
    return this.style.color;
  }
  set color(color: number) {
    this.restyle('color', color);
  }

  get outlineColor(): number {
    return this.style.outlineColor;
  }
  set outlineColor(color: number) {
    this.restyle('outlineColor', color);
  }

  /** Width of the outline outside the letters. */
  get outlineWidth(): number {
    return this.style.outlineWidth;
  }
  set outlineWidth(width: number) {
    this.restyle('outlineWidth', width);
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
    const { node, fitted } = this;
    node.sizer = null;
    if (!this.isStale) return;
    this.fit(fitted);
    this.isStale = false;
    node.setSize(fitted.width, fitted.height);
  }

  override repaint(): void {
    const { node, fitted } = this;
    // The node has changed its size, so lines that depend on it have to be broken again.
    if (!this.isStale && (node.width !== fitted.width || node.height !== fitted.height)) this.reflow();
    else super.repaint();
  }

  keepGlyphs(): void {
    this.mesh?.keepGlyphs();
  }

  /** Breaks the lines, and writes the size that the node must take into `size`. */
  protected abstract fit(size: Size): void;

  /** Call this after a change of the letters, their style or the available space. */
  protected reflow(): void {
    this.node.sizer = this;
    if (!this.isStale && this.enabledInHierarchy) arranger.measure(this);
    this.isStale = true;
    super.repaint();
  }

  /** Updates the position of every letter. */
  protected layOut(): void {
    this.measure();
    this.paragraph.arrange(this.node, this.horizontal, this.vertical);
  }

  protected override draw(): readonly BatchElement[] {
    this.layOut();
    this.mesh ??= new TextMesh(this.node.view);
    return this.mesh.draw(this.paragraph, this.shadow);
  }

  protected override attach(): void {
    super.attach();
    glyphs.users.add(this);
    this.isStale = false;
    this.reflow();
  }

  protected override detach(): void {
    super.detach();
    glyphs.users.delete(this);
  }

  private restyle<K extends keyof LetterStyle>(name: K, value: LetterStyle[K]): void {
    if (this.style[name] === value) return;
    this.style[name] = value;
    this.reflow();
  }
}
