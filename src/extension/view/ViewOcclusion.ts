import type { View } from './View';
import type { ViewCache } from './ViewCache';

/** Takes views out of sight while an opaque one lies above them, and brings them back. */
export class ViewOcclusion {
  /** Only those that were visible before: a view that hid itself stays hidden. */
  private readonly covered = new WeakSet<View>();

  constructor(private readonly show: (view: View, visible: boolean) => void) {}

  /** The records stand in the order in which their views opened. */
  update(records: readonly ViewCache[]): void {
    const fromTop = records.filter(({ state }) => state === 'open').reverse();
    fromTop.sort((a, b) => b.layer - a.layer);
    let isCovered = false;
    for (const { view } of fromTop) {
      if (isCovered && view.visible) this.cover(view);
      else if (!isCovered && this.covered.has(view)) this.reveal(view);
      // One that still moves in lets the others be seen around it.
      isCovered ||= view.isOpaque && !view.isPlayAnimation;
    }
  }

  reveal(view: View): void {
    this.covered.delete(view);
    this.show(view, true);
  }

  private cover(view: View): void {
    this.covered.add(view);
    this.show(view, false);
  }
}
