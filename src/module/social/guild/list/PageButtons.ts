/*
 * Moves a linked PageView one page back or forth when one of its two buttons is tapped.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { PageView } from '#engine/scroll/PageView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PageButtons: PageButtons;
  }
}

/** Previous and next button of a `PageView`. */
@RefClass
export class PageButtons extends BaseComponent {
  pages: PageView | null = null;
  left: GameButton | null = null;
  right: GameButton | null = null;

  override onEnable(): void {
    this.listen(this.left!, BtnEventType.OnTouchTap, () => this.turnPage(-1));
    this.listen(this.right!, BtnEventType.OnTouchTap, () => this.turnPage(1));
  }

  private turnPage(direction: 1 | -1): void {
    // The target isn't clamped here: from page 0 the left button asks for page -1, so PageView
    // decides what happens at either end.
    this.pages!.scrollToPage(this.pages!.currentPage + direction);
  }
}
