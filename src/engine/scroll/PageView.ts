import { RefClass } from '../base/ClassUtils';
import type { ScrollAxis } from './ScrollAxis';
import { ScrollView } from './ScrollView';

/** Emitted on the node of a page view when another page becomes the current one, with the page view as argument. */
export const pageTurning = 'page-turning';

const turnTime = 0.3;
/** Minimum speed of a flick that turns the page, in units per second. */
const minFlickSpeed = 400;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    PageView: PageView;
  }
}

/** Shows one page at a time. The pages are the children of its content, side by side and each as wide as the view. */
@RefClass
export class PageView extends ScrollView {
  private index = 0;

  constructor() {
    super();
    this.x.isOn = true;
    this.y.isOn = false;
  }

  get pageCount(): number {
    return this.content?.children.length ?? 0;
  }

  /** Index of the current page. It stays the same when pages are removed, until the next turn. */
  get currentPage(): number {
    return this.index;
  }

  /** Turns to a page. The index is limited to the existing pages. */
  scrollToPage(index: number, seconds = turnTime): void {
    const page = Math.max(0, Math.min(this.pageCount - 1, index));
    this.scrollTo(page * this.node.width, null, seconds);
    if (page === this.index) return;
    this.index = page;
    this.node.emit(pageTurning, this);
  }

  protected override release(): void {
    const speed = this.x.release();
    const nearestPage = Math.round(this.x.at / this.node.width) || 0;
    this.scrollToPage(Math.abs(speed) > minFlickSpeed ? this.index + Math.sign(speed) : nearestPage);
  }

  protected override align(): void {
    this.x.at = this.x.clamp(this.index * this.node.width);
  }

  protected override roll(_axis: ScrollAxis, by: number): boolean {
    const { index } = this;
    if (!this.x.isMoving) this.scrollToPage(index + Math.sign(by));
    return this.x.isMoving;
  }
}
