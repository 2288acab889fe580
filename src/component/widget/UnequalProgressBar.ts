import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    UnequalProgressBar: UnequalProgressBar;
  }
}

/** A progress bar with stages of different sizes, whose marks are evenly spaced along the bar. */
@RefClass
export class UnequalProgressBar extends BaseComponent {
  progress: ProgressBar | null = null;
  private marks: readonly number[] = [];
  private most = 0;
  private now = 0;

  get sections(): readonly number[] {
    return this.marks;
  }

  /** Values at which the stages end, in ascending order. */
  set sections(sections: readonly number[]) {
    this.marks = sections;
    this.show();
  }

  get maxValue(): number {
    return this.most;
  }

  /** Maximum of the bar. Only used if there are no sections. */
  set maxValue(value: number) {
    this.most = value;
    this.show();
  }

  get curValue(): number {
    return this.now;
  }

  set curValue(value: number) {
    this.now = value;
    this.show();
  }

  private show(): void {
    const sections = this.marks.length > 0 ? this.marks : [this.most];
    if (this.progress) this.progress.progress = filledRatio(this.now, sections);
  }
}

/** Returns the share of the bar that a value fills, from 0 to 1. */
export function filledRatio(value: number, sections: readonly number[]): number {
  const stage = sections.findIndex((end) => value < end);
  if (stage < 0) return 1;
  const start = sections[stage - 1] ?? 0;
  return (stage + Math.max(0, value - start) / (sections[stage] - start)) / sections.length;
}
