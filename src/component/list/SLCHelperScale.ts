import { RefClass } from '#engine/base/ClassUtils';
import type { ScrollerListComponent } from './ScrollerListComponent';
import { SLCHelperBase } from './SLCHelperBase';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SLCHelperScale: SLCHelperScale;
  }
}

/**
 * Enlarges the item in the middle of a list's visible area. Other items become smaller with their distance from the
 * middle.
 */
@RefClass
export class SLCHelperScale extends SLCHelperBase {
  maxScale = 1.2;

  adjust({ scrollerView, shownItems }: ScrollerListComponent): void {
    if (!scrollerView) return;
    const view = scrollerView.node;
    const middle = view.toWorld((0.5 - view.anchorX) * view.width, (0.5 - view.anchorY) * view.height);
    for (const item of shownItems) {
      const localMiddle = item.parent!.toLocal(middle.x, middle.y);
      const distance = scrollerView.horizontal
        ? Math.abs(item.x - localMiddle.x) / item.width
        : Math.abs(item.y - localMiddle.y) / item.height;
      item.scale = 1 + (this.maxScale - 1) * Math.max(0, 1 - distance);
    }
  }
}
