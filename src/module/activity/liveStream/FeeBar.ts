import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarItemComponent } from '../../common/resource/ResourseBarItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FeeBar: FeeBar;
  }
}

/** Cost that is shown on a button, in red if the player can't pay. */
@RefClass
export class FeeBar extends ResourseBarItemComponent {
  /** Does nothing, because the button around this component handles the taps. */
  override onLoad(): void {}

  protected override formatAmount(amount: number): string {
    const { num = 0 } = this.data ?? {};
    return this.colorAmount(num, amount < num);
  }
}
