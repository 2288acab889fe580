import type { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { type BatchElement, Quad } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import type { PageView } from './PageView';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    PageIndicator: PageIndicator;
  }
}

/** A row of dots, one for each page of a page view. */
@RefClass
export class PageIndicator extends RenderComponent {
  pageView: PageView | null = null;
  /** Picture of a normal dot. */
  dot: SpriteFrame | null = null;
  /** Picture of the dot for the current page. */
  currentDot: SpriteFrame | null = null;
  /** Distance between the centres of neighbouring dots. */
  spacing = 32;
  private page = 0;
  private count = 0;

  override lateUpdate(): void {
    const page = this.pageView?.currentPage ?? 0;
    const count = this.pageView?.pageCount ?? 0;
    if (page === this.page && count === this.count) return;
    this.page = page;
    this.count = count;
    this.repaint();
  }

  protected override draw(): readonly BatchElement[] {
    const { dot, currentDot, count, page } = this;
    const quads: Quad[] = [];
    if (!dot || !currentDot) return quads;
    for (let i = 0; i < count; i++) {
      const frame = i === page ? currentDot : dot;
      const quad = new Quad(this.node.view, frame.texture);
      const middle = (i - (count - 1) / 2) * this.spacing;
      quad.bounds.minX = middle - frame.trimWidth / 2;
      quad.bounds.maxX = middle + frame.trimWidth / 2;
      quad.bounds.minY = frame.trimHeight / 2;
      quad.bounds.maxY = -frame.trimHeight / 2;
      quads.push(quad);
    }
    return quads;
  }
}
