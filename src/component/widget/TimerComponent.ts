import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TimerComponent: TimerComponent;
  }
}

/** How the time left is written, as `TimerManager` numbers its formats. */
export type TimeFormat = 1 | 2 | 3;

/** Counts seconds down and calls back at the end. It goes by the clock, so time passes while nobody looks. */
@RefClass
export class TimerComponent extends BaseComponent {
  timeLabel: Label | null = null;
  /** In server time; 0 while nothing is counted. */
  private end = 0;
  private format: TimeFormat = 1;
  private onEnd: () => void = () => {};

  setLeftTime(seconds: number, onEnd?: () => void, owner?: unknown, format: TimeFormat = 1): void {
    this.end = TimerManager.Ins.getServerTime(false) + seconds;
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
    this.every(1, this.tick);
    this.tick();
  }

  private tick(): void {
    if (this.end === 0) return;
    const left = Math.max(0, Math.ceil(this.end - TimerManager.Ins.getServerTime(false)));
    if (this.timeLabel) this.timeLabel.string = TimerManager.Ins[`getFormatBySecond${this.format}`](left);
    if (left > 0) return;
    this.end = 0;
    this.onEnd();
  }
}
