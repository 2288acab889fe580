import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DelayDoWhileComponent: DelayDoWhileComponent;
  }
}

/**
 * Repeats an action such as opening boxes. Each time the reward view has closed, the action runs again after a delay.
 */
@RefClass
export class DelayDoWhileComponent extends BaseComponent {
  private timer = 0;
  private scheduleNextRun: () => void = () => {};

  /** Runs the action at once, then after each reward. Ends when `condition` returns false or the node is disabled. */
  doWhile(delay: number, action: () => void, condition: () => boolean): void {
    this.stopRepeating();
    this.scheduleNextRun = () => {
      this.timer = this.runLater(delay, run);
    };
    const run = () => {
      if (condition()) action();
      else this.stopRepeating();
    };
    run();
  }

  stopRepeating(): void {
    this.stopTimer(this.timer);
    this.scheduleNextRun = () => {};
  }

  override onEnable(): void {
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, () => this.scheduleNextRun());
  }

  override onDisable(): void {
    this.stopRepeating();
  }
}
