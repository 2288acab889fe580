/*
 * Shows one prize beside a track and marks it when it is drawn. Setting `data` passes the prize on
 * to the item and clears the mark, `chooseFunc` sets it, and `hideCurChoose` takes it away.
 * Enabling and disabling also clear it, so a reopened view starts without marks.
 */
import type { BaseItem } from '#component/item/BaseItem';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LuckyTableItemComp: LuckyTableItemComp;
  }
}

interface PrizeSlot {
  readonly info: EntityRecord;
  /** Number of the place; the first one is 1. */
  readonly index: number;
}

const HIGHLIGHT_EFFECT = 'ui_fcdc_02';

/** One of the prizes around a track. */
@RefClass
export class LuckyTableItemComp extends BaseComponent {
  item: BaseItem | null = null;
  showSpine: GameSpine | null = null;
  chooseFrame: GameSprite | null = null;
  private slot: PrizeSlot | null = null;

  get data(): PrizeSlot | null {
    return this.slot;
  }

  set data(slot: PrizeSlot | null) {
    this.slot = slot;
    // Cleared before the new prize is shown, so the mark of the previous prize does not pass to
    // it.
    this.hideCurChoose();
    if (this.item) this.item.data = slot?.info ?? null;
  }

  override onEnable(): void {
    this.hideCurChoose();
  }

  override onDisable(): void {
    this.hideCurChoose();
  }

  /** Highlights a drawn prize. The frame stays until the next run. */
  chooseFunc(): void {
    const { showSpine, chooseFrame } = this;
    if (!showSpine || !chooseFrame) return;
    showSpine.node.active = true;
    showSpine.node.scale = 0.95;
    chooseFrame.node.active = true;
    // Only the effect ends here. The frame and the larger scale stay until `hideCurChoose`.
    showSpine.setCompleteListener(() => this.hideSpine());
    showSpine.play(HIGHLIGHT_EFFECT, false, true);
    // Jumps to 1.2 and settles at 1.08, so a drawn prize stays slightly larger than the others.
    tween(this.node).to(0.1, { scale: 1.2 }, { easing: 'outQuad' }).to(0.2, { scale: 1.08 }).start();
  }

  hideCurChoose(): void {
    this.hideSpine();
    if (this.chooseFrame) this.chooseFrame.node.active = false;
    this.node.scale = 1;
  }

  private hideSpine(): void {
    if (this.showSpine) this.showSpine.node.active = false;
  }
}
