import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

/** Covers the game for a moment while a fight announces somebody. */
@RefClass
export abstract class BossInterludeView<D> extends BaseView<D> {
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override isPlayDefaultCloseSound = false;
  private ending = 0;

  /** It leaves as windows do. */
  override get movingParts(): readonly Node[] {
    return [this.getElm('content')!];
  }

  /** It comes with a motion of its own. */
  override initRunData(_data: D): void {
    this.useDefaultAnimation = false;
  }

  override perClose(): void {
    this.useDefaultAnimation = true;
  }

  /** Of several ends the last one named holds. */
  protected endAfter(seconds: number): void {
    this.stopTimer(this.ending);
    this.ending = this.later(seconds, this.close);
  }
}
