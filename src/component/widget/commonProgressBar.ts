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
  /** Whether the text may show more than the maximum. */
  isOverflow = false;
  /** Decimals of the percentage. If −1, the text shows the value and the maximum instead. */
  percentDecimals = -1;

  private most = 0;
  private now = 0;
  private motion: Tween | null = null;

  get maxValue(): number {
    return this.most;
  }

  set maxValue(value: number) {
    this.most = Math.max(0, value);
    this.show(false);
  }

  get curValue(): number {
    return this.isOverflow ? this.now : Math.min(this.now, this.most);
  }

  set curValue(value: number) {
    this.now = Math.max(0, value);
    this.show(this.aniDuration > 0);
  }

  /** Sets the value and the maximum without an animation. */
  init(current: number, max: number): void {
    this.most = Math.max(0, max);
    this.now = Math.max(0, current);
    this.show(false);
  }

  /** Empties the bar, even if the maximum is 0. */
  reset(): void {
    this.curValue = 0;
    this.stopTween();
    if (this.progress) this.progress.progress = 0;
  }

  stopTween(): void {
    this.motion?.stop();
    this.motion = null;
  }

  override onLoad(): void {
    if (!this.progress) throw new Error('【commonProgressBar.onLoad】未指定 progress');
    this.show(false);
  }

  private get rate(): number {
    return this.most > 0 ? Math.min(1, this.now / this.most) : 0;
  }

  private show(isAnimated: boolean): void {
    const { progress, progressLb, rate } = this;
    this.stopTween();
    if (progressLb) progressLb.string = this.text;
    if (!progress) return;
    if (isAnimated)
      this.motion = tween(progress).to(this.aniDuration, { progress: rate }, { easing: 'outCubic' }).start();
    else progress.progress = rate;
  }

  private get text(): string {
    return this.percentDecimals < 0
      ? `${this.curValue}/${this.most}`
      : `${(this.rate * 100).toFixed(this.percentDecimals)}%`;
  }
}
