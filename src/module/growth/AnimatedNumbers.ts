import { type Tween, tween } from '#engine/tween/Tween';

const DURATION = 0.5;
/** Seconds from the start of one number's animation to the start of the next. */
const START_INTERVAL = 0.07;

/**
 * Animates numbers to new values, one after another. If the values change during an animation, the next one starts from
 * the numbers shown.
 */
export class AnimatedNumbers {
  private shownNumbers: number[] = [];
  private animation: Tween<{ time: number }> | null = null;

  constructor(private readonly display: (numbers: readonly number[]) => void) {}

  /** Shows the numbers without animation. */
  set(numbers: readonly number[]): void {
    this.stop();
    this.shownNumbers = [...numbers];
    this.display(this.shownNumbers);
  }

  animateTo(numbers: readonly number[]): void {
    this.stop();
    const from = [...this.shownNumbers];
    const progress = { time: 0 };
    const onUpdate = () => {
      for (const [i, to] of numbers.entries()) {
        const remainingRatio = 1 - Math.min(1, Math.max(0, progress.time - START_INTERVAL * i) / DURATION);
        this.shownNumbers[i] = to - (to - from[i]) * remainingRatio ** 3;
      }
      this.display(this.shownNumbers);
    };
    const time = DURATION + START_INTERVAL * (numbers.length - 1);
    this.animation = tween(progress).to(time, { time }, { onUpdate }).start();
  }

  stop(): void {
    this.animation?.stop();
  }
}
