import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DelayDoWhileComponent: DelayDoWhileComponent;
  }
}

/** Does something again and again, such as opening boxes: each time the reward view has closed, after a delay. */
@RefClass
export class DelayDoWhileComponent extends BaseComponent {
  private next = 0;
  private goOn: () => void = () => {};

  /** Begins at once, and ends when the condition no longer holds or the node is switched off. */
  doWhile(delay: number, action: () => void, condition: () => boolean): void {
    this.end();
    this.goOn = () => {
      this.next = this.later(delay, run);
    };
    const run = () => {
      if (condition()) action();
      else this.end();
    };
    run();
  }

  end(): void {
    this.stopTimer(this.next);
    this.goOn = () => {};
  }

  override onEnable(): void {
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, () => this.goOn());
  }

  override onDisable(): void {
    this.end();
  }
}
