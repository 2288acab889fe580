import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';

/** Base class for components that show one entry. `data` is the entry, and `index` its position in the list. */
@RefClass
export class BaseItemRenderComponent<D = unknown> extends BaseComponent {
  index = 0;
  private entry!: D;
  private isTouchable = false;

  get data(): D {
    return this.entry;
  }

  set data(data: D) {
    this.entry = data;
    this.dataChanged();
  }

  /** Whether a tap calls `onTouch`. */
  get touchEnable(): boolean {
    return this.isTouchable;
  }

  set touchEnable(on: boolean) {
    this.isTouchable = on;
    if (this.enabledInHierarchy) this.updateTouchListener();
  }

  dataChanged(): void {}

  onTouch(): void {}

  protected override attach(): void {
    if (this.isTouchable) this.updateTouchListener();
  }

  private updateTouchListener(): void {
    const button = this.getComponent(GameButton) ?? (this.isTouchable ? this.node.addComponent(GameButton) : null);
    if (!button) return;
    if (this.isTouchable) this.listen(button, BtnEventType.OnTouchTap, this.onTouch);
    else this.unlisten(button, BtnEventType.OnTouchTap, this.onTouch);
  }
}
