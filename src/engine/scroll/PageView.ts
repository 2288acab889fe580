import { RefClass } from '../base/ClassUtils';
import type { ScrollAxis } from './ScrollAxis';
import { ScrollView } from './ScrollView';

/** Emitted on the node of a page view when another page becomes the current one, with the page view as argument. */
export const PAGE_CHANGED_EVENT = 'page-turning';

const TURN_TIME = 0.3;
/** Minimum speed of a flick that turns the page, in design pixels per second. */
const MIN_FLICK_SPEED = 400;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    PageView: PageView;
  }
}

/** Shows one page at a time. The pages are the children of its content, side by side and each as wide as the view. */
@RefClass
export class PageView extends ScrollView {
  private pageIndex = 0;

  constructor() {
    super();
    this.horizontalAxis.isEnabled = true;
    this.verticalAxis.isEnabled = false;
  }

  get pageCount(): number {
    return this.content?.children.length ?? 0;
  }

  /** Index of the current page. When pages are removed, the index stays the same until the player turns the page. */
  get currentPage(): number {
    return this.pageIndex;
  }

  /** Turns to a page. The index is limited to the existing pages. */
  scrollToPage(index: number, seconds = TURN_TIME): void {
    const page = Math.max(0, Math.min(this.pageCount - 1, index));
    this.scrollTo(page * this.node.width, null, seconds);
    if (page === this.pageIndex) return;
    this.pageIndex = page;
    this.node.emit(PAGE_CHANGED_EVENT, this);
  }

  protected override onFingerLifted(): void {
    const speed = this.horizontalAxis.endDrag();
    const nearestPage = Math.round(this.horizontalAxis.position / this.node.width) || 0;
    this.scrollToPage(Math.abs(speed) > MIN_FLICK_SPEED ? this.pageIndex + Math.sign(speed) : nearestPage);
  }

  protected override alignContent(): void {
    this.horizontalAxis.position = this.horizontalAxis.clamp(this.pageIndex * this.node.width);
  }

  protected override scrollByWheel(_axis: ScrollAxis, by: number): boolean {
    const { pageIndex } = this;
    if (!this.horizontalAxis.isMoving) this.scrollToPage(pageIndex + Math.sign(by));
    return this.horizontalAxis.isMoving;
  }
}
