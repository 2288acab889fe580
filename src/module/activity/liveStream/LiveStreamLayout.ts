import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollEvent, ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveStreamLayout: LiveStreamLayout;
  }
}

/** Seconds from one automatic scroll to the next, and duration of each scroll. */
const [STEP_INTERVAL, STEP_TIME] = [2, 0.5];
/** Number of times that the row repeats its entries, so that the player can scroll beyond both ends. */
const REPETITIONS = 3;

/** Row that scrolls endlessly, entry by entry. The list on the same node creates items for visible entries only. */
@RefClass
export class LiveStreamLayout extends BaseComponent {
  static override readonly requires = [ScrollerListComponent, ScrollView];

  private list!: ScrollerListComponent;
  private scrollView!: ScrollView;
  /** Distance between two entries. */
  private entryDistance = 0;
  /** Length of all entries together, or 0 if all of them fit side by side. */
  private totalLength = 0;
  private isDragged = false;

  set dataProvider(entries: readonly unknown[]) {
    const { list, scrollView } = this;
    list.dataProvider = [...entries];
    const [first, second] = [0, 1].map((index) => list.getItemPosition(index)?.x ?? 0);
    this.entryDistance = second - first;
    this.totalLength = this.entryDistance * entries.length;
    if (this.totalLength < scrollView.node.width + this.entryDistance) this.totalLength = 0;
    else list.dataProvider = Array.from({ length: REPETITIONS }, () => entries).flat();
    this.resetScrollView();
  }

  resetScrollView(): void {
    this.isDragged = false;
    this.scrollView.scrollToOffset(0, 0);
  }

  override onLoad(): void {
    this.list = this.getComponent(ScrollerListComponent)!;
    this.scrollView = this.getComponent(ScrollView)!;
  }

  override onEnable(): void {
    this.listen(this.node, ScrollEvent.Begin, () => this.setDragged(true));
    this.listen(this.node, ScrollEvent.End, () => this.setDragged(false));
    this.listen(this.node, ScrollEvent.Scrolling, this.wrapScroll);
    this.runEvery(STEP_INTERVAL, this.scrollToNext);
  }

  private setDragged(on: boolean): void {
    this.isDragged = on;
  }

  private wrapScroll(): void {
    const { totalLength, scrollView } = this;
    const { x } = scrollView.getScrollOffset();
    if (totalLength === 0) return;
    if (-x <= 0) scrollView.shift(totalLength, 0);
    else if (-x > totalLength) scrollView.shift(-totalLength, 0);
  }

  private scrollToNext(): void {
    const { totalLength, entryDistance, scrollView } = this;
    if (totalLength === 0 || this.isDragged) return;
    const passedEntries = Math.floor(-scrollView.getScrollOffset().x / entryDistance + 0.5);
    scrollView.scrollToOffset((passedEntries + 1) * entryDistance, 0, STEP_TIME);
  }
}
