import { type Tween, tween } from '#engine/tween/Tween';

const seconds = 0.5;

/** Numbers that run up to new values. A new goal takes them over where they are. */
export class RunningNumbers {
  private shown: number[] = [];
  private motion: Tween<number[]> | null = null;

  constructor(private readonly write: (numbers: readonly number[]) => void) {}

  /** At once. */
  set(numbers: readonly number[]): void {
    this.stop();
    this.shown = [...numbers];
    this.write(this.shown);
  }

  run(numbers: readonly number[]): void {
    this.stop();
    const onUpdate = () => this.write(this.shown);
    this.motion = tween(this.shown)
      .to(seconds, [...numbers], { easing: 'outCubic', onUpdate })
      .start();
  }

  stop(): void {
    this.motion?.stop();
  }
}
