import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TimerComponent: TimerComponent;
  }
}

/** Number of the `TimerManager` method that formats the remaining time, such as 1 for `getFormatBySecond1`. */
export type TimeFormat = 1 | 2 | 3;

/** Counts down seconds and calls back at the end. Uses the clock, so time also passes while the node is hidden. */
@RefClass
export class TimerComponent extends BaseComponent {
  timeLabel: Label | null = null;
  /** Time at which the countdown ends, in epoch seconds of the server's clock. */
  private endTime = 0;
  private format: TimeFormat = 1;
  private onEnd: () => void = () => {};

  setLeftTime(seconds: number, onEnd?: () => void, owner?: unknown, format: TimeFormat = 1): void {
    this.endTime = TimerManager.Ins.getServerTime(false) + seconds;
    this.onEnd = () => onEnd?.call(owner);
    this.format = format;
    this.tick();
  }

  showNode(): void {
    this.node.active = true;
  }

  hideNode(): void {
    this.node.active = false;
  }

  override onEnable(): void {
    this.runEvery(1, this.tick);
    this.tick();
  }

  private tick(): void {
    if (this.endTime === 0) return;
    const secondsLeft = Math.max(0, Math.ceil(this.endTime - TimerManager.Ins.getServerTime(false)));
    if (this.timeLabel) this.timeLabel.string = TimerManager.Ins[`getFormatBySecond${this.format}`](secondsLeft);
    if (secondsLeft > 0) return;
    this.endTime = 0;
    this.onEnd();
  }
}
