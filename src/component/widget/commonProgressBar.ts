import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    commonProgressBar: commonProgressBar;
  }
}

/** A progress bar with a text such as "3/10". */
@RefClass
export class commonProgressBar extends BaseComponent {
  progress: ProgressBar | null = null;
  progressLb: Label | null = null;
  /** Seconds in which the bar moves to a new value. If 0, it changes at once. */
  aniDuration = 0;
  /** Whether the text can show a value above the maximum, such as "12/10". */
  isOverflow = false;
  /** Decimals of the percentage. If −1, the text shows the value and the maximum instead. */
  percentDecimals = -1;

  private maximum = 0;
  private currentValue = 0;
  private progressTween: Tween | null = null;

  get maxValue(): number {
    return this.maximum;
  }

  set maxValue(value: number) {
    this.maximum = Math.max(0, value);
    this.redraw(false);
  }

  get curValue(): number {
    return this.isOverflow ? this.currentValue : Math.min(this.currentValue, this.maximum);
  }

  set curValue(value: number) {
    this.currentValue = Math.max(0, value);
    this.redraw(this.aniDuration > 0);
  }

  /** Sets the value and the maximum without an animation. */
  init(current: number, max: number): void {
    this.maximum = Math.max(0, max);
    this.currentValue = Math.max(0, current);
    this.redraw(false);
  }

  /** Empties the bar, even if the maximum is 0. */
  reset(): void {
    this.curValue = 0;
    this.stopTween();
    if (this.progress) this.progress.progress = 0;
  }

  stopTween(): void {
    this.progressTween?.stop();
    this.progressTween = null;
  }

  override onLoad(): void {
    if (!this.progress) throw new Error('【commonProgressBar.onLoad】未指定 progress');
    this.redraw(false);
  }

  private get ratio(): number {
    return this.maximum > 0 ? Math.min(1, this.currentValue / this.maximum) : 0;
  }

  private redraw(isAnimated: boolean): void {
    const { progress, progressLb, ratio } = this;
    this.stopTween();
    if (progressLb) progressLb.string = this.text;
    if (!progress) return;
    if (isAnimated)
      this.progressTween = tween(progress).to(this.aniDuration, { progress: ratio }, { easing: 'outCubic' }).start();
    else progress.progress = ratio;
  }

  private get text(): string {
    return this.percentDecimals < 0
      ? `${this.curValue}/${this.maximum}`
      : `${(this.ratio * 100).toFixed(this.percentDecimals)}%`;
  }
}
