import type { View } from './View';
import type { ViewCache } from './ViewCache';

/** Hides views that are completely covered by an opaque view, and shows them again later. */
export class ViewOcclusion {
  /** Views that this class has hidden. Views that were already hidden aren't included, so they stay hidden. */
  private readonly covered = new WeakSet<View>();

  constructor(private readonly setVisible: (view: View, visible: boolean) => void) {}

  /** Updates which views are hidden. `records` must be in the order in which the views were opened. */
  update(records: readonly ViewCache[]): void {
    const fromTop = records.filter(({ state }) => state === 'open').reverse();
    fromTop.sort((a, b) => b.layer - a.layer);
    let isCovered = false;
    for (const { view } of fromTop) {
      if (isCovered && view.visible) this.cover(view);
      else if (!isCovered && this.covered.has(view)) this.reveal(view);
      // An opaque view covers the whole screen only after its opening animation has ended.
      isCovered ||= view.isOpaque && !view.isPlayAnimation;
    }
  }

  reveal(view: View): void {
    this.covered.delete(view);
    this.setVisible(view, true);
  }

  private cover(view: View): void {
    this.covered.add(view);
    this.setVisible(view, false);
  }
}
