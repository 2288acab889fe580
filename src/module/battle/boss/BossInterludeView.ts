import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

/** Covers the game for a moment to announce an enemy. */
@RefClass
export abstract class BossInterludeView<D> extends BaseView<D> {
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override isPlayDefaultCloseSound = false;
  private closeTimer = 0;

  /** The part that the default closing animation moves. */
  override get animatedNodes(): readonly Node[] {
    return [this.node('content')];
  }

  /** Turns off the default opening animation, as subclasses have their own. */
  override initRunData(_data: D): void {
    this.useDefaultAnimation = false;
  }

  override perClose(): void {
    this.useDefaultAnimation = true;
  }

  /** Closes the view after `seconds`. A later call replaces the earlier one. */
  protected closeAfter(seconds: number): void {
    this.stopTimer(this.closeTimer);
    this.closeTimer = this.runLater(seconds, this.close);
  }
}
