import { type Tween, tween } from '#engine/tween/Tween';

const DURATION = 0.5;
/** Seconds between the starts of two numbers. */
const START_INTERVAL = 0.07;

/** Animates numbers to new values, one after another. A new target continues from the numbers shown. */
export class RunningNumbers {
  private shown: number[] = [];
  private motion: Tween<{ time: number }> | null = null;

  constructor(private readonly write: (numbers: readonly number[]) => void) {}

  /** Shows the numbers without animation. */
  set(numbers: readonly number[]): void {
    this.stop();
    this.shown = [...numbers];
    this.write(this.shown);
  }

  run(numbers: readonly number[]): void {
    this.stop();
    const from = [...this.shown];
    const progress = { time: 0 };
    const onUpdate = () => {
      for (const [i, to] of numbers.entries()) {
        const remainingRatio = 1 - Math.min(1, Math.max(0, progress.time - START_INTERVAL * i) / DURATION);
        this.shown[i] = to - (to - from[i]) * remainingRatio ** 3;
      }
      this.write(this.shown);
    };
    const time = DURATION + START_INTERVAL * (numbers.length - 1);
    this.motion = tween(progress).to(time, { time }, { onUpdate }).start();
  }

  stop(): void {
    this.motion?.stop();
  }
}
