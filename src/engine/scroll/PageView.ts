import { RefClass } from '../base/ClassUtils';
import type { ScrollAxis } from './ScrollAxis';
import { ScrollView } from './ScrollView';

/** Raised on the node of a page view, with the page view, when another page becomes the current one. */
export const pageTurning = 'page-turning';

const turnTime = 0.3;
/** Units a second at which a flick turns the page. */
const flick = 400;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    PageView: PageView;
  }
}

/** Shows one page at a time: the children of its content, side by side and each as wide as the view. */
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

  /** Keeps its value when pages leave, until the next turn. */
  get currentPage(): number {
    return this.index;
  }

  /** Beyond the first and the last page it stops at that page. */
  scrollToPage(index: number, seconds = turnTime): void {
    const page = Math.max(0, Math.min(this.pageCount - 1, index));
    this.scrollTo(page * this.node.width, null, seconds);
    if (page === this.index) return;
    this.index = page;
    this.node.emit(pageTurning, this);
  }

  protected override release(): void {
    const speed = this.x.release();
    const near = Math.round(this.x.at / this.node.width) || 0;
    this.scrollToPage(Math.abs(speed) > flick ? this.index + Math.sign(speed) : near);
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
