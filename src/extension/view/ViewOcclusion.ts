import type { View } from './View';
import type { ViewCache } from './ViewCache';

/** Hides views that are completely covered by an opaque view, and shows them again later. */
export class ViewOcclusion {
  /** Views that this class has hidden. Views that were already hidden aren't included, so they stay hidden. */
  private readonly hiddenViews = new WeakSet<View>();

  constructor(private readonly setVisible: (view: View, visible: boolean) => void) {}

  /** Updates which views are hidden. `records` must be in the order in which the views were opened. */
  update(records: readonly ViewCache[]): void {
    const viewsFromTop = records.filter(({ state }) => state === 'open').reverse();
    viewsFromTop.sort((a, b) => b.layer - a.layer);
    let isCovered = false;
    for (const { view } of viewsFromTop) {
      if (isCovered && view.visible) this.cover(view);
      else if (!isCovered && this.hiddenViews.has(view)) this.reveal(view);
      // An opaque view covers the whole screen only after its opening animation has ended.
      isCovered ||= view.isOpaque && !view.isPlayAnimation;
    }
  }

  reveal(view: View): void {
    this.hiddenViews.delete(view);
    this.setVisible(view, true);
  }

  private cover(view: View): void {
    this.hiddenViews.add(view);
    this.setVisible(view, false);
  }
}
