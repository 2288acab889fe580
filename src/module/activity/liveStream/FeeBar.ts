import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarItemComponent } from '../../common/resource/ResourseBarItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FeeBar: FeeBar;
  }
}

/** What a tap on the button around it costs; it is red as long as the player has less. */
@RefClass
export class FeeBar extends ResourseBarItemComponent {
  /** The tap is the button's. */
  override onLoad(): void {}

  protected override textFor(amount: number): string {
    const { num = 0 } = this.data ?? {};
    return this.colored(num, amount < num);
  }
}
