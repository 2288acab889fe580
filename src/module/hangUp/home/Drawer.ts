import type { Node } from '#engine/scene/Node';
import { ScrollEvent, ScrollView } from '#engine/scroll/ScrollView';
import { columnRoom } from './SideColumn';

interface DrawerParts {
  /** What is folded away. */
  body: Node;
  /** The button that folds it, with an arrow on it. */
  handle: Node;
  /** Shown on that button while the body is folded away; it holds the red dot of what is in there. */
  mark: Node;
}

/** Hub buttons at a side of the screen, which the player can fold away. */
export class Drawer {
  private isPutAway = false;

  constructor(private readonly parts: DrawerParts) {
    parts.body.on(ScrollEvent.Scrolling, this.fade, this);
  }

  toggle(): void {
    this.isPutAway = !this.isPutAway;
  }

  /** `height` is that of all buttons in it, `taken` what already stands above it. One alone isn't worth a handle. */
  update(height: number, count: number, taken = 0): void {
    const { body, handle, mark } = this.parts;
    const canFold = count > 1;
    const isFolded = this.isPutAway && canFold;
    body.active = !isFolded && count > 0;
    handle.active = canFold;
    handle.find('arrow')!.scaleY = isFolded ? -1 : 1;
    mark.active = isFolded;
    const scroller = body.getComponent(ScrollView);
    if (!scroller) return;
    const room = columnRoom() - taken;
    body.height = Math.min(height, room);
    // A scroll view takes every tap on it, also those between the buttons that are meant for the fight.
    scroller.enabled = height > room;
    this.fade();
  }

  /** No button is cut by an end of its column: it fades there. */
  private fade(): void {
    const { body } = this.parts;
    const scroller = body.getComponent(ScrollView);
    if (!scroller?.content) return;
    const above = scroller.getScrollOffset().y;
    for (const column of scroller.content.children) {
      let top = -above;
      for (const button of column.children) {
        const bottom = top + button.height;
        const share = (Math.min(bottom, body.height) - Math.max(top, 0)) / button.height;
        button.opacity = 255 * Math.max(0, share) ** 4;
        top = bottom;
      }
    }
  }
}
