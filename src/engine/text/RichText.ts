import { assets } from '../assets/AssetStore';
import { retryLater } from '../assets/retryLater';
import { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { type Touch, TouchEvent } from '../input/Touch';
import { type BatchElement, Quad } from '../render/BatchElement';
import { readMarkup } from './markup';
import type { HorizontalAlign, InlinePicture, Link } from './Paragraph';
import { type Size, TextRenderer, toText } from './TextRenderer';

/** Raised on the node when a link is tapped, with the link's name and parameter. */
export const LINK_TAPPED_EVENT = 'link-tapped';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    RichText: RichText;
  }
}

/**
 * Text with tags: `<color=#ff0000>` (with or without "#", closed by `</color>` or `</c>`), `<size=30>`, `<b>`, `<u>`,
 * `<outline color=#000000 width=2>`, `<on click="name" param="text">`, `<img src="path" width=26 height=26/>`, `<br/>`.
 * Texts that players typed must be passed through `escapeMarkup` first.
 */
@RefClass
export class RichText extends TextRenderer {
  protected override horizontal: HorizontalAlign = 'left';
  private text = '';
  private wrapWidth = 0;
  private shrinksToText = false;
  private heldFrames: readonly SpriteFrame[] = [];
  private readonly requestedPaths = new Set<string>();

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    if (this.text === text) return;
    this.text = toText(text);
    this.reflow();
  }

  /** Width at which lines break; 0 for no limit. The node takes this width, unless `isNarrow` is set. */
  get maxWidth(): number {
    return this.wrapWidth;
  }
  set maxWidth(width: number) {
    if (this.wrapWidth === width) return;
    this.wrapWidth = width;
    this.reflow();
  }

  /** Whether the node is only as wide as its longest line, if that is shorter than `maxWidth`. */
  get isNarrow(): boolean {
    return this.shrinksToText;
  }
  set isNarrow(on: boolean) {
    if (this.shrinksToText === on) return;
    this.shrinksToText = on;
    this.reflow();
  }

  /** Returns the link at a point in the node's space. */
  linkAt(x: number, y: number): Link | null {
    const { paragraph } = this;
    this.positionLetters();
    for (let l = 0; l < paragraph.lineCount; l++) {
      const { start, end, top, height } = paragraph.lines[l];
      if (y > top || y < top - height) continue;
      for (let i = start; i < end; i++) {
        const left = paragraph.xs[i];
        if (x >= left && x <= left + paragraph.advances[i]) return paragraph.styles[i].link;
      }
    }
    return null;
  }

  protected override measureText(size: Size): void {
    const { paragraph, wrapWidth } = this;
    paragraph.clear();
    readMarkup(this.text, this.style, paragraph);
    this.assignPictures();
    this.updateTapHandler();
    paragraph.breakLines(wrapWidth > 0 ? wrapWidth : Number.POSITIVE_INFINITY, this.lineHeight, this.fontSize);
    size.width = wrapWidth > 0 && !this.shrinksToText ? wrapWidth : paragraph.width;
    size.height = paragraph.height;
  }

  protected override draw(): readonly BatchElement[] {
    const letters = super.draw();
    return this.heldFrames.length === 0 ? letters : [...letters, ...this.drawPictures()];
  }

  protected override dispose(): void {
    this.holdFrames([]);
  }

  private drawPictures(): Quad[] {
    const { paragraph } = this;
    const quads: Quad[] = [];
    for (let l = 0; l < paragraph.lineCount; l++) {
      const { start, end, top, height } = paragraph.lines[l];
      for (let i = start; i < end; i++) {
        const { picture } = paragraph.styles[i];
        if (!picture?.frame) continue;
        const quad = new Quad(this.node.view, picture.frame.texture);
        positionPicture(quad, picture, picture.frame, paragraph.xs[i], top - height / 2);
        quads.push(quad);
      }
    }
    return quads;
  }

  /** Shows the pictures that are already loaded, and requests the others. */
  private assignPictures(): void {
    const { paragraph } = this;
    const frames: SpriteFrame[] = [];
    for (let i = 0; i < paragraph.letterCount; i++) {
      const { picture } = paragraph.styles[i];
      if (!picture) continue;
      const frame = assets.getPath(picture.path, SpriteFrame);
      if (!frame) {
        this.requestPicture(picture.path);
        continue;
      }
      frames.push(frame);
      picture.frame = frame;
      picture.width ||= frame.width;
      picture.height ||= frame.height;
    }
    // A destroyed text may still be measured, but must not keep pictures loaded.
    if (this.isValid) this.holdFrames(frames);
  }

  /** Keeps these pictures loaded, and releases the previous ones. */
  private holdFrames(frames: readonly SpriteFrame[]): void {
    for (const frame of frames) assets.cache.addRef(frame);
    for (const frame of this.heldFrames) assets.cache.releaseRef(frame);
    this.heldFrames = frames;
  }

  private async requestPicture(path: string): Promise<void> {
    if (this.requestedPaths.has(path)) return;
    this.requestedPaths.add(path);
    try {
      await assets.loadPath(path, SpriteFrame);
      this.retryPicture(path);
    } catch (error) {
      retryLater(error, () => this.retryPicture(path));
      Log.warn(`A text lacks its picture ${path}:`, error instanceof Error ? error.message : error);
    }
  }

  /** Lays the text out again to show the picture. If the text is disabled, that happens when it is enabled. */
  private retryPicture(path: string): void {
    this.requestedPaths.delete(path);
    if (this.isValid) this.reflow();
  }

  /** Handles taps only if the text has links. Otherwise touches pass through it. */
  private updateTapHandler(): void {
    const { node, paragraph } = this;
    let hasLinks = false;
    for (let i = 0; i < paragraph.letterCount; i++) hasLinks ||= paragraph.styles[i].link !== null;
    if (!hasLinks) node.off(TouchEvent.Tap, this.onTap, this);
    else if (node.isValid) node.on(TouchEvent.Tap, this.onTap, this);
  }

  private onTap(touch: Touch): void {
    const { x, y } = this.node.toLocal(touch.x, touch.y);
    const link = this.linkAt(x, y);
    if (link) this.node.emit(LINK_TAPPED_EVENT, link.name, link.param);
  }
}

/** Positions a picture by its left edge and its vertical middle. */
function positionPicture(
  { bounds }: Quad,
  picture: InlinePicture,
  frame: SpriteFrame,
  left: number,
  middle: number,
): void {
  const scaleX = picture.width / frame.width;
  const scaleY = picture.height / frame.height;
  bounds.minX = left + frame.trimX * scaleX;
  bounds.maxX = bounds.minX + frame.trimWidth * scaleX;
  bounds.minY = middle + picture.height / 2 - frame.trimY * scaleY;
  bounds.maxY = bounds.minY - frame.trimHeight * scaleY;
}
