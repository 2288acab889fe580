import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonFightCapComponent: CommonFightCapComponent;
  }
}

/** Shows a fight capacity and counts up or down to a new value. */
@RefClass
export class CommonFightCapComponent extends BaseComponent {
  fightCapLabel: Label | null = null;
  private displayedValue = 0;
  private countTween: Tween | null = null;

  /** Number that is displayed now. Animated while it counts. */
  get current(): number {
    return this.displayedValue;
  }

  set current(value: number) {
    this.displayedValue = value;
    if (this.fightCapLabel) this.fightCapLabel.string = NumberFormatUtils.formatNumStyle1(Math.round(value));
  }

  /** Counts from the displayed value to a new one. The first value is shown at once. */
  set data(fightCap: number) {
    this.countTween?.stop();
    this.countTween = null;
    if (this.displayedValue === 0) this.current = fightCap;
    else
      this.countTween = tween<CommonFightCapComponent>(this)
        .to(0.5, { current: fightCap }, { easing: 'outCubic' })
        .start();
  }
}
